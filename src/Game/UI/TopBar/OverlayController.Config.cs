using static Brask.Sarvik.UI.OverlayAreaLayout;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// What a screen asks of the top bar.
public sealed partial class OverlayController
{
    public enum LayoutArea
    {
        Top = 0,
        Bottom = 1,
    }

    public sealed class Config
    {
        /// <summary>The text id of the title. When it is empty the screen sets the title itself.</summary>
        public string HeaderText = "";
        public List<AreaConfig>? AreaConfigs;

        /// <summary>Creates the usual configuration: one row at the top.</summary>
        public static Config Top(string headerText, WidgetType[] left, WidgetType[]? center = null, WidgetType[]? right = null) => new()
        {
            HeaderText = headerText,
            AreaConfigs = [new() { widgets = [.. Place(left, Position.Left), .. Place(center, Position.Center), .. Place(right, Position.Right)] }],
        };

        /// <summary>Copies the source's areas, so that they can be changed without changing the source.</summary>
        public void CloneAreaConfigs(Config source) => AreaConfigs = source.AreaConfigs?.ConvertAll(area => new AreaConfig(area));

        private static IEnumerable<OverlayWidgetSetup> Place(WidgetType[]? types, Position position) =>
            (types ?? []).Select(type => new OverlayWidgetSetup { type = type, position = position });

        public sealed class AreaConfig
        {
            public LayoutArea area;
            public LayoutType layoutType;

            /// <summary>The widgets in display order.</summary>
            public OverlayWidgetSetup[] widgets = [];

            public AreaConfig()
            {
            }

            public AreaConfig(AreaConfig source) => (area, layoutType, widgets) = (source.area, source.layoutType, [.. source.widgets]);
        }
    }
}
