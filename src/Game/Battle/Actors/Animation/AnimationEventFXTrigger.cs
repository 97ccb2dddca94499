/*
 * Maps the index in an animation event to an entry of one of three arrays and forwards the call to
 * it. Particles and clips silently ignore an index out of range or a missing entry, while UI
 * effects go through FindController, which logs an error first.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Starts and stops particles, clips and UI effects when an animation clip calls for them by index.</summary>
public class AnimationEventFXTrigger : Component
{
    public Particles?[] Particles = [];
    public ClipPlayer?[] Animations = [];
    public UIFXController?[] FXControllers = [];

    [Handler]
    public virtual void PlayParticle(int index) => Particles.ElementAtOrDefault(index).Live()?.Play();

    /// <summary>Clips call it by this spelling.</summary>
    [Handler]
    public virtual void StopPartcle(int index) => Particles.ElementAtOrDefault(index).Live()?.Stop();

    [Handler]
    public void PlayAnimation(int index) => Animations.ElementAtOrDefault(index).Live()?.Play();

    [Handler]
    public void PlayEC(int index) => FindController(index)?.PlayEC();

    [Handler]
    public void StopEC(int index) => FindController(index)?.StopEC();

    private UIFXController? FindController(int index)
    {
        var controller = FXControllers.ElementAtOrDefault(index).Live();
        // Both cases leave the controller null; the range check only picks the message, so with
        // two controllers index 2 is reported as invalid.
        if (controller == null)
            Log.Error((index < 0 || index >= FXControllers.Length ? "Invalid index: " : "FXController at index is null: ") + index);
        return controller;
    }
}
