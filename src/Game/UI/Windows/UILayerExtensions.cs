namespace Brask.Sarvik.UI;

internal static class UILayerExtensions
{
    /// <summary>Whether windows on this layer cover those below, which then get OnLeave and OnReturn.</summary>
    public static bool TakesTop(this UILayer layer) => layer is not (UILayer.DIALOGUE or UILayer.LOADING);
}
