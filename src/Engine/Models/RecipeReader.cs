/*
 * Turns the JSON text of a figure or of a set of rigs into objects that keep no reference to the
 * parsed document. Read goes through ReadRecipe, which walks the keys once and passes nested parts
 * to ReadSolid, ReadPose and Fill; an awakened form is read by a recursive call. ReadRigs goes
 * through ReadRig, which builds the sockets and poses. The small converters at the end accept
 * short forms, such as one name in place of a list. The ring cache is the only state that outlives
 * a call.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>Reads figure recipes and rigs. Unknown keys are errors, so that typos are found.</summary>
internal static class RecipeReader
{
    private const int MinSides = 3;
    private const int MaxSides = 64;

    /// <summary>Of a solid. Outlines are cut into triangles on the stack.</summary>
    private const int MaxPoints = 1000;

    /// <summary>
    /// Solids with the same number of sides share one array, so its elements must not be changed.
    /// </summary>
    private static readonly ConcurrentDictionary<int, Vector2[]> rings = new();

    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static Recipe Read(string json)
    {
        using var document = JsonDocument.Parse(json);
        return ReadRecipe(document.RootElement);
    }

    /// <summary>All rigs of a file, by name.</summary>
    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static Dictionary<string, Rig> ReadRigs(string json)
    {
        using var document = JsonDocument.Parse(json);
        var rigs = new Dictionary<string, Rig>();
        // Entries that are not objects are skipped, and of two rigs with the same name the later
        // one stays.
        foreach (var entry in document.RootElement.EnumerateObject())
            if (entry.Value.ValueKind == JsonValueKind.Object)
                rigs[entry.Name] = ReadRig(entry.Value);
        return rigs;
    }

    /// <summary>
    /// A joint is written as [name, parent, [x, y, z]], where a null parent makes it a root.
    /// 'joints' must be present, while sockets and poses may be left out.
    /// </summary>
    private static Rig ReadRig(JsonElement rig) => new(
        [.. rig.GetProperty("joints").EnumerateArray().Select(joint => (joint[0].GetString()!, joint[1].GetString(), ToVector(joint[2])))],
        rig.TryGetProperty("sockets", out var sockets) ? [.. sockets.EnumerateObject().Select(ReadSocket)] : [],
        rig.TryGetProperty("poses", out var poses) ? poses.EnumerateObject().ToDictionary(pose => pose.Name, pose => ReadPose(pose.Value)) : []);

    private static RigSocket ReadSocket(JsonProperty socket)
    {
        var y = Vector3.Normalize(ToVector(socket.Value.GetProperty("y")));
        var z = Vector3.Normalize(ToVector(socket.Value.GetProperty("z")));
        // Completes right-handed axes: y (0, 1, 0) and z (0, 0, 1) give x (1, 0, 0), hence no
        // rotation. The two given axes have to be perpendicular for the matrix to be a rotation.
        var x = Vector3.Cross(y, z);
        var axes = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
        return new(
            socket.Name, socket.Value.GetProperty("on").GetString()!, ToVector(socket.Value.GetProperty("at")),
            Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(axes)));
    }

    /// <summary>
    /// Every key but 'move' is taken as a named turn, in the written order; without 'move' the
    /// offset is zero.
    /// </summary>
    private static FigurePose ReadPose(JsonElement pose) => new(
        pose.TryGetProperty("move", out var move) ? ToVector(move) : default,
        [.. pose.EnumerateObject().Where(turn => turn.Name != "move").Select(turn => (turn.Name, ToVector(turn.Value)))]);

    private static Recipe ReadRecipe(JsonElement json)
    {
        var recipe = new Recipe();
        foreach (var entry in json.EnumerateObject())
        {
            var value = entry.Value;
            switch (entry.Name)
            {
                case "base": recipe.Bases = ToNames(value); break;
                case "rig": recipe.Rig = value.GetString(); break;
                case "pose": recipe.Pose = value.GetString(); break;
                case "ink": recipe.Ink = value.GetBoolean(); break;
                case "awakened": recipe.Awakened = ReadRecipe(value); break;
                case "colors": Fill(recipe.Colors, value, color => color.GetString()!); break;
                case "fit": Fill(recipe.Fit, value, ToFactors); break;
                case "hold": Fill(recipe.Hold, value, weapon => weapon.GetString()!); break;
                case "poses": Fill(recipe.Poses, value, ReadPose); break;
                case "joints":
                    // A plain [x, y, z] leaves the parent null, while ["parent", [x, y, z]] names
                    // one; the kind of the first element tells them apart.
                    foreach (var joint in value.EnumerateObject())
                        recipe.Joints.Add(joint.Value[0].ValueKind == JsonValueKind.String
                            ? (joint.Name, joint.Value[0].GetString(), ToVector(joint.Value[1]))
                            : (joint.Name, null, ToVector(joint.Value)));
                    break;
                case "solids":
                    foreach (var solid in value.EnumerateArray())
                        recipe.Solids.Add(ReadSolid(solid, recipe.Solids.Count));
                    break;
                // Comes after the known keys, so a string under any other name becomes a note, and
                // only other kinds of value reach the error below.
                case var _ when value.ValueKind == JsonValueKind.String: recipe.Notes[entry.Name] = value.GetString()!; break;
                default: throw new FormatException($"Recipes have no '{entry.Name}'");
            }
        }
        return recipe;
    }

    private static Solid ReadSolid(JsonElement json, int number)
    {
        var solid = new Solid();
        foreach (var entry in json.EnumerateObject())
        {
            var value = entry.Value;
            // Each key builds on the solid so far, in the written order. Default corners are
            // filled in only if 'sides' has not been read yet, and a later 'sides' replaces them,
            // so its place in the entry doesn't matter.
            solid = entry.Name switch
            {
                "id" => solid with { Id = value.GetString() },
                "loft" => solid with { Shape = SolidShape.Loft, Points = ToRows(value, 4), Corners = solid.Corners ?? Ring(8) },
                "limb" => solid with { Shape = SolidShape.Limb, Points = ToRows(value, 4), Corners = solid.Corners ?? Ring(6) },
                "slab" => solid with { Shape = SolidShape.Slab, Points = ToRows(value, 3) },
                "mark" => solid with { Shape = SolidShape.Mark, Points = ToRows(value, 3), Ink = false },
                "on" => solid with { On = ToNames(value) },
                "w" => solid with { Places = ToNumbers(value) },
                "color" => solid with { Colors = ToNames(value) },
                "edge" => solid with { Edge = value.GetString() },
                "sides" => solid with { Corners = value.ValueKind == JsonValueKind.Number ? Ring(value.GetInt32()) : [.. ToRows(value, 2).Select(corner => new Vector2(corner[0], corner[1]))] },
                "flat" => solid with { Flat = value.GetSingle() },
                "thick" => solid with { Thick = value.GetSingle() },
                "mirror" => solid with { Mirror = value.GetBoolean() },
                "glow" => solid with { Glow = value.GetBoolean() },
                "ink" => solid with { Ink = value.GetBoolean() },
                _ => throw new FormatException($"Solid {number} has an unknown '{entry.Name}'"),
            };
        }
        if (solid.Shape is null && solid.Id is null)
            throw new FormatException($"Solid {number} has neither a shape nor the id of one to take away");
        // SolidBuilder looks up 'w' by point index, so the counts have to match.
        if (solid.Places is { } places && places.Length != solid.Points.Length)
            throw new FormatException($"Solid {number} has {solid.Points.Length} points, but {places.Length} values in 'w'");
        // Corners are counted too, because the end caps of lofts and limbs are cut up like
        // outlines; 1000 passes and 1001 fails.
        if (Math.Max(solid.Points.Length, solid.Corners?.Length ?? 0) > MaxPoints)
            throw new FormatException($"Solid {number} has more than {MaxPoints} points");
        return solid;
    }

    private static Vector2[] Ring(int sides) => rings.GetOrAdd(sides, static sides =>
    {
        // Runs only for a number not yet in the cache. A throw stores nothing, so the same bad
        // number fails again next time.
        if (sides is < MinSides or > MaxSides)
            throw new FormatException($"A solid has {MinSides} to {MaxSides} sides, not {sides}");
        // So that four sides make a box of twice the radius.
        float size = sides == 4 ? MathF.Sqrt(2) : 1;
        var ring = new Vector2[sides];
        for (int i = 0; i < sides; i++)
        {
            // The half step turns a side, not a corner, towards +Y. With four sides the first
            // angle is 45 degrees, and 0.707 times the square root of 2 gives the corner (1, 1).
            var (sine, cosine) = MathF.SinCos(MathF.Tau * (i + 0.5f) / sides);
            ring[i] = new Vector2(sine, cosine) * size;
        }
        return ring;
    });

    private static void Fill<T>(Dictionary<string, T> into, JsonElement entries, Func<JsonElement, T> read)
    {
        foreach (var entry in entries.EnumerateObject())
            into[entry.Name] = read(entry.Value);
    }

    private static string[] ToNames(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray().Select(name => name.GetString()!)] : [value.GetString()!];

    private static float[] ToNumbers(JsonElement value)
    {
        var numbers = new float[value.GetArrayLength()];
        for (int i = 0; i < numbers.Length; i++)
            numbers[i] = value[i].GetSingle();
        return numbers;
    }

    /// <summary>
    /// The minimum is only a lower limit: further numbers are kept, such as the fifth of a loft's
    /// ring, its depth.
    /// </summary>
    private static float[][] ToRows(JsonElement value, int min)
    {
        var rows = new float[value.GetArrayLength()][];
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i] = ToNumbers(value[i]);
            if (rows[i].Length < min)
                throw new FormatException($"A point has {rows[i].Length} numbers, but needs {min}");
        }
        return rows;
    }

    private static Vector3 ToVector(JsonElement value) => new(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle());

    /// <summary>
    /// One number scales all three axes alike: 1.2 becomes (1.2, 1.2, 1.2).
    /// </summary>
    private static Vector3 ToFactors(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number ? new(value.GetSingle()) : ToVector(value);
}
