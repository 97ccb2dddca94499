/*
 * Checks what a copy of a scene object takes along. One test goes through the engine's components
 * by reflection: FindOther invents a second value for a member, IsKept sets it and looks for it in
 * a copy. Others use small components of their own: Card holds members for the different rules of
 * copying, Witness notes where it stood when it was enabled. The last test covers InstancePool,
 * which hands out copies and takes them back.
 */
using System.Collections;
using System.Numerics;

namespace Engine.Tests.Objects;

public sealed class CopyTests : HeadlessTest
{
    /// <summary>Members that only pass on what belongs to another component.</summary>
    private static readonly string[] passedOn =
    [
        $"{nameof(ScrollArea)}.{nameof(ScrollArea.Normalized)}", // its content's position
        $"{nameof(TextInput)}.{nameof(TextInput.Color)}", // its label's colour
    ];

    /// <summary>The engine's components copy themselves: a new property needs a line in its class's CopyTo.</summary>
    [Fact]
    public void A_copy_keeps_every_value_that_a_template_can_set()
    {
        // FindOther loads a font, a figure, an effect and other assets as second values, so the
        // content must be there first.
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        var components = typeof(Component).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract);
        // Sorts the members by the answer of IsKept: true for kept, false for lost, null for not
        // testable. Signals are left out; the test with Card looks at how they are copied.
        var outcomes = components
            .SelectMany(type => StoredMembers.Of(type).Where(member => !member.Type.IsAssignableTo(typeof(SignalBase))), (type, member) => (type, member))
            .ToLookup(pair => IsKept(pair.type, pair.member), pair => $"{pair.type.Name}.{pair.member.Name}");

