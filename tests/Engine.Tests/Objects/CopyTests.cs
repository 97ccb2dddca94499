using System.Numerics;

namespace Engine.Tests.Objects;

public sealed class CopyTests : HeadlessTest
{
    /// <summary>The engine's components copy themselves: a new property needs a line in its class's CopyTo.</summary>
    [Fact]
    public void A_copy_keeps_every_value_that_a_template_can_set()
    {
        var components = typeof(Component).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract);
        var outcomes = components.SelectMany(type => StoredMembers.Of(type).Select(member => (Name: $"{type.Name}.{member.Name}", IsKept: IsKept(type, member)))).ToList();

        Assert.Contains(outcomes, outcome => outcome.IsKept == true);
        Assert.Empty(outcomes.Where(outcome => outcome.IsKept == false).Select(outcome => outcome.Name));
    }

    /// <returns>Null for a member that can't be tried: it has no second value, or doesn't take it.</returns>
    private static bool? IsKept(Type type, StoredMember member)
    {
        var original = new SceneObject("original", rect: true) { Active = false };
        var component = original.Add(type);
        object? before = member.Get(component);
        if (FindOther(before) is not { } other)
            return null;
        member.Set(component, other);
        object? value = member.Get(component);
        return Equals(value, before) ? null : Equals(value, member.Get(original.Copy().Components.First(copy => copy.GetType() == type)));
    }

    private static object? FindOther(object? value) => value switch
    {
        bool flag => !flag,
        int number => number + 1,
        float number => number + 0.25f,
        string text => text + "!",
        Vector2 point => point + new Vector2(0.25f, 0.5f),
        Vector3 point => point + new Vector3(0.25f, 0.5f, 0.125f),
        Color => new Color(0.25f, 0.5f, 0.125f),
        Enum => Enum.GetValues(value.GetType()).Cast<object>().FirstOrDefault(other => !other.Equals(value)),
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
        card.Picked.Add(() => Assert.Fail("Listeners added in code stay behind"));

        var copy = template.Copy();
        var its = copy.Get<Card>()!;
        Assert.Equal("card(Clone)", copy.Name);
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
        pool.Spawn("foe");
        pool.Spawn("foe");
        Assert.Equal((3, 0), (pool.Count("foe"), pool.CountFree("foe")));

        Assert.True(pool.Despawn(first));
        Assert.False(pool.Despawn(first));
        Assert.False(first.ActiveInTree);
        Assert.Same(first, pool.Spawn("foe"));

        first.DestroyNow();
        Assert.Equal(2, pool.Count("foe"));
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

        protected override void OnEnable() => WokeAt = Transform.WorldPosition;
    }
}
