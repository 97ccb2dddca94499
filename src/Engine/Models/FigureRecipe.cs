/*
 * Flattens a recipe and all that it builds upon into one figure. The constructor collects the
 * layers, bases first, and overlays their colours, fit, held weapons, notes and poses, so that the
 * later layer wins. Build then fits the skeleton, adds the merged solids and the held weapons to
 * one mesh, and passes itself to the new Figure. The figure keeps reading its notes, poses and
 * awakened form from here, so the recipe lives as long as the figure does.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// A figure's recipe merged with its bases, weapons and rig, which are in the sibling folders <c>parts</c>, <c>arms</c> and
/// <c>rig</c>.
/// </summary>
internal sealed class FigureRecipe
{
    private const string SCENERY = "prop";

    private static readonly Color light = Color.Parse("#FFE6B0");
    private static readonly Color shade = Color.Parse("#5A3A6E");

    private readonly string library;
    /// <summary>
    /// Ordered from the deepest base to the recipe itself, then the awakened form with its own
    /// bases. Lookups from the end rely on this.
    /// </summary>
    private readonly List<Recipe> layers = [];
    private readonly Dictionary<string, string> colors = [];
    private readonly Dictionary<string, Vector3> fit = [];
    private readonly Dictionary<string, string> hold = [];
    private readonly string rigName;
    private readonly Rig rig;

    private FigureRecipe(Bundle bundle, string id, Recipe own, bool awakened)
    {
        (Bundle, Id) = (bundle, id);
        // Goes up two levels, from the recipe to the folder that holds its own folder and the
        // sibling ones.
        library = AssetId.Folder(AssetId.Folder(id));
        AddLayer(own, []);
        if (awakened)
            AddLayer(own.Awakened!, []);
        foreach (var layer in layers)
        {
            Overlay(colors, layer.Colors);
            Overlay(fit, layer.Fit);
            Overlay(hold, layer.Hold);
            Overlay(Notes, layer.Notes);
        }
        // A figure attached only to its root, such as a weapon, needs no body rig.
        rigName = layers.FindLast(layer => layer.Rig is not null)?.Rig
            ?? (layers.TrueForAll(layer => layer.Solids.TrueForAll(solid => solid.On is ["root"])) ? SCENERY : "humanoid");
        var rigs = Load<RigFile>("rig").Rigs;
        rig = rigs.GetValueOrDefault(rigName) ?? throw new FormatException($"There is no rig '{rigName}'{Suggestions.Hint(rigName, rigs.Keys)}");
        // The rig's poses go in first, so that a layer can replace one by using its name.
        Overlay(Poses, rig.Poses);
        foreach (var layer in layers)
            Overlay(Poses, layer.Poses);
        // The awakened recipe gets null here, which ends the recursion after one step.
        Awakened = own.Awakened is null || awakened ? null : new(bundle, id, own, awakened: true);
    }

    public string Id { get; }
    public Bundle Bundle { get; }
    public Dictionary<string, string> Notes { get; } = [];
    public Dictionary<string, FigurePose> Poses { get; } = [];
    /// <summary>
    /// The last layer that names a pose decides. Null makes the figure stand in its neutral pose.
    /// </summary>
    public string? Pose => layers.FindLast(layer => layer.Pose is not null)?.Pose;
    public bool Ink => layers.FindLast(layer => layer.Ink is not null)?.Ink ?? true;
    public bool IsScenery => rigName == SCENERY;
    public FigureRecipe? Awakened { get; }

    public static Figure Load(AssetFile file) => new FigureRecipe(file.Bundle, file.Id, RecipeReader.Read(file.ReadText()), awakened: false).Build();

    public Figure Build()
    {
        var skeleton = new Skeleton(rig, layers.SelectMany(layer => layer.Joints), fit);
        if (skeleton.Joints.Count > FigureMesh.MAX_JOINTS)
            throw new FormatException($"'{Id}' has {skeleton.Joints.Count} joints and sockets, the limit is {FigureMesh.MAX_JOINTS}");
        var mesh = new FigureMesh(skeleton);
        foreach (var solid in Merge(layers))
            Add(solid, mesh, colors);
        // Weapons bypass Merge, so their solids can't replace a body solid that has the same id.
        foreach (var (socket, weapon) in hold)
            AddWeapon(socket, Load<Recipe>("arms/" + weapon), mesh);
        return new(this, skeleton, mesh);
    }

    /// <summary>Moves are made for the rig's legs: a figure with longer ones takes longer steps.</summary>
    public float ScaleOf(Skeleton skeleton)
    {
        // Compares the fitted hip height with the rig's: hips raised from 1 to 1.1 give 1.1. A rig
        // without hips gives 1.
        int hips = skeleton.Joints.ToList().FindIndex(joint => joint.Name == "hips");
        return hips < 0 ? 1 : skeleton.Joints[hips].FittedPosition.Y / rig.Joints.First(joint => joint.Name == "hips").Position.Y;
    }

    private void AddLayer(Recipe recipe, List<string> within)
    {
        // Bases are added before the recipe, so that it overrides them. The list holds just the
        // chain of names being loaded; a name leaves it afterwards, so two bases may share a third
        // without being reported as a cycle.
        foreach (string name in recipe.Bases)
        {
            if (within.Contains(name))
                throw new FormatException($"'{name}' builds upon itself: {string.Join(" → ", within.Append(name))}");
            within.Add(name);
            AddLayer(Load<Recipe>("parts/" + name), within);
            within.Remove(name);
        }
        layers.Add(recipe);
    }

    private T Load<T>(string path) where T : class =>
        Assets.Load<T>($"{library}/{path}", Bundle) ?? throw new FormatException($"'{Id}' builds upon '{library}/{path}'");

    /// <summary>The holder's colours take precedence, so that a weapon matches its carrier.</summary>
    private void AddWeapon(string socket, Recipe weapon, FigureMesh mesh)
    {
        // Overlays a copy, since the loaded weapon recipe must keep its own colours.
        var mixed = new Dictionary<string, string>(weapon.Colors);
        Overlay(mixed, colors);
        foreach (var solid in weapon.Solids)
            Add(solid with { On = [socket] }, mesh, mixed);
    }

    private void Add(Solid solid, FigureMesh mesh, Dictionary<string, string> colors)
    {
        // Colour names are resolved only when the mesh asks for a face's colour, so an unknown
        // name throws from here.
        mesh.Add(solid, name => Resolve(name, colors), Ink);
        if (solid.Mirror)
            mesh.Add(solid.Mirrored(), name => Resolve(name, colors), Ink);
    }

    /// <summary>All solids, except those removed or replaced by later layers.</summary>
    private static List<Solid> Merge(List<Recipe> layers)
    {
        // A replacement takes the place of the solid with the same id and so keeps the order;
        // solids without an id are just appended. One without a shape removes its predecessor, but
        // stays in the list until the end, so that a still later layer can fill the place again.
        var solids = new List<Solid>();
        foreach (var solid in layers.SelectMany(layer => layer.Solids))
        {
            int replaced = solid.Id is null ? -1 : solids.FindIndex(other => other.Id == solid.Id);
            if (replaced < 0)
                solids.Add(solid);
            else
                solids[replaced] = solid;
        }
        solids.RemoveAll(solid => solid.Shape is null);
        return solids;
    }

    /// <summary>Resolves a hex colour or a colour name; a trailing "+" lightens it and "-" darkens it.</summary>
    private static Color Resolve(string name, Dictionary<string, string> colors, int depth = 0)
    {
        if (name.StartsWith('#') && name.Length == 7)
            return Color.Parse(name);
        // Peels off one sign per call, so "wood++" is blended a quarter towards the light tone
        // twice. The depth stays the same, because the name gets shorter and this can't loop.
        if (name.Length > 1 && name[^1] is '+' or '-')
            return Color.Lerp(Resolve(name[..^1], colors, depth), name[^1] == '+' ? light : shade, 0.25f);
        if (!colors.TryGetValue(name, out string? meaning))
            throw new FormatException($"There is no colour '{name}'{Suggestions.Hint(name, colors.Keys)}");
        // A chain without a cycle follows at most as many names as there are colours. With the
        // single entry "a" meaning "a", depth 0 passes and depth 1 throws.
        return depth < colors.Count ? Resolve(meaning, colors, depth + 1) : throw new FormatException($"The colour '{name}' refers to itself");
    }

    private static void Overlay<T>(Dictionary<string, T> into, Dictionary<string, T> later)
    {
        foreach (var (name, value) in later)
            into[name] = value;
    }
}
