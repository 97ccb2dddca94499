using Engine;

public sealed class FXAnimationListener : FXMessageListener
{
    /// <param name="clip">Empty for the default clip.</param>
    [Handler] public void TriggerAnimation(string clip) => Get<ClipPlayer>()?.Play(clip.Length == 0 ? null : clip);
}
