namespace Brask.Sarvik.UI;

internal static class UILayerExtensions
{
    /// <summary>Whether windows on it cover those below, which then hear that they are left and that they return.</summary>
    public static bool TakesTop(this UILayer layer) => layer is not (UILayer.DIALOGUE or UILayer.LOADING);
}
