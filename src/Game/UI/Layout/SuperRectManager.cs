using Brask.Pellam;

namespace Brask.Sarvik.UI;

/// <summary>Allocates the few available mask indices.</summary>
public sealed class SuperRectManager
{
    private const int kMaxSuperRects = 4;

    // The first is the default: a mask that cuts nothing off.
    private readonly bool[] taken = [true, false, false, false];
    private int count = 1;

    public static SuperRectManager Instance { get; } = new();

    public int GetDefaultSuperRectIndex() => 0;

    /// <returns>The default when too many are in use.</returns>
    public int GetNewSuperRectIndex()
    {
        if (count + 1 >= kMaxSuperRects)
        {
            LogManager.LogError("Too many Super Rect Masks in the scene!");
            return GetDefaultSuperRectIndex();
        }
        count++;
        int free = Array.IndexOf(taken, false);
        taken[free] = true;
        return free;
    }

    public void RemoveSuperRect(int index)
    {
        if (index is < 0 or >= kMaxSuperRects)
        {
            LogManager.LogError("Invalid index!");
            return;
        }
        // The default index is never released.
        if (index == GetDefaultSuperRectIndex())
            return;
        if (!taken[index])
        {
            LogManager.LogError("Attempting to remove a super rect from a slot that is already free (or looks that way)");
            return;
        }
        taken[index] = false;
        count--;
    }
}
