using Engine;

namespace Brask.Sarvik.UI;

internal static class OpacityGroupExtensions
{
    /// <summary>A hidden group keeps running, but can't be seen or pressed.</summary>
    public static void SetShown(this OpacityGroup group, bool shown) => (group.Alpha, group.Interactable, group.BlocksHits) = (shown ? 1 : 0, shown, shown);
}
