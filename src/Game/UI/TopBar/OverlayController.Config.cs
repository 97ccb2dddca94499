namespace Brask.Sarvik.UI;

// What a screen asks of the top bar.
public abstract partial class OverlayController
{
    public enum LayoutArea
    {
        Top = 0,
        Bottom = 1,
    }

    public sealed class Config
    {
        /// <summary>The title's text id; empty leaves the title to the screen.</summary>
        public string HeaderText = "";

        public List<AreaConfig>? AreaConfigs;

        /// <summary>Deep-copies the other configuration's areas.</summary>
        public void CloneAreaConfigs(Config source) =>
            AreaConfigs = source.AreaConfigs?.ConvertAll(area => new AreaConfig(area));

        public sealed class AreaConfig
        {
            public LayoutArea area;
            public OverlayAreaLayout.LayoutType layoutType;

            /// <summary>In the order in which they are shown.</summary>
            public OverlayWidgetSetup[] widgets = [];

            public AreaConfig()
            {
            }

            public AreaConfig(AreaConfig source) =>
                (area, layoutType, widgets) = (source.area, source.layoutType, [.. source.widgets]);
        }
    }
}
