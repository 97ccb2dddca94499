/*
 * Play and Stop share a single effect on the actor's object, so repeated calls do not pile up
 * highlights. Destroying the component stops the effect too.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Keeps the looping highlight of an actor, which shows while a skill is aimed at it.</summary>
public sealed class ActorFXStateTracker : Component
{
    public const string HighlightEC = "ec_pulse_white_default";

    private FX? highlightFX;

    public enum FXStateType
    {
        HIGHLIGHT,
    }

    public void Play(FXStateType state)
    {
        if (state != FXStateType.HIGHLIGHT)
            return;
        // A highlight that is still live is reused; only otherwise is one loaded.
        highlightFX = highlightFX.Live()
            ?? FXManager.Instance.LoadFX(HighlightEC, Object, AssetManager.AssetStorage.TEMPORARY, useFXCache: true);
        if (highlightFX == null)
            return;
        highlightFX.loop = true;
        highlightFX.Play(null);
    }

    public void Stop(FXStateType state)
    {
        if (state != FXStateType.HIGHLIGHT || highlightFX.Live() is not { } fx)
            return;
        fx.loop = false;
        fx.Stop();
        // Dropping the reference makes the next Play load the effect anew.
        highlightFX = null;
    }

    protected override void OnDestroy() => Stop(FXStateType.HIGHLIGHT);
}
