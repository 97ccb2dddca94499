/*
 * Shows the time left in the match and the countdown until a castle's defender flees. OnSimTick
 * drives both, so they advance with the simulation and not with the frames. The match time is
 * worked out anew from the total ticks, while the flee countdown uses up its own counter. Each
 * remembers the last second it showed and rewrites its text only when that changes.
 */
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Gameplay.Combat;

// The match timer, and the countdown until a castle's defender flees.
public sealed partial class CombatHudController
{
    private const int PulseFromSeconds = 30;
    private const int CountdownFromSeconds = 5;

    public SceneObject? TimerContainer;
    public Label? TimerText;
    public SceneObject? TimerPulse;
    public SceneObject? BossTimerContainer;
    public Label? BossTimerText;
    public SceneObject? DefenderFleeCoundownCallout;
    public Label? DefenderFleeCountdownText;
    public SceneObject? DefenderFleeCallout;

    /// <summary>The ticks until the defender flees; 0 for no countdown.</summary>
    public int BossTickTimeout;

    /// <summary>
    /// No time left gives -1 seconds, so the first update is sure to write the text.
    /// </summary>
    private int lastTimerSeconds = -1;
    private int lastBossSeconds = -1;

    /// <summary>The tick at which the match is lost; below 1 for no limit.</summary>
    public int MatchTickTimeout { get; private set; }

    /// <summary>Restarts the object's clip.</summary>
    private static void Reactivate(SceneObject? target)
    {
        // An object that is already on has to go off first, or switching it on would change
        // nothing.
        target.SafeSetActive(false);
        target.SafeSetActive(true);
    }

    private void UpdateMatchTimer(int totalTicks)
    {
        int ticksLeft = MatchTickTimeout - totalTicks;
        TimerContainer.SafeSetActive(ticksLeft > 0);
        int seconds = Sim.TicksToSeconds(ticksLeft);
        // The container is switched before this return, so it still hides when time runs out or
        // there is no limit.
        if (ticksLeft <= 0 || seconds == lastTimerSeconds)
            return;
        lastTimerSeconds = seconds;
        TimerPulse.SafeSetActive(seconds <= PulseFromSeconds);
        TimerText.SafeSetText(BattleTime.Format(seconds));
    }

    private void UpdateBossTimer()
    {
        if (BossTickTimeout < 1 || BossTimerContainer == null || BossTimerText == null)
            return;
        // Counts one tick for each call, so a second call in the same tick would shorten the
        // countdown.
        int seconds = Sim.TicksToSeconds(--BossTickTimeout);
        if (seconds == lastBossSeconds)
            return;
        lastBossSeconds = seconds;
        BossTimerText.Text = BattleTime.Format(seconds);
        // At 6 seconds the plain timer still shows; from 5 to 1 the callout replaces it; at 0 both
        // are hidden.
        BossTimerContainer.Active = seconds > CountdownFromSeconds;
        DefenderFleeCoundownCallout.SafeSetActive(seconds is > 0 and <= CountdownFromSeconds);
        DefenderFleeCountdownText.SafeSetText((seconds % 60).ToString());
        Reactivate(DefenderFleeCountdownText?.Object);
    }

    private void EndBossCountdown()
    {
        BossTickTimeout = 0;
        BossTimerContainer.SafeSetActive(false);
        DefenderFleeCoundownCallout.SafeSetActive(false);
    }
}
