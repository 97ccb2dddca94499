using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows how many of a limited number of places are taken.</summary>
public sealed class TopBarCapacityWidget : UIComponentBase
{
    public Label? Label;

    /// <param name="icon">A sprite tag.</param>
    public void SetView(string icon, int value, int limit) => Label.SafeSetText($"{icon} {value}/{limit}");

    public void ClearView() => Label.SafeSetText("");
}
