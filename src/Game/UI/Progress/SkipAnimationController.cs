using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A tap anywhere skips all skippable animations below it.</summary>
public sealed class SkipAnimationController : Component
{
    public bool SkipEnabled = true;

    private readonly List<ISkippable> moving = [];

    public void Skip()
    {
        moving.Clear();
        GetAllInChildren(moving);
        foreach (var one in moving)
            if (one.IsPlaying())
                one.Skip();
    }

    // The first finger counts as the left button.
    protected override void OnFrame()
    {
        if (SkipEnabled && Input.IsPressed(PointerButton.Left))
            Skip();
    }
}
