using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays a window's intro and outro. Its clips are in the order of <see cref="WindowAnims"/>.</summary>
public sealed class WindowAnimationController : Component
{
    public enum WindowAnims
    {
        IDLE = 0,
        INTRO = 1,
        OUTRO = 2,
    }

    private const float OFF_SCREEN = 999;

    /// <summary>The window moves in when it starts and out when it closes.</summary>
    public bool AutoPlay = true;

    private readonly List<string> _animationClips = [];
    [Stored] private ClipPlayer? _anim;
    private Vector3 _originalPosition;
    private bool isOffScreen;

    /// <param name="onComplete">Called exactly once, even if nothing can be played.</param>
    /// <param name="coversOthers">What lies below takes no presses while this is out of sight.</param>
    public void StartIntroSequence(Action? onComplete, bool coversOthers = false)
    {
        if (!Object.ActiveInTree || GetAnimationId(WindowAnims.INTRO) is not { Length: > 0 })
        {
            Play(WindowAnims.IDLE, onComplete);
            return;
        }
        // Lay out and rasterize the window off screen first, so that the intro starts complete.
        SetOffScreen();
        var blocker = coversOthers ? BlockLayer() : null;
        Run(Screen.WaitForSprites()).Then(_ =>
        {
            Transform.WorldPosition = _originalPosition;
            isOffScreen = false;
            // Before anything that could fail: it would block the layer for ever.
            if (blocker != null)
                App.Run(Remove(blocker));
            Play(WindowAnims.INTRO, onComplete);
        });
    }

    public void Play(WindowAnims anim, Action? onComplete)
    {
        if (_anim.Live() is { } player && GetAnimationId(anim) is { Length: > 0 } clip)
            player.Play(clip, _ => OnAnimationFinished(onComplete));
        else
            OnAnimationFinished(onComplete);
    }

    /// <returns>The clip's name; null or empty if the window has none for it.</returns>
    public string? GetAnimationId(WindowAnims anim) => _animationClips.ElementAtOrDefault((int)anim);

    /// <summary>Out of sight, but laid out and drawn.</summary>
    public void SetOffScreen()
    {
        // It may still be there, when a screen is covered and uncovered at once.
        if (!isOffScreen)
            _originalPosition = Transform.WorldPosition;
        isOffScreen = true;
        Transform.WorldPosition = new(OFF_SCREEN, OFF_SCREEN, _originalPosition.Z);
    }

    public void OnAnimationFinished(Action? onComplete) => onComplete?.Invoke();

    private HitArea BlockLayer()
    {
        var blocker = new SceneObject("IntroBlocker", Object.Parent, rect: true).Add<HitArea>();
        blocker.Rect.StretchOverParent();
        return blocker;
    }

    // In its first frame the window is still invisible, so presses would pass through it.
    private static IEnumerator<Wait> Remove(HitArea blocker)
    {
        yield return Wait.Frame;
        if (!blocker.Destroyed)
            blocker.Object.Destroy();
    }

    protected override void OnCreate()
    {
        _anim ??= Object.Get<ClipPlayer>();
        _animationClips.Clear();
        if (_anim == null)
            return;
        _animationClips.AddRange(_anim.Clips.Select(clip => clip.Name));
        // Use real time, so that windows close while a battle is paused.
        _anim.RealTime = true;
    }
}
