using Engine;

namespace Brask.Sarvik.UI;

// Fading the screen out and in.
public sealed partial class WindowsManager
{
    [Stored] private FaderController? FaderController = null;

    /// <summary>True while fading, and also while the screen is black.</summary>
    public bool IsFading => GetFaderState() != FaderController.FaderState.IDLE;

    public FaderController.FaderState GetFaderState() => FaderController?.CurrentState ?? FaderController.FaderState.IDLE;

    public static void FadeOut(Action? onFadeOut) => InstanceOrError()?.FaderController?.FadeOut(onFadeOut);

    public static void FadeIn(Action? onFadeIn) => InstanceOrError()?.FaderController?.FadeIn(onFadeIn);

    /// <summary>Calls back after the next fade-out, without starting one.</summary>
    public static void FadeOutQueued(Action? onFadeOut) => InstanceOrError()?.FaderController?.FadeOutQueued(onFadeOut);

    /// <summary>Calls back once the screen has faded in.</summary>
    public static void FadeInQueued(Action? onFadeIn) => InstanceOrError()?.FaderController?.FadeInQueued(onFadeIn);

    public static IEnumerator<Wait> FadeOutAsync() => WaitForFade(static (fader, done) => fader.FadeOut(done));

    public static IEnumerator<Wait> FadeInAsync() => WaitForFade(static (fader, done) => fader.FadeIn(done));

    private static IEnumerator<Wait> WaitForFade(Action<FaderController, Action> fade)
    {
        if (InstanceOrError()?.FaderController is not { } fader)
            yield break;
        bool done = false;
        fade(fader, () => done = true);
        while (!done)
            yield return Wait.Frame;
    }
}
