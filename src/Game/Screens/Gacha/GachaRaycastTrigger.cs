/*
 * Plays a pane's clip forwards to crack it off and backwards to put it back. hasPlayed blocks a
 * second crack until PlayBackward clears it; without a clip, neither direction changes it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A pane that cracks off when the pointer passes over it.</summary>
public sealed class GachaRaycastTrigger : Component
{
    private const float SLOW_SPEED = 0.65f;
    private const float BACK_SPEED = -2;

    /// <summary>The pane is off.</summary>
    public bool hasPlayed { get; set; }

    private ClipPlayer? anim => Get<ClipPlayer>();

    public void PlayForward() => PlayForward(1);

    public void PlayForwardSlow() => PlayForward(SLOW_SPEED);

    public void PlayBackward()
    {
        if (anim is not { } player || player.State() is not { } clip)
            return;
        hasPlayed = false;
        player.Play();
        clip.Speed = BACK_SPEED;
        // A clip resting at its start has nothing to rewind, so it jumps to its end first.
        if (clip.Time == 0)
            clip.Time = clip.Clip.Length;
    }

    public void GoToEnd()
    {
        PlayBackward();
        anim?.Stop();
    }

    private void PlayForward(float speed)
    {
        if (hasPlayed || anim is not { } player || player.State() is not { } clip)
            return;
        clip.Speed = speed;
        player.Play();
        hasPlayed = true;
    }
}
