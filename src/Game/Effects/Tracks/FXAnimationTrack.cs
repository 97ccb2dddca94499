/*
 * Prepares a model so that its clip waits to be started instead of running by itself. Initialize
 * puts the body renderers on the character layer, gives them a team if one is set, then stops the
 * player and limits the clip to one run. With destroyOnAnimFinish it also schedules
 * StopAndCleanUpAnimation, which removes the instance.
 */
using Brask;
using Engine;

/// <summary>Shows an animated model.</summary>
public sealed class FXAnimationTrack : FXTrack
{
    /// <summary>Destroys the instance one clip length after it was created.</summary>
    public bool destroyOnAnimFinish;

    /// <summary>
    /// This class only clears the flag; whoever starts the clip must set it, since IsPlaying
    /// reports this value and not the player's state.
    /// </summary>
    public bool isAnimPlaying { get; set; }

    /// <summary>The team of the model; -1 for none.</summary>
    public int useActorRenderer { get; set; } = -1;

    internal ClipPlayer? Player => PrefabInstance?.Get<ClipPlayer>();

    protected override Type UsualEvent => typeof(FXPlayAnimationEvent);

    public bool IsPlaying() => isAnimPlaying;

    public override void Initialize()
    {
        // Comes first so that a cleanup left from an earlier Initialize can't destroy the new
        // instance.
        StopAllSteps();
        base.Initialize();
        isAnimPlaying = false;
        if (PrefabInstance is not { } instance)
            return;
        PrepareRenderers(instance);
        // A model without a clip stays visible, but no cleanup is scheduled for it.
        if (Player is not { } player || player.State() is not { } state)
            return;
        player.AutoPlay = false;
        player.Stop();
        state.Wrap = ClipWrap.Once;
        if (destroyOnAnimFinish)
            Later(state.Clip.Length, StopAndCleanUpAnimation);
    }

    public override void Reset() => isAnimPlaying = false;

    public void StopAndCleanUpAnimation()
    {
        isAnimPlaying = false;
        Player?.Stop();
        PrefabInstance?.Destroy();
        // With the reference gone, Player is null too, and a repeated call does nothing more.
        PrefabInstance = null;
    }

    private void PrepareRenderers(SceneObject instance)
    {
        // Inactive renderers are included, so parts shown later already have the right layer and
        // team.
        foreach (var renderer in FXRendererCollector.FindBodyRenderers(instance, inactive: true))
        {
            renderer.Object.Layer = GameLayers.Character;
            if (useActorRenderer != -1)
                MaterialOverrideMixer.SetTeam(renderer, useActorRenderer);
        }
    }
}
