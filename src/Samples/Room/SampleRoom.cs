using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>
/// The castle yard at dusk, with heroes to walk and foes to fight: a sample of the engine's third dimension. This class
/// says who goes with whom, shows numbers, and chooses the camera.
/// </summary>
public sealed class SampleRoom : Component
{
    private const string YARD = "sc_lvl_gate_yard_bundle/sc_lvl_gate_yard";
    public const float SIGHT = 5;
    private const float ELBOW_ROOM = 1.3f;

    private readonly List<SampleFighter> all = [];

    // Templates
    [Stored] private SceneObject _Number = null!;

    [Stored] private List<SampleFighter> _Heroes = [];
    [Stored] private List<SampleFighter> _Foes = [];
    [Stored] private VirtualCamera _FightView = null!;
    [Stored] private SampleShake _Shake = null!;
    [Stored] private TargetGroup _Fight = null!;
    [Stored] private SceneObject _Numbers = null!;

    /// <summary>Whom the player moves.</summary>
    public SampleFighter Leader => _Heroes[0];

    /// <summary>Loads the yard in place of all scenes, and the room into it.</summary>
    public static void Open() =>
        AssetManager.Instance!.LoadScene(YARD, () => Assets.Load<SceneObject>("samples/room.prefab")!.Copy());

    /// <summary>The nearest that still stands, if one is near enough.</summary>
    public SampleFighter? FindFoe(Vector3 place, float within = float.PositiveInfinity) => FindNearest(_Foes, place, within);

    protected override void OnCreate()
    {
        all.AddRange(_Heroes);
        all.AddRange(_Foes);
    }

    protected override void OnStart()
    {
        AudioManager.Instance?.PlayMusic("music_map", 0);
        AudioManager.Instance?.PlayAmbience("ambience_valley", 0);
    }

    protected override void OnEnable()
    {
        foreach (var fighter in all)
        {
            fighter.Struck.Add(ShowNumber);
            fighter.Shaken.Add(_Shake.Begin);
        }
        ShaderGlobals.Set("fog", Palette.Get("dusk").WithAlpha(0.75f));
        ShaderGlobals.Set("fogRange", new Vector2(17, 42));
    }

    protected override void OnDisable()
    {
        foreach (var fighter in all)
        {
            fighter.Struck.Remove(ShowNumber);
            fighter.Shaken.Remove(_Shake.Begin);
        }
        ShaderGlobals.Set("fog", Color.Clear);
    }

    protected override void OnFrame()
    {
        FollowLeader();
        foreach (var foe in _Foes)
            foe.Foe = FindNearest(_Heroes, foe.Home, SIGHT);
        KeepApart();
        FrameFight();
    }

    private static SampleFighter? FindNearest(List<SampleFighter> among, Vector3 place, float within)
    {
        SampleFighter? nearest = null;
        foreach (var one in among)
        {
            float distance = Vector3.Distance(one.Place, place);
            if (!one.IsDown && distance < within)
                (nearest, within) = (one, distance);
        }
        return nearest;
    }

    /// <summary>The others keep behind the leader, and take his foe from both sides.</summary>
    private void FollowLeader()
    {
        if (Leader.Foe is { } foe && Leader.IsWalking)
            Leader.Flank = Leader.Place.X < foe.Place.X ? -1 : 1;
        for (int i = 1; i < _Heroes.Count; i++)
        {
            var hero = _Heroes[i];
            int side = i % 2 == 0 ? 1 : -1;
            (hero.Foe, hero.Flank) = (Leader.Foe, Leader.Flank * side);
            if (Leader.IsWalking)
                hero.Goal = Leader.Transform.PointToWorld(new(side * 1.5f, 0, -1.4f));
        }
    }

    /// <summary>Pushes overlapping fighters apart.</summary>
    private void KeepApart()
    {
        foreach (var one in all)
        {
            foreach (var other in all)
            {
                var way = one.Place - other.Place;
                float distance = way.Length();
                if (distance is > 0 and < ELBOW_ROOM && !one.IsDown && !other.IsDown)
                    one.Transform.WorldPosition += way / distance * (ELBOW_ROOM - distance) * MathF.Min(1, Clock.Delta * 5);
            }
        }
    }

    /// <summary>Frames the leader and the foe during a fight.</summary>
    private void FrameFight()
    {
        bool fights = Leader.Foe is not null;
        if (fights)
            _Fight.Targets[1].Target = Leader.Foe!.Transform;
        if (fights == _FightView.Enabled)
            return;
        _FightView.Enabled = fights;
        AudioManager.Instance?.PlayMusic(fights ? "music_battle" : "music_map", 0);
    }

    private void ShowNumber(SampleBlow blow) => _Number.Copy(_Numbers).Get<SampleNumber>()!.Show(blow);
}
