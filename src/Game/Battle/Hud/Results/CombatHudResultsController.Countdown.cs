/*
 * Counts down on the results window and calls OnNextButton when the time is up. InitCountdown sets
 * the seconds and _autoLoad, the level-up events and StopAutoLoadIfRunning change the flags, and
 * UpdateCountdown then stops or restarts the CountDown steps to match them.
 */
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

// After an automatic battle the next one starts by itself. The countdown waits while a level-up is shown.
public sealed partial class CombatHudResultsController
{
    private const int DefaultWaitSeconds = 10;

    [Stored] private SceneObject? _AutoContinueFrame = null;
    [Stored] private Label? _AutoContinueText = null;

    private bool _autoLoad;
    private bool _isLevelUpPopupOpen;
    private int _timeUntilNextBattle;

    private bool IsFullAuto => battle?.AutoControl == SimSystem.AutoControlStates.FULL;

    public void StopAutoLoadIfRunning()
    {
        _autoLoad = false;
        UpdateCountdown();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(ON_LEVEL_UP_NOTIFIER_LOADING, () => SetLevelUpPopupOpen(true));
        Listen(ON_LEVEL_UP_NOTIFIER_CLOSED, () => SetLevelUpPopupOpen(false));
    }

    private void InitCountdown()
    {
        _timeUntilNextBattle = Gamedata.Constants.GetIntConstant("auto_play_battle_wait", DefaultWaitSeconds);
        _autoLoad = IsFullAuto && _NextButton.Object.Active;
        UpdateCountdown();
    }

    private void SetLevelUpPopupOpen(bool isOpen)
    {
        _isLevelUpPopupOpen = isOpen;
        UpdateCountdown();
    }

    private void UpdateCountdown()
    {
        // Stopping first keeps two countdowns from running side by side when the flags change
        // again.
        StopSteps(nameof(CountDown));
        _AutoContinueFrame.SafeSetActive(_autoLoad);
        if (_autoLoad && !_isLevelUpPopupOpen)
            Run(CountDown(), nameof(CountDown));
    }

    private IEnumerator<Wait> CountDown()
    {
        // A wait of 10 shows 10 down to 1, a second each. The count lives in a field, so a
        // countdown stopped at 7 shows 7 again when it restarts. Zero or less moves on at once.
        for (; _timeUntilNextBattle > 0; _timeUntilNextBattle--)
        {
            _AutoContinueText?.Text = LocalizeText("ID_AUTO_LOAD_NEXT_BATTLE_TEXT", _timeUntilNextBattle);
            yield return Wait.Seconds(1);
        }

        OnNextButton();
    }
}
