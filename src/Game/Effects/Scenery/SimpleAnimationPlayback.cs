/*
 * Alternates between playing and pausing, using the animator's speed as the state: Play sets it to
 * 1, OnFrame sets it to 0 when the clip has run through, and 0.1 or less counts as a pause. During
 * a pause delayTimer grows until it reaches randomizeTime, and then Play starts the next round.
 */
using Brask;
using Engine;

/// <summary>Lets a background character repeat its exercise with a sound, pausing at random in between.</summary>
public sealed class SimpleAnimationPlayback : Component
{
    private const float MIN_PAUSE = 5;
    /// <summary>
    /// Measured on the same scale as the clip's end at 1, so it is a share of the clip, not
    /// seconds.
    /// </summary>
    private const float SOUND_AT = 0.3f;

    public AudioEvent? ev;

    /// <summary>The longest pause, in seconds.</summary>
    public float randomizeTimeBetweenAnim = 15;

    private Animator? animator;
    private float randomizeTime;
    private float delayTimer;
    private bool audioPlayed;

    protected override void OnStart()
    {
        animator = Get<Animator>();
        Play();
    }

    protected override void OnFrame()
    {
        if (animator == null)
            return;
        if (animator.Speed <= 0.1f)
        {
            if ((delayTimer += Clock.Delta) >= randomizeTime)
                Play();
            return;
        }
        // The sound check below still runs in this frame, so a long frame that skips to the end
        // doesn't lose the sound.
        if (animator.Current.Time >= 1)
            animator.Speed = 0;
        if (animator.Current.Time >= SOUND_AT && !audioPlayed && ev != null)
        {
            audioPlayed = true;
            AudioManager.Instance?.PlayUI(ev, usePoolingIfAvailable: true);
        }
    }

    private void Play()
    {
        (audioPlayed, delayTimer) = (false, 0);
        animator?.Play("Train_Loop");
        animator?.Speed = 1;
        // Drawn now for the pause that follows this clip: between 5 and 15 seconds with the
        // default setting.
        randomizeTime = Rand.Range(MIN_PAUSE, randomizeTimeBetweenAnim);
    }
}
