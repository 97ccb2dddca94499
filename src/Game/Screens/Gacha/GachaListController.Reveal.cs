using Brask.Events;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// What this window does while heroes are revealed.
public sealed partial class GachaListController
{
    [Stored] private SceneObject _MultiPurchaseGroup = null!;
    [Stored] private Label _MultiPurchaseText = null!;
    [Stored] private ButtonBaseController _SkipButton = null!;

    /// <summary>Where the tutorial shows how the lamp is opened. Active while the lamp waits for the player's hand.</summary>
    [Stored] private SceneObject? _LampPlace = null;

    private float _TimeToWaitToAutoStart;
    private bool _isRevealing;

    /// <summary>Which hero of how many is coming. A single one isn't counted.</summary>
    public void SetMultiPurchaseText(int current, int max)
    {
        _MultiPurchaseGroup.Active = max > 1;
        _MultiPurchaseText.Text = $"{current}/{max}";
    }

    public void SetSkipButtonEnabled(bool isEnabled) => _SkipButton.SafeSetActive(isEnabled);

    [Handler]
    public void OnClickSkip()
    {
        StopAutoGachaOpen();
        SetSkipButtonEnabled(false);
        _mainController.Live()?.StartGachaSkipReveal();
    }

    /// <summary>Only Escape does it: who goes from hero to hero with the space bar wants to see them all.</summary>
    private void SkipByKey()
    {
        if (_isRevealing && _SkipButton.Object.ActiveInTree && _SkipButton.CanBeClicked())
            OnClickSkip();
    }

    /// <summary>The lamp opens by itself if the player doesn't. In the tutorial it waits.</summary>
    public void AutoStartGacha()
    {
        _LampPlace.SafeSetActive(true);
        if (!FtueManager.InTutorial)
            Run(WaitAndStartGacha(), nameof(WaitAndStartGacha));
    }

    public void StopAutoGachaOpen()
    {
        _LampPlace.SafeSetActive(false);
        StopSteps(nameof(WaitAndStartGacha));
    }

    /// <summary>The list comes back after a reveal.</summary>
    public void AnimateIn()
    {
        _isRevealing = false;
        SetTopBarConfig();
        RefreshList();
        _Animation.Play(ANIM_IN);
    }

    [Handler] public void AnimationInFinished() => GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GACHA_LIST_UPDATED);

    public override void OnWindowIntroComplete()
    {
        base.OnWindowIntroComplete();
        AnimationInFinished();
    }

    public override void SetTopBarConfig() => SetTopBarConfig(_isRevealing ? null : OverlayConfig);

    private void AnimateOut()
    {
        _isRevealing = true;
        DisableWidgets();
        SetTopBarConfig();
        _Animation.Play(ANIM_OUT);
    }

    private IEnumerator<Wait> WaitAndStartGacha()
    {
        yield return Wait.Seconds(_TimeToWaitToAutoStart);
        _mainController.Live()?.StartGachaReveal();
    }
}
