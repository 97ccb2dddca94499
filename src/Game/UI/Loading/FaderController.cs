using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Fades the screen to black and back, with callbacks.</summary>
public sealed class FaderController : Component
{
    /// <summary>Fading out means going to black.</summary>
    public enum FaderState
    {
        /// <summary>Fully visible.</summary>
        IDLE = 0,

        FADING_OUT = 1,

        /// <summary>Fully black.</summary>
        FADE_IDLE = 2,

        FADING_IN = 3,
    }

    // The clips are named for the cover, which comes in when the screen fades out.
    public const string FADER_IN = "FaderIn";
    public const string FADER_OUT = "FaderOut";

    private readonly List<Action?> _onFadeOutActions = [];
    private readonly List<Action?> _onFadeInActions = [];
    [Stored] private ClipPlayer? FadeAnim = null;
    private FaderState _currentState = FaderState.IDLE;

    public FaderState CurrentState
    {
        get => _currentState;
        private set
        {
            _currentState = value;
            // The cover blocks input.
            if (Object.Get<Graphic>() is { } cover)
                cover.HitTarget = value != FaderState.IDLE;
        }
    }

    /// <summary>Fades to black. During a fade-in it only calls back.</summary>
    public void FadeOut(Action? onFadeOut)
    {
        switch (CurrentState)
        {
            case FaderState.IDLE:
                _onFadeOutActions.Add(onFadeOut);
                CurrentState = FaderState.FADING_OUT;
                Play(FADER_IN, _onFadeOutActions, FaderState.FADE_IDLE);
                break;
            case FaderState.FADING_OUT:
                _onFadeOutActions.Add(onFadeOut);
                break;
            default:
                Call(onFadeOut);
                break;
        }
    }

    /// <summary>Fades in. During a fade-out the callback waits for a later fade-in.</summary>
    public void FadeIn(Action? onFadeIn)
    {
        switch (CurrentState)
        {
            case FaderState.IDLE:
                Call(onFadeIn);
                break;
            case FaderState.FADE_IDLE:
                _onFadeInActions.Add(onFadeIn);
                CurrentState = FaderState.FADING_IN;
                Play(FADER_OUT, _onFadeInActions, FaderState.IDLE);
                break;
            default:
                _onFadeInActions.Add(onFadeIn);
                break;
        }
    }

    /// <summary>Calls back after the next fade-out, without starting one.</summary>
    public void FadeOutQueued(Action? onFadeOut) => Run(WaitFor(FaderState.FADE_IDLE, () => FadeOut(onFadeOut)));

    /// <summary>Calls back once the screen has faded in.</summary>
    public void FadeInQueued(Action? onFadeIn) => Run(WaitFor(FaderState.IDLE, () => FadeIn(onFadeIn)));

    protected override void OnCreate()
    {
        // Use real time, so that a paused battle doesn't keep the screen black.
        if (FadeAnim != null)
            FadeAnim.RealTime = true;
    }

    private void Play(string clip, List<Action?> actions, FaderState next)
    {
        if (FadeAnim.Live() is { } player)
            player.Play(clip, _ => Complete(actions, next));
        else
            Complete(actions, next);
    }

    /// <summary>Requests made by the callbacks are handled in the same pass, before the state changes.</summary>
    private void Complete(List<Action?> actions, FaderState next)
    {
        for (int i = 0; i < actions.Count; i++)
            Call(actions[i]);
        actions.Clear();
        CurrentState = next;
    }

    private IEnumerator<Wait> WaitFor(FaderState state, Action then)
    {
        while (CurrentState != state)
            yield return Wait.Frame;
        then();
    }

    /// <summary>An exception in a callback must not leave the screen black.</summary>
    private static void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            LogManager.LogError($"A callback of the fader failed: {error}", LogChannel.UI);
        }
    }
}
