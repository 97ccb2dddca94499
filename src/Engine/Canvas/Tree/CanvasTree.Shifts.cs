using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

// A fast path for scrolling and most animations: entries of a translated subtree are offset in place, without a traversal.
internal sealed partial class CanvasTree
{
    private readonly List<UIRect> shifted = [];

    /// <summary>Notes that the rectangle was only translated.</summary>
    public void Shift(UIRect rect)
    {
        if (rect.Walked.Walk != walk)
            return;
        if (!rect.Walked.IsParentAxisAligned)
            Change(CanvasChanges.Hierarchy);
        else if (!rect.Walked.IsShifted)
        {
            rect.Walked.IsShifted = true;
            shifted.Add(rect);
        }
    }

    private void ApplyShifts()
    {
        if (shifted.Count == 0)
            return;
        foreach (var rect in shifted)
            Apply(ref rect.Walked, rect.LocalPosition);
        shifted.Clear();
        changes |= CanvasChanges.Appearance;
    }

    private void Apply(ref WalkedRect walked, Vector3 position)
    {
        var offset = position - walked.Position;
        (walked.Position, walked.IsShifted) = (position, false);
        foreach (ref var entry in CollectionsMarshal.AsSpan(entries)[walked.FirstEntry..walked.EndEntry])
            entry.ToCanvas.Translation += offset;
        // Outer clips come first, since inner ones are intersected with them.
        for (int i = walked.FirstClip; i < walked.EndClip; i++)
            clips[i].Shift(offset);
    }
}
