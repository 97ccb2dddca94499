namespace Engine;

// What others tell it to do, for it alone or with all particles below its object.
public sealed partial class Particles
{
    /// <summary>From <see cref="Play"/> until the last pass is over or <see cref="Stop"/> is called.</summary>
    public bool IsPlaying => isRunning && !isStopped;

    /// <summary>From the beginning. Nothing plays while it is switched off.</summary>
    public void Play(bool children = true)
    {
        if (Begin())
            Emit(until: 0, rest: 0, isHeard: true);
        if (children)
            ForAllBelow(static (below, _) => below.Play(children: false));
    }

    /// <summary>Plays from the beginning as if it had begun so many seconds ago, without being heard meanwhile.</summary>
    public void Simulate(float seconds, bool children = true)
    {
        if (Begin())
        {
            Emit(until: 0, rest: 0, isHeard: false);
            Advance(seconds, isHeard: false);
        }
        if (children)
            ForAllBelow(static (below, seconds) => below.Simulate(seconds, children: false), seconds);
    }

    /// <summary>Nothing new appears any more. What has begun goes on to its end, or fades if it has none.</summary>
    public void Stop(bool children = true)
    {
        isStopped = true;
        if (isRunning && Source!.Loops)
            Fade();
        if (children)
            ForAllBelow(static (below, _) => below.Stop(children: false));
    }

    /// <summary>Takes away all that is there. What is still to come comes.</summary>
    public void Clear(bool children = true)
    {
        sparkCount = 0;
        foreach (var run in runs)
        {
            run.Begun = false;
            run.Ribbon?.Clear();
        }
        if (children)
            ForAllBelow(static (below, _) => below.Clear(children: false));
    }

    /// <summary>False once nothing of it is left and nothing more will appear, whether a camera sees it or not.</summary>
    public bool IsAlive(bool children = true)
    {
        if (sparkCount > 0 || (isRunning && (WillEmit || AnyLasts())) || AnyRibbonLasts())
            return true;
        if (!children)
            return false;
        bool anyBelow = false;
        var all = ListPool<Particles>.Rent();
        GetAllInChildren(all);
        foreach (var below in all)
            anyBelow |= below != this && below.IsAlive(children: false);
        ListPool<Particles>.Return(all);
        return anyBelow;
    }

    private void ForAllBelow(Action<Particles, float> action, float value = 0)
    {
        var all = ListPool<Particles>.Rent();
        GetAllInChildren(all);
        foreach (var below in all)
            if (below != this)
                action(below, value);
        ListPool<Particles>.Return(all);
    }
}
