namespace Engine;

// Playback control, optionally including the particles on descendants.
public sealed partial class Particles
{
    /// <summary>From <see cref="Play"/> until the last pass is over or <see cref="Stop"/> is called.</summary>
    public bool IsPlaying => isRunning && !isStopped;

    /// <summary>Plays from the start. Does nothing while disabled.</summary>
    public void Play(bool children = true)
    {
        if (Begin())
            Emit(until: 0, rest: 0, isHeard: true);
        if (children)
            ForAllBelow(static (below, _) => below.Play(children: false));
    }

    /// <summary>Restarts and fast-forwards by that time, without sounds.</summary>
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

    /// <summary>Stops emitting. Running tracks finish, and endless ones fade out.</summary>
    public void Stop(bool children = true)
    {
        isStopped = true;
        if (isRunning && Source!.Loops)
            Fade();
        if (children)
            ForAllBelow(static (below, _) => below.Stop(children: false));
    }

    /// <summary>Removes everything visible. Emission continues.</summary>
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

    /// <summary>False once nothing is left and nothing more will be emitted, whether or not it is on screen.</summary>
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
