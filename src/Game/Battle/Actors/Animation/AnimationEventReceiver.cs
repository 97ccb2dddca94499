using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Publishes every state entry and exit of the animator on its object to the registered listeners.</summary>
public sealed class AnimationEventReceiver : Component
{
    public static event Action<AnimationEventArgs>? OnStateStarted;

    public static event Action<AnimationEventArgs>? OnStateFinished;

    /// <summary>A listener is subscribed once, however often it is registered.</summary>
    public static void Register(IAnimationEventListener l)
    {
        Unregister(l);
        OnStateStarted += l.OnStateStarted;
        OnStateFinished += l.OnStateFinished;
    }

    public static void Unregister(IAnimationEventListener l)
    {
        OnStateStarted -= l.OnStateStarted;
        OnStateFinished -= l.OnStateFinished;
    }

    /// <summary>Listeners hear all animators; this tells whether an event is from a given one.</summary>
    public static bool IsEventReceiver(Animator? source, AnimationEventArgs? args) => args != null && args.Animator == source;

    protected override void OnCreate() => Get<Animator>()?.StateChanged.Add(OnReport);

    private void OnReport(StateReport report)
    {
        if (report.Change == StateChange.Enter)
            OnStateStarted?.Invoke(new(report.Animator, report.State));
        else if (report.Change == StateChange.Exit)
            OnStateFinished?.Invoke(new(report.Animator, report.State));
    }

    /// <param name="LayerIndex">Always 0: animators have one layer.</param>
    public sealed record AnimationEventArgs(Animator Animator, StateInfo StateInfo, int LayerIndex = 0);
}
