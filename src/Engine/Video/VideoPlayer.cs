using System.Numerics;

namespace Engine;

/// <summary>Plays a video over its camera's view of the world, beneath the UI.</summary>
/// <remarks>A video is an animated WebP file with an optional OGG track beside it.</remarks>
public sealed class VideoPlayer : Component, IDrawable
{
    private VideoRun? run;

    /// <summary>By default the one on the same object.</summary>
    public Camera? Camera
    {
        get => field.Live() ?? Get<Camera>();
        set;
    }

    /// <summary>Gives the sound its volume and group: by default the one on the same object.</summary>
    public SoundSource? Sound
    {
        get => field.Live() ?? Get<SoundSource>();
        set;
    }

    /// <summary>Raised once per video, when its first frame is ready.</summary>
    public readonly Signal Prepared = new();

    public bool IsPlaying => run is not null;

    /// <summary>Seconds since it began; 0 while it is being prepared.</summary>
    public float Time => run?.Time ?? 0;

    /// <summary>In seconds; 0 while it is being prepared.</summary>
    public float Length => run?.Length ?? 0;

    /// <summary>Prepares a video and plays it in place of what played.</summary>
    /// <param name="file">The path on disk. Its extension is ignored.</param>
    /// <returns>An operation that ends as finished, stopped, destroyed, or failed with an error.</returns>
    public Operation Play(string file)
    {
        Stop();
        if (!HostedOperation.CanHost(Object, this))
            return new SkippedOperation();
        run = new(this, file);
        Cameras.Add(this);
        return run;
    }

    public void Stop() => run?.Halt(Ending.Stopped);

    protected override void OnLateFrame() => run?.Advance();

    /// <summary>If the object is deactivated, the playback ends by itself and reports that.</summary>
    protected override void OnDisable()
    {
        if (!IsBeingDestroyed && Object.ActiveInTree)
            Stop();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var other = (VideoPlayer)copy;
        other.Camera = copier.Find(Camera!);
        other.Sound = copier.Find(Sound!);
    }

    internal void Forget()
    {
        run = null;
        Cameras.Remove(this);
    }

    DrawSortKey? IDrawable.GetSortKey(Camera? camera) =>
        run?.Texture is not null && camera is not null && camera == Camera ? new(DrawStage.Canvas, int.MinValue) : null;

    /// <summary>Draws the frame letterboxed.</summary>
    void IDrawable.Draw(Camera? camera)
    {
        var texture = run!.Texture!;
        var view = camera!.PixelArea;
        var size = new Vector2(texture.Width, texture.Height);
        size *= MathF.Min(view.Size.X / size.X, view.Size.Y / size.Y);
        Painter.BeginView(camera.Target, view, ClearFlags.Colors, Color.Black);
        Painter.BeginView(camera.Target, new(view.Center - size / 2, view.Center + size / 2), ClearFlags.None, default);
        Painter.DrawFullScreen(texture, null, 0, covers: true);
        Painter.BeginView(camera.Target, view, ClearFlags.None, default);
    }
}
