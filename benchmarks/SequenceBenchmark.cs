/*
 * Measures a frame in which a director moves ten objects along a sequence while a virtual camera
 * follows the first of them. Tracks find their objects through bindings of the same name. Sequence
 * and bindings are complete before the director plays, and the camera is set up last because it
 * follows the object of a binding.
 */
using Engine;

namespace Brask.Benchmarks;

public static class SequenceBenchmark
{
    /// <summary>Ten objects follow two clips each, which blend for half of the time; a virtual camera frames one of them.</summary>
    [Measure]
    public static string FrameOf10TracksAndACamera()
    {
        using var host = EngineHost.Headless();
        // One looping clip serves all twenty cues.
        var clip = new Clip("sway", 1, ClipWrap.Loop,
        [
            new ClipTrack("", "LocalEuler.z", Curve.Smooth), new ClipTrack("", "LocalPosition.x", Curve.Smooth),
        ], []);
        var director = new SceneObject("director").Add<Director>();
        var sequence = new Sequence();
        for (int i = 0; i < 10; i++)
        {
            var track = new AnimationTrack { Name = $"{i}" };
            track.Clips.Add(new(new ClipCue { Clip = clip }) { Duration = 1e6f });
            // Starts at 5 while the first clip still runs, so from there on the two overlap and
            // have to be blended.
            track.Clips.Add(new(new ClipCue { Clip = clip }) { Start = 5, Duration = 1e6f });
            sequence.Tracks.Add(track);
            // The name must be that of the track.
            director.Bindings.Add(new() { Name = track.Name, To = new SceneObject(track.Name) });
        }
        director.Sequence = sequence;
        director.Play();

        var camera = new SceneObject("camera").Add<Camera>();
        // The brain sits on the real camera, while the virtual one only says what to follow and
        // how to frame it.
        camera.Object.Add<CameraBrain>();
        var framing = new SceneObject("framing").Add<VirtualCamera>();
        framing.Follow = director.Bindings[0].To!.Transform;
        framing.Object.Add<FramingBody>();
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 5000);
    }
}
