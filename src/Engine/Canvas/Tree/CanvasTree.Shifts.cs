using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

// Scrolling and most animations only shift a part of the tree: its entries are shifted where they stand, without a walk.
internal sealed partial class CanvasTree
{
    private readonly List<UIRect> shifted = [];

    /// <summary>The rectangle stands elsewhere in its parent and is otherwise the same.</summary>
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
        var way = position - walked.Position;
        (walked.Position, walked.IsShifted) = (position, false);
        foreach (ref var entry in CollectionsMarshal.AsSpan(entries)[walked.FirstEntry..walked.EndEntry])
            entry.ToCanvas.Translation += way;
        // The outer ones come first: the inner ones are cut to them.
        for (int i = walked.FirstClip; i < walked.EndClip; i++)
            clips[i].Shift(way);
    }
}
