/*
 * Holds a clip's activation mode and applies it to a target; the static ActivateTarget also serves
 * the track's gaps, where there is no behaviour.
 */
using Engine;

namespace Brask.Pellam.Timeline;

public sealed class TimelineActivationBehaviour : TimelineBehaviour
{
    public enum Mode
    {
        Activate = 0,
        Deactivate = 1,
        KeepAsIs = 2,
        Invert = 3,
    }

    public Mode ActivationMode;

    /// <summary>
    /// Invert depends on the current state, so a second call undoes the first.
    /// </summary>
    public static void ActivateTarget(SceneObject? target, Mode mode)
    {
        if (target != null && mode != Mode.KeepAsIs)
            target.Active = mode == Mode.Invert ? !target.Active : mode == Mode.Activate;
    }

    public void Activate(SceneObject? target) => ActivateTarget(target, ActivationMode);
}
