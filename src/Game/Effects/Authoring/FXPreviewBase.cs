/*
 * Play rewinds the tracks, creates their instances and starts the effect. Each call of Refresh
 * then lets the subclass pose its clip and advances the effect by the given step. Stop resets the
 * effect, removes the instances and clears the render overrides.
 */
using Brask;
using Brask.Sarvik.UI;
using Engine;

/// <summary>Drives an effect by hand, outside the game, for an effect editor.</summary>
public abstract class FXPreviewBase : Component
{
    /// <summary>
    /// Refresh does nothing until this is set.
    /// </summary>
    public bool isReady;

    /// <summary>For an effect on a widget: its occluding objects are drawn above the effect while it plays.</summary>
    public UIFXController? uiController;

    public bool isPlaying { get; private set; }

    protected abstract FXBase? Effect { get; }

    public void Play()
    {
        Effect?.fxTrackList.ForEach(static track => track.Rewind());
        Effect?.InitializeAssets();
        // Comes after InitializeAssets, because a general effect places its instances on the
        // target as it enters this state.
        Effect?.SetFXState(FXState.PLAYING);
        SetPlaying(true);
    }

    public void Stop()
    {
        Effect?.Reset();
        Effect?.DestroyAssets();
        Effect?.SetFXState(FXState.IDLE);
        RenderGlobals.Instance?.ResetAllOverrideMixers();
        SetPlaying(false);
    }

    public void Refresh(float dt)
    {
        if (!isReady || Effect is not { } effect)
            return;
        // Posed before the update, so that the tracks run against the target's new pose.
        Pose(effect, dt);
        effect.UpdateState(dt);
    }

    internal static void Sample(Clip? clip, SceneObject? target, float time)
    {
        if (clip == null || target?.GetOrAdd<ClipPlayer>() is not { } player)
            return;
        // The player is asked for the clip by name, so it must hold it; the check keeps repeated
        // steps from adding it again.
        if (!player.Clips.Contains(clip))
            player.Clips = [.. player.Clips, clip];
        player.Pose(clip.Name, time);
    }

    protected abstract void Pose(FXBase effect, float dt);

    protected override void OnDestroy() => RenderGlobals.Instance?.ResetAllOverrideMixers();

    private void SetPlaying(bool playing)
    {
        isPlaying = playing;
        uiController?.SetOccludingState(playing);
        uiController?.RefreshOccludingObjects();
    }
}
