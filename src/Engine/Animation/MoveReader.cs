/*
 * Turns the JSON of a moves file into clips with one track per joint. Read parses the document,
 * the constructor sorts its entries into poses and clips by name, and ReadClip then builds each
 * clip from them, so a clip may use a pose or mirror a clip that stands later in the file. ReadKey
 * collects the joint values of one moment, and ReadTracks regroups them from moments into one
 * curve per joint. Unknown names throw a FormatException, which fails the whole file.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads moves files: poses and clips that key joints in degrees and milliseconds. Converts them from right-handed space.
/// </summary>
internal sealed class MoveReader
{
    private const string MOVE = "move";
    private const string SHIFT = "shift";
    private const string ROOT = "root";
    private const string HIPS = "hips";

    /// <summary>
    /// Properties of a key that aren't joints. ReadJoints takes every other property for a joint
    /// with three numbers, so a new setting of a key must be listed here too.
    /// </summary>
    private static readonly string[] notJoints = ["at", "pose", "ease"];

    /// <summary>
    /// The elements point into the JSON document that Read opens, so they can be used only until it
    /// is disposed.
    /// </summary>
    private readonly Dictionary<string, JsonElement> poses = [];
    private readonly Dictionary<string, JsonElement> clips = [];

    private MoveReader(JsonElement file)
    {
        foreach (var entry in file.EnumerateObject())
        {
            // The rig entry is accepted but not read.
            switch (entry.Name)
            {
                case "rig": break;
                case "poses": Fill(poses, entry.Value); break;
                case "clips": Fill(clips, entry.Value); break;
                default: throw new FormatException($"Moves have no '{entry.Name}'");
            }
        }
    }

    public static MoveFile Read(AssetFile file)
    {
        using var json = JsonDocument.Parse(file.ReadBytes());
        var reader = new MoveReader(json.RootElement);
        // The spread builds every clip before the method returns and disposes the document; a lazy
        // sequence would read from it too late.
        return new([.. reader.clips.Keys.Select(name => reader.ReadClip(name, name, isMirrored: false))]);
    }

    private static void Fill(Dictionary<string, JsonElement> into, JsonElement entries)
    {
        foreach (var entry in entries.EnumerateObject())
            into[entry.Name] = entry.Value;
    }

    /// <param name="source">The clip whose keys are read; for a mirrored clip, the original.</param>
    private Clip ReadClip(string name, string source, bool isMirrored)
    {
        if (!clips.TryGetValue(source, out var clip))
            throw new FormatException($"'{name}' mirrors '{source}', which isn't there{Suggestions.Hint(source, clips.Keys)}");
        // A mirrored clip takes everything but its name from the other clip, and nothing else in
        // its own entry is read. The recursion goes one level deep at most: a mirror of a mirror
        // is refused, which also rules out endless cycles.
        if (clip.TryGetProperty("mirror", out var other))
            return isMirrored
                ? throw new FormatException($"'{source}' is a mirrored clip itself")
                : ReadClip(name, other.GetString()!, isMirrored: true);

        float length = Seconds(clip, "length");
        bool loops = false;
        float speed = 0;
        var moments = new Dictionary<string, float>();
        var events = new List<ClipEvent>();
        var keys = new List<Key>();
        foreach (var entry in clip.EnumerateObject())
        {
            switch (entry.Name)
            {
                case "length": break;
                case "loop": loops = entry.Value.GetBoolean(); break;
                case "speed": speed = entry.Value.GetSingle(); break;
                // A percentage of the length, which is why the length is read before the loop: 40
                // in a clip of 800 ms gives 0.32 s. The wind moment is in milliseconds instead.
                case "chain": moments["chain"] = entry.Value.GetSingle() / 100 * length; break;
                case "wind": moments["wind"] = entry.Value.GetSingle() / 1000; break;
                case "events": events.AddRange(entry.Value.EnumerateArray().Select(item => new ClipEvent(Seconds(item, "at"), item.GetProperty("do").GetString()!))); break;
                case "keys": keys.AddRange(entry.Value.EnumerateArray().Select(ReadKey)); break;
                default: throw new FormatException($"The clip '{source}' has an unknown '{entry.Name}'");
            }
        }
        // Times must strictly increase because JointCurve divides by the gap between neighbouring
        // keys, and it needs at least one key.
        if (keys.Count == 0 || keys.Zip(keys.Skip(1)).Any(pair => pair.First.Time >= pair.Second.Time) || keys[^1].Time > length)
            throw new FormatException($"The keys of '{source}' must follow each other within its length");
        // Closes the loop with a copy of the first key at the end, as JointCurve expects. Keys at
        // 0 and 400 ms in a clip of 800 ms become keys at 0, 0.4 and 0.8 s.
        if (loops)
            keys.Add(keys[0] with { Time = length });
        return new(name, length, loops ? ClipWrap.Loop : ClipWrap.Once, [], events)
        {
            Moments = moments,
            GroundSpeed = speed,
            Joints = [.. ReadTracks(keys, loops, isMirrored)],
        };
    }

    /// <summary>A pose keys every joint that the clip uses. Joints it doesn't name get their neutral placement.</summary>
    private Key ReadKey(JsonElement json)
    {
        var named = new Dictionary<string, Vector3>();
        bool isPose = json.TryGetProperty("pose", out var pose);
        if (isPose)
        {
            string name = pose.GetString()!;
            if (!poses.TryGetValue(name, out var joints))
                throw new FormatException($"There is no pose '{name}'{Suggestions.HintOrAll(name, poses.Keys)}");
            ReadJoints(joints, named);
        }
        // Read after the pose, so that joints named in the key itself replace those of the pose.
        ReadJoints(json, named);
        bool stops = json.TryGetProperty("ease", out var ease);
        if (stops && ease.GetString() != "stop")
            throw new FormatException($"There is no ease '{ease.GetString()}': there is 'stop'");
        return new(Seconds(json, "at"), named, isPose, stops);
    }

    private static void ReadJoints(JsonElement json, Dictionary<string, Vector3> into)
    {
        foreach (var entry in json.EnumerateObject())
            if (!notJoints.Contains(entry.Name))
                into[entry.Name] = new(entry.Value[0].GetSingle(), entry.Value[1].GetSingle(), entry.Value[2].GetSingle());
    }

    private static IEnumerable<JointTrack> ReadTracks(List<Key> keys, bool loops, bool isMirrored)
    {
        var used = keys.SelectMany(key => key.Values.Keys).ToHashSet();
        // The move and shift entries are offsets of the root and the hips, so they share a track
        // with that joint's rotation. Distinct keeps a clip with both hips and shift from getting
        // two hips tracks.
        var joints = used.Select(name => name switch { MOVE => ROOT, SHIFT => HIPS, _ => name }).Distinct();
        foreach (string joint in joints)
        {
            // Stays null when only the joint's offset is keyed.
            var turn = used.Contains(joint) ? JointCurve.FromRotations(KeysOf(joint, keys, value => Turn(value, isMirrored)), loops) : null;
            string? shifted = joint switch { ROOT => MOVE, HIPS => SHIFT, _ => null };
            var shift = shifted is not null && used.Contains(shifted)
                ? new JointCurve(KeysOf(shifted, keys, value => new(isMirrored ? value : RightHanded.Mirror(value), 0)), loops)
                : null;
            yield return new(isMirrored ? OtherSide(joint) : joint, turn, shift);
        }
    }

    /// <summary>
    /// A key without a pose that doesn't name the joint is left out, so the curve passes from the
    /// key before it to the one after. A pose key without it counts as zero, which brings the joint
    /// back to neutral.
    /// </summary>
    private static JointKey[] KeysOf(string name, List<Key> keys, Func<Vector3, Vector4> convert) =>
    [
        .. keys.Where(key => key.IsPose || key.Values.ContainsKey(name))
            .Select(key => new JointKey(key.Time, convert(key.Values.GetValueOrDefault(name)), key.Stops)),
    ];

    private static Vector4 Turn(Vector3 degrees, bool isMirrored)
    {
        var turn = RightHanded.FromAngles(degrees);
        // Mirroring and the handedness conversion are the same operation, so together they cancel out.
        return (isMirrored ? turn : RightHanded.Mirror(turn)).AsVector4();
    }

    /// <summary>
    /// Swaps the side by the last letter, upper case only: ArmL becomes ArmR, and a name with
    /// another ending stays as it is.
    /// </summary>
    private static string OtherSide(string joint) => joint[^1] switch
    {
        'L' => joint[..^1] + 'R',
        'R' => joint[..^1] + 'L',
        _ => joint,
    };

    private static float Seconds(JsonElement json, string name) => json.GetProperty(name).GetSingle() / 1000;

    private sealed record Key(float Time, Dictionary<string, Vector3> Values, bool IsPose, bool Stops);
}
