using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A pane that cracks off when the pointer passes over it.</summary>
public sealed class GachaRaycastTrigger : Component
{
    private const float SlowSpeed = 0.65f;
    private const float BackSpeed = -2;

    /// <summary>The pane is off.</summary>
    public bool hasPlayed { get; set; }

    private ClipPlayer? anim => Get<ClipPlayer>();

    public void PlayForward() => PlayForward(1);

    public void PlayForwardSlow() => PlayForward(SlowSpeed);

    public void PlayBackward()
    {
        if (anim is not { } player || player.State() is not { } clip)
            return;
        hasPlayed = false;
        player.Play();
        clip.Speed = BackSpeed;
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
