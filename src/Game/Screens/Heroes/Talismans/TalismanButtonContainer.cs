using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The place of one slot on the talisman wheel. It moves the slot's button when a talisman comes or goes.</summary>
public sealed class TalismanButtonContainer : Component
{
    public enum AnimationState
    {
        NotPlaying = 0,
        PlayingIn = 1,
        PlayingOut = 2,
    }

    private const string in_animation = "Talisman0{0}In";
    private const string out_animation = "Talisman0{0}Out";

    [Stored] private SceneObject? _TalismanSlotIcon = null;
    [Stored] private UIRect _TalismanButtonContainer = null!;
    [Stored] private int _SlotNumber = 0;
    [Stored] private ClipPlayer? _TalismanAnimations = null;
    [Stored] private GenericWaitAnimationController? _animationController = null;

    private bool _hasTalisman;
    private AnimationState _state;

    private int lastRun;

    // Starts when the running animation has ended.
    private (Action<Action?> Start, Action? Completion)? _OnComplete;

    public int SlotNumber => _SlotNumber;

    public UIRect ButtonParent => _TalismanButtonContainer;

    /// <summary>Whether a talisman is just coming or going.</summary>
    public bool IsPlayingAnimation { get; private set; }

    public void ShowSlotIcon(bool isShown) => _TalismanSlotIcon.SafeSetActive(isShown);

    /// <summary>Shows the button again after it has moved out.</summary>
    public void ShowButton()
    {
        _TalismanButtonContainer.Object.Active = true;
        _TalismanAnimations?.Pose(Fill(in_animation, _SlotNumber), float.MaxValue);
    }

    /// <param name="onComplete">Runs at once if a talisman is there already.</param>
    public void PlayInAnimation(int slot, Action? onComplete)
    {
        if (_hasTalisman && _state == AnimationState.PlayingOut)
            Defer(done => PlayInAnimation(slot, done), onComplete);
        else if (_hasTalisman)
            onComplete?.Invoke();
        else
        {
            ShowSlotIcon(true);
            Play(AnimationState.PlayingIn, Fill(in_animation, slot), onComplete);
        }
    }

    /// <param name="onComplete">Runs at once if no talisman is there.</param>
    public void PlayOutAnimation(int slot, Action? onComplete)
    {
        if (_hasTalisman)
            Play(AnimationState.PlayingOut, Fill(out_animation, slot), onComplete);
        else if (_state == AnimationState.PlayingIn)
            Defer(done => PlayOutAnimation(slot, done), onComplete);
        else
            onComplete?.Invoke();
    }

    public void PlayAnimation(string clip, Action? onComplete)
    {
        if (_TalismanAnimations.Live() is { } player)
            player.Play(clip, _ => onComplete?.Invoke());
        else
            onComplete?.Invoke();
    }

    public void SetAnimationSpeed(string clip, float speed) => _TalismanAnimations?.State(clip)?.Speed = speed;

    private static string Fill(string format, int slot) => string.Format(CultureInfo.InvariantCulture, format, slot);

    private void Play(AnimationState state, string clip, Action? onComplete)
    {
        (IsPlayingAnimation, _state) = (true, state);
        int run = ++lastRun;
        if (_animationController.Live() is { } controller)
            controller.PlayAnimation(clip, Finish);
        else
            Finish();

        void Finish()
        {
            // An animation that was started again meanwhile ends with its last run.
            if (run == lastRun)
            {
                IsPlayingAnimation = false;
                _hasTalisman = state == AnimationState.PlayingIn;
                _state = AnimationState.NotPlaying;
                if (_OnComplete is { } next)
                {
                    _OnComplete = null;
                    next.Start(next.Completion);
                }
            }
            onComplete?.Invoke();
        }
    }

    /// <summary>Only the last request counts; an earlier one is over.</summary>
    private void Defer(Action<Action?> start, Action? completion)
    {
        var replaced = _OnComplete;
        _OnComplete = (start, completion);
        replaced?.Completion?.Invoke();
    }
}
