/*
 * Counts seconds down in a step routine and then invokes the callback given to Init. Init, a stop
 * and the level-up events all go through UpdateCountdown, which ends the running routine and
 * starts a new one only if there is a callback and no level-up popup. The seconds left are kept in
 * a field, so the countdown resumes after a popup.
 */
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

/// <summary>After an automatic battle the next one starts by itself. The countdown waits while a level-up is shown.</summary>
public sealed class AutoContinueCountdown : UIComponentBase
{
    private const int DefaultWaitSeconds = 10;

    [Stored] private SceneObject? _AutoContinueFrame = null;
    [Stored] private Label? _AutoContinueText = null;

    private Action? onElapsed;
    private bool isLevelUpPopupOpen;
    private int secondsLeft;

    /// <param name="onElapsed">Null: nothing goes on by itself.</param>
    public void Init(Action? onElapsed)
    {
        this.onElapsed = onElapsed;
        secondsLeft = Gamedata.Constants.GetIntConstant(Const.AUTO_PLAY_BATTLE_WAIT, DefaultWaitSeconds);
        UpdateCountdown();
    }

    /// <summary>Also a press on the countdown.</summary>
    [Handler]
    public void StopIfRunning()
    {
        // Without the callback, closing a popup later can't start the countdown again.
        onElapsed = null;
        UpdateCountdown();
    }

    protected override void OnCreate()
    {
        Listen(ON_LEVEL_UP_NOTIFIER_LOADING, () => SetLevelUpPopupOpen(true));
        Listen(ON_LEVEL_UP_NOTIFIER_CLOSED, () => SetLevelUpPopupOpen(false));
    }

    private void SetLevelUpPopupOpen(bool isOpen)
    {
        isLevelUpPopupOpen = isOpen;
        UpdateCountdown();
    }

    private void UpdateCountdown()
    {
        // Stopping first keeps two countdowns from running side by side.
        StopSteps(nameof(CountDown));
        _AutoContinueFrame.SafeSetActive(onElapsed != null);
        if (onElapsed != null && !isLevelUpPopupOpen)
            Run(CountDown(), nameof(CountDown));
    }

    private IEnumerator<Wait> CountDown()
    {
        // The second is subtracted after its wait, so a popup that interrupts at 7 makes the
        // countdown resume with a whole 7.
        for (; secondsLeft > 0; secondsLeft--)
        {
            _AutoContinueText?.Text = LocalizeText("ID_AUTO_LOAD_NEXT_BATTLE_TEXT", secondsLeft);
            yield return Wait.Seconds(1);
        }

        onElapsed?.Invoke();
    }
}
