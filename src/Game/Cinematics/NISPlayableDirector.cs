using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>Fixes up the placeholders of the cinematic on its object before it plays, and reverts them when it finishes.</summary>
public sealed class NISPlayableDirector : Component
{
    /// <summary>For so long the first camera has no damping, so that it doesn't start by catching up.</summary>
    private const float UndampedSeconds = 0.25f;

    private readonly List<(SequenceTrack Track, ITimelineBindingFixable Fixable)> fixedUpBindings = [];
    private Director director = null!;
    private VirtualCamera? firstVirtualCamera;
    private (OffsetBody Body, Vector3 Damping)? undamped;
    private bool isPrepared;

    public bool IsPlaying { get; set; }

    public static Transform? GetTrackBindingTransform(Director director, SequenceTrack track) => director.GetBinding(track) switch
    {
        SceneObject bound => bound.Transform,
        Component bound => bound.Transform,
        _ => null,
    };

    public static T? GetTrackBinding<T>(Director director, SequenceTrack track) where T : class =>
        GetTrackBindingTransform(director, track)?.Object.Get<T>();

    /// <param name="func">Is called for each track whose bound object has a <typeparamref name="T"/>, until it returns false.</param>
    public static void RunActionOnTimelineFixable<T>(Director director, Func<T, SequenceTrack, bool> func) where T : class
    {
        foreach (var track in director.Sequence?.Tracks ?? [])
            if (GetTrackBinding<T>(director, track) is { } binding && !func(binding, track))
                return;
    }

    /// <param name="force">Fixes up again, without reverting first.</param>
    public void Prepare(bool force)
    {
        if (force || !isPrepared)
            FixupBindings();
        isPrepared = true;
    }

    public void FixupBindings()
    {
        // A track that is still bound to its character would hide its placeholder.
        fixedUpBindings.ForEach(binding => director.SetBinding(binding.Track, null));
        fixedUpBindings.Clear();
        foreach (var track in director.Sequence?.Tracks ?? [])
        {
            if (TryGetVirtualCamera(track) || GetTrackBinding<ITimelineBindingFixable>(director, track) is not { } fixable)
                continue;
            fixable.Fixup(director, track);
            fixedUpBindings.Add((track, fixable));
        }
    }

    public void Revert()
    {
        RevertFixupBindings();
        isPrepared = false;
    }

    public void RevertFixupBindings() => fixedUpBindings.ForEach(binding => binding.Fixable.RevertFixup(director, binding.Track, replay: false));

    public void Clear()
    {
        fixedUpBindings.ForEach(binding => binding.Fixable.Clear(director, binding.Track));
        fixedUpBindings.Clear();
    }

    protected override void OnCreate()
    {
        var events = GetOrAdd<ExecutorPlayableDirector>();
        director = events.Director;
        events.OnPlay += OnTimelinePlay;
        events.OnFinish += OnTimelineFinish;
    }

    protected override void OnDisable() => RestoreDamping();

    /// <returns>Whether it is a camera track.</returns>
    private bool TryGetVirtualCamera(SequenceTrack track)
    {
        if (track is CameraTrack { Clips: [{ Content: CameraShot shot }, ..] }
            && director.GetReference<VirtualCamera>(shot.Camera) is { Object.Name: not SarvikCameraManager.GameCameraName } camera)
            firstVirtualCamera = camera is MixingCamera ? null : camera;
        return track is CameraTrack;
    }

    private void OnTimelinePlay()
    {
        IsPlaying = true;
        if (undamped != null || firstVirtualCamera.Live()?.Get<OffsetBody>() is not { } body)
            return;
        undamped = (body, body.Damping);
        body.Damping = Vector3.Zero;
        Later(UndampedSeconds, RestoreDamping);
    }

    private void OnTimelineFinish()
    {
        IsPlaying = false;
        RestoreDamping();
        Revert();
    }

    private void RestoreDamping()
    {
        if (undamped is var (body, damping))
            body.Damping = damping;
        undamped = null;
    }
}
