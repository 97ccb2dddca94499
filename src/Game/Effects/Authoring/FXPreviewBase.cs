using Brask;
using Engine;

/// <summary>Drives an effect by hand, outside the game, for an effect editor.</summary>
public abstract class FXPreviewBase : Component
{
    public bool isReady;

    /// <summary>Raised with true when the effect starts and false when it stops, so that UI can be sorted around it.</summary>
    public readonly Signal<bool> PlayingChanged = new();

    public bool isPlaying { get; private set; }

    protected abstract FXBase? Effect { get; }

    public void Play()
    {
        Effect?.InitializeAssets();
        Effect?.SetFXState(FXState.PLAYING);
        PlayingChanged.Raise(isPlaying = true);
    }

    public void Stop()
    {
        Effect?.Reset();
        Effect?.DestroyAssets();
        Effect?.SetFXState(FXState.IDLE);
        RenderGlobals.Instance?.ResetAllOverrideMixers();
        PlayingChanged.Raise(isPlaying = false);
    }

    public void Refresh(float dt)
    {
        if (!isReady || Effect is not { } effect)
            return;
        Pose(effect, dt);
        effect.UpdateState(dt);
    }

    internal static void Sample(Clip? clip, SceneObject? target, float time)
    {
        if (clip == null || target?.GetOrAdd<ClipPlayer>() is not { } player)
            return;
        if (!player.Clips.Contains(clip))
            player.Clips = [.. player.Clips, clip];
        player.Pose(clip.Name, time);
    }

    protected abstract void Pose(FXBase effect, float dt);

    protected override void OnDestroy() => RenderGlobals.Instance?.ResetAllOverrideMixers();
}
