using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A line of a <see cref="SiegeDropsList"/>.</summary>
public sealed class SiegeDropsWidget : UIComponentBase
{
    public sealed record WidgetConfig(string Text);

    [Stored] private Label Text = null!;

    public void Init(WidgetConfig config) => Text.Text = config.Text;
}
