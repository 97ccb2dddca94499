/*
 * Receives the start and finish of animation states, with their arguments.
 */
namespace Brask.Gameplay.Combat;

public interface IAnimationEventListener
{
    void OnStateStarted(AnimationEventReceiver.AnimationEventArgs args);

    void OnStateFinished(AnimationEventReceiver.AnimationEventArgs args);
}
