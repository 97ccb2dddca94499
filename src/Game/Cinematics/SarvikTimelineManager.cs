using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Binds a sequence, which is authored against placeholders, to the live scene, plays it and reports its end.</summary>
public sealed class SarvikTimelineManager : Component
{
    /// <summary>Keeps a sequence's last camera on screen after the sequence.</summary>
    public const int LastCameraPriority = SarvikCameraManager.GameCameraPriority + 1;

    private const string AudioSourceName = "NISAudioSource";
    private const string RenderGlobalsTrackName = "rg";

    private sealed record ActiveTimeLineInfo(string Name, Director Director, Action<string>? FinishedCallback);

    private static SarvikTimelineManager? instance;

    private readonly List<ActiveTimeLineInfo> activeTimelines = [];
    private (string Id, Director Director)? prepared;
    private bool isPaused;

    /// <summary>A battle brings its own, which ends with it. Outside battles it is the boot object's.</summary>
    public static SarvikTimelineManager? Instance => instance = instance.Live() ?? Scenes.All<SarvikTimelineManager>().FirstOrDefault();

    /// <summary>The source through which the sound tracks of sequences play.</summary>
    public SoundSource? NISAudioSource { get => field.Live(); private set; }

    public static VirtualCamera? GetGameCamera() =>
        SarvikCameraManager.Instance?.GameCamera ?? Scenes.Find(SarvikCameraManager.GameCameraName)?.Get<VirtualCamera>();

    public static CameraBrain? GetCameraBrain() => SarvikCameraManager.Instance?.CinemaBrain ?? SarvikCameraManager.FindSceneBrain();

    /// <summary>Binds the sound, lighting and camera tracks, and points the cameras at the source and the destination.</summary>
    public static void FixupTimeline(Director dir, SceneObject? sourceObject, SceneObject? destinationObject, bool isLastCameraPrioritized)
    {
        var tracks = dir.Sequence?.Tracks ?? [];
        foreach (var track in tracks)
            if (FindBinding(track, sourceObject) is { } binding)
                dir.SetBinding(track, binding);

        VirtualCamera? lastCamera = null;
        float lastEnd = float.MinValue;
        foreach (var clip in tracks.OfType<CameraTrack>().SelectMany(track => track.Clips))
        {
            foreach (var extension in GetShotCameras(dir, clip).Select(camera => camera.Get<SarvikVirtualCameraExtension>()).OfType<SarvikVirtualCameraExtension>())
            {
                extension.SetLookAndFollow(extension.VirtualCamera, sourceObject, destinationObject);
                if (clip.End > lastEnd)
                    (lastCamera, lastEnd) = (extension.VirtualCamera, clip.End);
            }
        }
        if (isLastCameraPrioritized)
            lastCamera?.Priority = LastCameraPriority;
    }

    public bool PrepareTimeline(string id, Director? dir) => PrepareTimelineForTargets(id, dir, null, null, isLastCameraPrioritized: false);

    /// <summary>Only the sequence that was prepared last can be played. Its object is inactive until then.</summary>
    /// <returns>False without a director.</returns>
    public bool PrepareTimelineForTargets(string id, Director? dir, SceneObject? source, SceneObject? destination, bool isLastCameraPrioritized)
    {
        Clear();
        if (dir == null)
        {
            Log.Error("LoadTimeline Error - NO PLAYABLE DIRECTOR FOUND!");
            return false;
        }
        if (AudioManager.Instance is { } audio)
        {
            NISAudioSource = (Scenes.Find(AudioSourceName) ?? new SceneObject(AudioSourceName)).GetOrAdd<SoundSource>();
            NISAudioSource.Group = audio.GetMixerGroup(AudioManager.AudioType.SFX_IMPORTANT);
        }
        FixupTimeline(dir, source, destination, isLastCameraPrioritized);
        prepared = (id, dir);
        dir.Object.Active = false;
        return true;
    }

    /// <param name="finished">Gets the name when the sequence has stopped; not called if it is destroyed first.</param>
    public void PlayTimeline(string name, Action<string>? finished = null)
    {
        if (prepared is not var (id, director) || id != name)
            return;
        if (director.Live() == null)
        {
            Log.Error("NO DIRECTOR FOUND ON TIMELINE " + name);
            return;
        }
        director.Object.Active = true;
        director.Play();
        activeTimelines.Add(new(name, director, finished));
    }

    /// <summary>Holds the finish callbacks back. The directors themselves play on.</summary>
    public void SetPause(bool isPaused) => this.isPaused = isPaused;

    public void Clear() => prepared = null;

    protected override void OnCreate() => instance = this;

    protected override void OnFrame()
    {
        for (int i = 0; i < activeTimelines.Count && !isPaused; i++)
        {
            var timeline = activeTimelines[i];
            var director = timeline.Director.Live();
            if (director?.State == DirectorState.Playing)
                continue;
            activeTimelines.RemoveAt(i--);
            if (director != null)
                timeline.FinishedCallback?.Invoke(timeline.Name);
        }
    }

    protected override void OnDestroy() => NISAudioSource?.Object.Destroy();

    /// <returns>Null for a track that keeps its authored binding.</returns>
    private static object? FindBinding(SequenceTrack track, SceneObject? source) => track switch
    {
        { Name: RenderGlobalsTrackName } => RenderGlobals.Instance?.Object,
        SoundTrack => Instance?.NISAudioSource,
        RenderGlobalsTimelineTrack => source?.Transform,
        CameraTrack => GetCameraBrain(),
        _ => null,
    };

    private static IEnumerable<VirtualCamera> GetShotCameras(Director dir, SequenceClip clip)
    {
        if (clip.Content is not CameraShot shot)
            return [];
        if (clip.Name.Contains(SarvikCameraManager.GameCameraName) && GetGameCamera() is { } gameCamera)
            dir.SetReference(shot.Camera, gameCamera.Object);
        switch (dir.GetReference<VirtualCamera>(shot.Camera))
        {
            case null:
                Log.Error("Camera not found, can't fix up target/look at etc");
                return [];
            case MixingCamera mix:
                return mix.Object.Children.Select(child => child.Get<VirtualCamera>()).OfType<VirtualCamera>();
            case var camera:
                return [camera];
        }
    }
}
