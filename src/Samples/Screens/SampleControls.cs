/*
 * Sets up one widget of each kind in OnStart, and lets the handlers change them. The numbers of
 * lamps and coins live in this window, not in the widgets: a handler updates the field first and
 * then has the widget animate from the old value to the new one.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Everything small that a player turns, ticks and watches.</summary>
internal sealed class SampleControls : SarvikWindowController
{
    private const int FULL = 10;

    [Stored] private ArrowListSelectorController _Language = null!;
    [Stored] private ArrowNumberSelectorController _Members = null!;
    [Stored] private ProgressWidgetsController _Lamps = null!;
    [Stored] private TimerWidgetController _Market = null!;
    [Stored] private PulseTextController _Coins = null!;
    [Stored] private CheckboxWidgetController _Check = null!;
    [Stored] private ButtonBaseController _Locked = null!;

    private int lamps = 3;
    private int coins = 1200;

    [SampleScreen]
    public static void Controls() => WindowsManager.Open("Samples/SampleControls", UILayer.SCREEN);

    protected override void OnStart()
    {
        base.OnStart();
        _Language.Init(["English", "Deutsch", "Norsk", "日本語"], 0);
        _Members.Init(5, 50, 20, null);
        _Lamps.Set(lamps, FULL);
        _Coins.Text = $"{coins}";
        _Locked.SetState(ButtonState.DISABLED);
        _Market.Init(ServiceLocator.Require<ITimeProvider>().GetUTCTime() + 3725);
    }

    [Handler]
    private void LightLamps()
    {
        int before = lamps;
        // Adds four up to the full ten, and starts over from there: 3, 7, 10, 0, 4.
        lamps = lamps < FULL ? Math.Min(FULL, lamps + 4) : 0;
        _Lamps.AnimateWithText(before, lamps, FULL, timeOverride: 0.5f);
    }

    [Handler]
    private void FindCoins()
    {
        int before = coins;
        coins += 750;
        // The pulse is passed as a callback to the animation, which runs from 1200 to 1950 the
        // first time.
        _Coins.Animate(before, coins, () => _Coins.PulseOnce(), duration: 0.5f);
    }

    [Handler]
    private void Tick() => _Check.SetCheck(!_Check.Checked);

    [Handler]
    private void Unlock(bool isOn) => _Locked.SetState(isOn ? ButtonState.ACTIVE : ButtonState.DISABLED);
}
