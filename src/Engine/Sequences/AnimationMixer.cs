/*
 * Blends an animation track's clips into one pose on the bound object. OnFrameStart notes whether
 * time moves; OnFrame then follows a changed binding, adds running and just ended clips to the
 * tree by weight, and applies the result, on top of the animator if one is active. Clip events
 * gather in a list and go out last.
 */
namespace Engine;

internal sealed class AnimationMixer : TrackMixer
{
    private readonly List<ClipEvent> passed = [];
    private SceneObject? target;
    private AnimatedTree? tree;
    private Animator? animator;
    private bool isAdvancing;

    // Setting the time only poses the object and fires no events.
    protected internal override void OnFrameStart(float delta) => isAdvancing = delta > 0;

    protected internal override void OnFrame(object? bound)
    {
        var newTarget = bound as SceneObject ?? (bound as Component)?.Object;
        if (newTarget != target)
        {
            // Needs the old tree and animator, so it must run before Acquire replaces them.
            Release();
            Acquire(newTarget);
        }
        if (target is null)
            return;
        float weight = 0;
        for (int i = 0; i < Inputs.Count; i++)
            weight += Inputs[i].Weight;
        // Decided before ended clips add their share: if the only clip ends at weight 1 with no
        // animator, weight goes from 0 to 1 and its last pose is still applied.
        bool isAlone = weight == 0 && animator is null;
        for (int i = 0; i < Inputs.Count; i++)
        {
            var cue = (ClipCue.Running)Inputs[i];
            if (cue.IsRunning)
            {
                cue.AddTo(tree!, target, cue.Weight, isAdvancing ? passed : null);
            }
            else if (cue.TakeEnd() is { } share)
            {
                // Without another animation source, the pose stays as the clip leaves it.
                weight += isAlone ? share : 0;
                // Called even with a share of 0, because it also collects the events between the
                // last frame and the clip's end.
                cue.AddTo(tree!, target, isAlone ? share : 0, isAdvancing ? passed : null);
            }
        }
        if (animator is { IsActive: true })
        {
            animator.IsOverridden = weight > 0;
            tree!.ApplyOnTop();
        }
        else if (weight > 0)
        {
            tree!.Apply();
        }
        // Takes the fields as arguments, since a handler that ends the sequence makes Release null
        // them.
        SendEvents(target, animator);
    }

    protected internal override void OnStop() => Release();

    private void Acquire(SceneObject? newTarget)
    {
        target = newTarget;
        if (newTarget is null)
            return;
        tree = new(newTarget, newTarget.GetInChildren<Model>(inactive: true));
        animator = newTarget.Get<Animator>();
    }

    /// <summary>An event handler may end the sequence.</summary>
    private void SendEvents(SceneObject listener, Animator? sender)
    {
        foreach (var clipEvent in passed)
            Animator.Send(listener, sender, clipEvent);
        passed.Clear();
    }

    private void Release()
    {
        if (animator.Live() is { } former)
        {
            // Joints that only the sequence animated return to rest; the animator poses the others.
            tree!.Apply();
            former.Resume();
        }
        target = null;
        tree = null;
        animator = null;
    }
}
