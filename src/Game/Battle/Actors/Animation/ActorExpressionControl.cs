/*
 * Counts frame time up to a randomly drawn wait, then fires the trigger, draws the next wait and
 * starts again from zero. OnStart must find a CombatActorAnimator on the same object, or it logs
 * an error and no blink fires.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Fires the "blink" trigger of a character at random intervals.</summary>
public sealed class ActorExpressionControl : Component
{
    private static readonly int blinkTrigger = Animator.Hash("blink");

    private CombatActorAnimator? ac;
    private Animator? anim;
    private float blinkCheck;
    private float blinkTime;

    /// <summary>The most seconds between two blinks.</summary>
    public float blinkDelay = 6;

    public float blinkDelayMin = 1;
    public bool allowBlink = true;

    public void EnableBlink(bool enable) => allowBlink = enable;

    public void CalculateNextBlink() => blinkCheck = Rand.Range(blinkDelayMin, blinkDelay);

    protected override void OnStart()
    {
        // Drawn before the minimum rises to 2, so by default the first wait is 1 to 6 seconds and
        // later ones 2 to 6.
        CalculateNextBlink();
        (ac, anim) = (Get<CombatActorAnimator>(), Get<Animator>());
        if (ac == null)
            Log.Error("No ActorAnimationControl!");

        // Only the first blink may come early.
        blinkDelayMin = 2;
    }

    protected override void OnFrame()
    {
        // The count stands still while blinking is off and resumes where it stopped.
        if (ac == null || !allowBlink)
            return;
        blinkTime += Clock.Delta;
        if (blinkTime < blinkCheck)
            return;
        CalculateNextBlink();
        anim?.SetTrigger(blinkTrigger);
        blinkTime = 0;
    }
}
