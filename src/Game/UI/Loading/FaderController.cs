using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Fades the whole picture out and in again, and calls back when it is dark or clear.</summary>
public sealed class FaderController : Component
{
    /// <summary>Fading out darkens the picture.</summary>
    public enum FaderState
    {
        /// <summary>Clear.</summary>
        IDLE = 0,

        FADING_OUT = 1,

        /// <summary>Dark.</summary>
        FADE_IDLE = 2,

        FADING_IN = 3,
    }

    // Named for what the cover does: it comes in when the picture fades out.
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
            // Nobody presses what he can't see.
            if (Object.Get<Graphic>() is { } cover)
                cover.HitTarget = value != FaderState.IDLE;
        }
    }

    /// <summary>Darkens the picture. While it grows clear again, this only calls back.</summary>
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

    /// <summary>Clears the picture. While it grows dark, the callback only waits for whoever clears it later.</summary>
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

    /// <summary>Calls back once somebody else has darkened the picture.</summary>
    public void FadeOutQueued(Action? onFadeOut) => Run(WaitFor(FaderState.FADE_IDLE, () => FadeOut(onFadeOut)));

    /// <summary>Calls back once the picture is clear.</summary>
    public void FadeInQueued(Action? onFadeIn) => Run(WaitFor(FaderState.IDLE, () => FadeIn(onFadeIn)));

    protected override void OnCreate()
    {
        // A battle that stands still must not keep the picture dark.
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

    /// <summary>What the callbacks ask for in turn is answered in the same go, before the state changes.</summary>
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

    /// <summary>One that fails must not leave the game in the dark.</summary>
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