        // If no member was found at all, the check for lost ones below would pass on nothing.
        Assert.NotEmpty(outcomes[true]);
        // Missing in the class's CopyTo.
        Assert.Empty(outcomes[false]);
        // Any other member here needs a second value in FindOther.
        Assert.Equal(passedOn, outcomes[null]);
    }

    /// <returns>Null for a member that has no second value, or doesn't take it.</returns>
    private static bool? IsKept(Type type, StoredMember member)
    {
        var original = new SceneObject("original", rect: true) { Active = false };
        var component = original.Add(type);
        // FindOther raises whole numbers by one, which needs a second option to point to.
        if (component is Dropdown dropdown)
            dropdown.Options = ["first", "second"];
        object? before = member.Get(component);
        if (FindOther(Nullable.GetUnderlyingType(member.Type) ?? member.Type, before) is not { } other)
            return null;
        member.Set(component, other);
        // Read back, because a setter may limit or refuse the value. The copy is compared with
        // what the member really holds; if that is still the old value, nothing is proved and the
        // answer is null.
        object? value = member.Get(component);
        return AreEqual(value, before) ? null : AreEqual(value, member.Get(original.Copy().Components.First(copy => copy.GetType() == type)));
    }

    /// <summary>
    /// A copy may hold a new list with the same elements, which Equals would call different, so
    /// lists are compared element by element, in order.
    /// </summary>
    private static bool AreEqual(object? value, object? other) => (value, other) switch
    {
        // Each director has a sequence of its own.
        (Sequence sequence, Sequence another) => sequence.Duration == another.Duration,
        (IEnumerable list, IEnumerable another) => list.Cast<object>().SequenceEqual(another.Cast<object>()),
        _ => Equals(value, other),
    };

    /// <summary>
    /// Goes by the value first, and by the type where the value is null, such as an unset Sprite,
    /// or has no arm of its own. Floats stay near their old value: 0 becomes 0.25, but 1 becomes
    /// 0.75, since 1.25 could be cut back to 1 and look unchanged. A type without an arm gives
    /// null, which makes the member show up as untestable.
    /// </summary>
    private static object? FindOther(Type type, object? value) => value switch
    {
        bool flag => !flag,
        int number => number + 1,
        // Some go from 0 to 1.
        float number => number == 1 ? 0.75f : number + 0.25f,
        Vector2 point => point + new Vector2(0.25f, 0.5f),
        Vector3 point => point + new Vector3(0.25f, 0.5f, 0.125f),
        Vector4 => new Vector4(0.25f, 0.5f, 0.125f, 0),
        Enum => Enum.GetValues(type).Cast<object>().FirstOrDefault(other => !other.Equals(value)),
        _ when type == typeof(string) => value + "!",
        _ when type == typeof(Color) => new Color(0.25f, 0.5f, 0.125f),
        _ when type == typeof(Area) => new Area(default, new(0.5f)),
        _ when type == typeof(UvRect) => new UvRect(default, new(0.5f)),
        _ when type == typeof(Insets) => new Insets(2),
        // References to what lies outside the copied tree.
        _ when type == typeof(SceneObject) => new SceneObject("outside"),
        _ when type.IsAssignableTo(typeof(Transform)) => new SceneObject("outside", rect: true).Transform,
        _ when type.IsAssignableTo(typeof(Component)) => new SceneObject("outside", rect: true).Add(type),
        _ when type == typeof(Sprite) => new Sprite("other", new Texture(1, 1)),
        _ when type == typeof(Texture) => new Texture(1, 1),
        _ when type == typeof(RenderTexture) => new RenderTexture(1, 1),
        _ when type == typeof(Mesh) => new Mesh(),
        _ when type == typeof(Material[]) => new[] { Material.Effect.Copy() },
        _ when type == typeof(Material) => Material.Effect.Copy(),
        _ when type == typeof(Shader) => Material.Effect.Shader,
        _ when type == typeof(TextMaterial) => new TextMaterial { Outline = 0.1f },
        _ when type == typeof(SoundGroup) => new SoundGroup(),
        _ when type == typeof(Sequence) => new Sequence { Duration = 2 },
        _ when type == typeof(IReadOnlyList<Clip>) => new[] { new Clip("other", 1, ClipWrap.Once, [], []) },
        _ when type == typeof(List<string>) => new List<string> { "other" },
        _ when type == typeof(List<float>) => new List<float> { 0.5f },
        _ when type == typeof(List<Color>) => new List<Color> { Color.Black },
        _ when type == typeof(List<DirectorBinding>) => new List<DirectorBinding> { new() { Name = "other" } },
        _ when type == typeof(List<GroupTarget>) => new List<GroupTarget> { new() { Weight = 2 } },
        _ when type == typeof(Font) => Engine.Assets.Load<Font>("fonts/medium"),
        _ when type == typeof(Figure) => Engine.Assets.Load<Figure>("figures/props/crate"),
        _ when type == typeof(EffectFile) => Engine.Assets.Load<EffectFile>("effects/heal"),
        _ when type == typeof(Controller) => Engine.Assets.Load<Controller>("controllers/fighter"),
        _ when type == typeof(SoundClip) => Engine.Assets.Load<SoundClip>("sound/music/battle_victory"),
        _ => null,
    };

    [Fact]
    public void A_copy_refers_to_its_own_children_and_components()
    {
        var outside = new SceneObject("outside");
        var template = SceneObject.Prototype("card");
        var icon = new SceneObject("icon", template);
        var card = template.Add<Card>();
        var clip = new Clip("in", 1, ClipWrap.Once, [], []);
        var hero = new Hero();
        card.Fill(icon, outside, clip, hero);
        ((ISignal)card.Picked).Bind(card, "OnPick", null);
        ((ISignal)card.Looks.Changed).Bind(card, "OnPick", null);
        // Bindings by name go along with the copy, listeners don't: this one would fail the test
        // if the copy raised it.
        card.Picked.Add(() => Assert.Fail("Listeners added in code stay behind"));

        var copy = template.Copy();
        var its = copy.Get<Card>()!;
        Assert.Equal("card(Clone)", copy.Name);
        // References into the copied tree are turned to their counterparts, also inside Looks, the
        // list and the dictionary; Outside, Clip and Hero stay shared with the template.
        Assert.Same(copy.Child(0), its.Icon);
        Assert.Same(outside, its.Outside);
        Assert.Same(copy.Child(0).Transform, its.Looks.Place);
        Assert.Same(copy.Child(0), Assert.Single(its.Parts));
        Assert.NotSame(card.Words, its.Words);
        Assert.Equal(card.Words, its.Words);
        Assert.Equal(card.Table.Keys, its.Table.Keys);
        Assert.Same(its, its.Table["self"]);
        Assert.Same(clip, its.Clip);
        Assert.Same(hero, its.Hero);
        // Fill set both to 1, so 0 means they were not copied: Private has a private setter and no
        // Stored, Skipped is marked NotStored.
        Assert.Equal(0, its.Private);
        Assert.Equal(0, its.Skipped);

        its.Picked.Raise();
        its.Looks.Changed.Raise();
        Assert.Equal((0, 2), (card.Picks, its.Picks));
    }

    [Fact]
    public void A_copy_has_its_position_before_it_is_enabled()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new(10, 0, 0);
        var source = new SceneObject("source", parent);
        source.Transform.LocalPosition = new(1, 0, 0);
        source.Add<Witness>();

        // Without keepWorld the local (1, 0, 0) is kept and, with no parent, is the world
        // position. With it the parent's 10 is added, giving 11. A position passed to Copy is
        // meant in the world, so the parent at 10 doesn't shift the 5.
        Assert.Equal(new(1, 0, 0), source.Copy().Get<Witness>()!.WokeAt);
        Assert.Equal(new(11, 0, 0), source.Copy(null, keepWorld: true).Get<Witness>()!.WokeAt);
        var placed = source.Copy(parent, new(5, 0, 0), System.Numerics.Quaternion.Identity);
        Assert.Equal(new(5, 0, 0), placed.Get<Witness>()!.WokeAt);
    }

    [Fact]
    public void A_pool_hands_out_free_copies_first()
    {
        var template = SceneObject.Prototype("foe");
        var pool = new SceneObject("pool").Add<InstancePool>();
        int prepared = 0;
        pool.Add(template, 2, _ => prepared++);
        Assert.Equal((2, 2, 2), (prepared, pool.Count("foe"), pool.CountFree("foe")));

        var first = pool.Spawn("foe", new(1, 2, 3))!;
        Assert.True(first.ActiveInTree);
        Assert.Equal(new(1, 2, 3), first.Transform.WorldPosition);
        // The one copy that is still free goes first; the next call finds none and makes a third.
        pool.Spawn("foe");
        pool.Spawn("foe");
        Assert.Equal((3, 0), (pool.Count("foe"), pool.CountFree("foe")));

        Assert.True(pool.Despawn(first));
        Assert.False(pool.Despawn(first));
        Assert.False(first.ActiveInTree);
        Assert.Same(first, pool.Spawn("foe"));

        // A copy destroyed from outside the pool drops out of its count, 3 to 2.
        first.DestroyNow();
        Assert.Equal(2, pool.Count("foe"));
        // Remove makes the pool forget the template as well, so a later Spawn gives null.
        pool.Remove("foe");
        Host.Frame();
        Assert.Empty(pool.Object.Children);
        Assert.Null(pool.Spawn("foe"));
    }

    private sealed class Hero;

    private sealed record Looks
    {
        public Transform? Place { get; set; }

        public Signal Changed { get; set; } = new();
    }

    private sealed class Card : Component
    {
        public Signal Picked = new();
        public SceneObject? Icon;
        public SceneObject? Outside;
        public Clip? Clip;
        public Hero? Hero;
        public Looks Looks = new();

        [NotStored]
        public int Skipped;

        public int Private { get; private set; }

        public int Picks { get; private set; }

        [Stored]
        public List<SceneObject> Parts { get; private set; } = [];

        [Stored]
        public HashSet<string> Words { get; private set; } = [];

        [Stored]
        public Dictionary<string, Card> Table { get; private set; } = [];

        public void Fill(SceneObject icon, SceneObject outside, Clip clip, Hero hero)
        {
            (Icon, Outside, Clip, Hero) = (icon, outside, clip, hero);
            (Private, Skipped) = (1, 1);
            Looks.Place = icon.Transform;
            Parts.Add(icon);
            Words.Add("word");
            Table["self"] = this;
        }

        [Handler]
        private void OnPick() => Picks++;
    }

    private sealed class Witness : Component
    {
        public System.Numerics.Vector3 WokeAt { get; private set; }

        /// <summary>
        /// A position set only after enabling would show here as a wrong value.
        /// </summary>
        protected override void OnEnable() => WokeAt = Transform.WorldPosition;
    }
}
