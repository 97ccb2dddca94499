/*
 * Marks the room's edges and gates with planes that stay inactive until an actor bumps into one.
 * Setup builds one list per group from the current room, and OnCollisionHit finds the plane by
 * group and index, checks the distance and starts a fade-in that leads to a fade-out. Group and
 * index also select the floor segment in FindSegment, which both placement and distance rely on,
 * so list order must match the room's vertices and gates. Cleanup must run before the planes are
 * dropped, as it cancels the fades and destroys the objects.
 */
using System.Numerics;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Invisible walls along the room's edges and gates. The one that the leader bumps into fades in for a moment.</summary>
public sealed class CombatVisualCollisionPlanes
{
    public const int WallGroup = 0;
    public const int GateGroup = 1;

    /// <summary>
    /// Compared with a squared distance, so 3.5 reaches about 1.87 units.
    /// </summary>
    private const float kDefaultLeaderDistance = 3.5f;
    private const float FadeInSeconds = 0.3f;
    private const float FadeOutSeconds = 1;
    private const float MinVisibleAlpha = 0.001f;

    private static readonly UniformName alphaName = "_Alpha";

    /// <summary>By group and index; a wall that is not visible has an empty slot.</summary>
    private readonly List<List<SceneObject?>> collisionPlanes = new(2);

    private readonly Dictionary<SceneObject, Renderer?> planeRenderers = new(8);
    private readonly Dictionary<SceneObject, Tween> planeTweens = new(8);

    /// <summary>Is compared with the squared distance; the game data is tuned for that.</summary>
    private float leaderDistance = kDefaultLeaderDistance;

    public void Initialize() =>
        leaderDistance = CurrentBattle.Gamedata.Constants.GetFloatConstant("visible_collision_dist", kDefaultLeaderDistance);

    public void Setup(PlayfieldConfig? playfield)
    {
        // Clearing first keeps the two lists at positions 0 and 1, the values of WallGroup and
        // GateGroup. Walls must therefore be added before gates.
        Cleanup();
        if (playfield == null || CurrentBattle.Room is not { } room)
            return;
        collisionPlanes.Add([.. room.Playfield.FieldVerticies.Select((_, i) => playfield.VisibleCollisionPlanes.Contains(i) ? CreatePlane(WallGroup, i) : null)]);
        collisionPlanes.Add([.. room.RoomData.Gates.Select((_, i) => CreatePlane(GateGroup, i))]);
    }

    public void Cleanup()
    {
        // The battle manager hosts the fades, so destroying the planes would not by itself stop
        // them.
        foreach (var tween in planeTweens.Values)
            tween.Cancel();
        foreach (var plane in planeRenderers.Keys)
            plane.Destroy();
        collisionPlanes.Clear();
        planeRenderers.Clear();
        planeTweens.Clear();
    }

    public void OnCollisionHit(Vector3 actorPosition, int planeGroup, int index)
    {
        // A running fade blocks a new one. Since the fade-out takes the fade-in's place in
        // planeTweens, repeated bumps are ignored for the whole 1.3 seconds.
        if (GetPlaneForVertIndex(planeGroup, index) is { } plane && planeTweens.GetValueOrDefault(plane) is not { IsRunning: true }
            && ActorDistanceToPlane(actorPosition, planeGroup, index) < leaderDistance)
            TweenAlphaIn(plane);
    }

    public SceneObject? GetPlaneForVertIndex(int planeGroup, int index) => collisionPlanes.ElementAtOrDefault(planeGroup)?.ElementAtOrDefault(index);

    /// <summary>The squared distance to a wall or gate; 0 if there is none of that index.</summary>
    public float ActorDistanceToPlane(Vector3 position, int planeGroup, int index)
    {
        if (FindSegment(planeGroup, index) is not var (a, b))
            return 0;
        var along = b - a;
        // Clamping keeps the nearest point on the segment. With a at (0,0,0), b at (4,0,0) and the
        // position at (6,0,0), 24 / 16 = 1.5 becomes 1, so the distance is measured to b and the
        // result is 4. A segment of zero length would divide by zero, so it counts as point a.
        float part = along == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(position - a, along) / along.LengthSquared(), 0, 1);
        return Vector3.DistanceSquared(position, a + along * part);
    }

    /// <summary>A plane is inactive while it is fully transparent.</summary>
    public void SetCollisionPlaneAlpha(SceneObject? plane, float alpha)
    {
        if (plane.Live() is not { } live)
            return;
        planeRenderers.GetValueOrDefault(live)?.Overrides().Set(alphaName, alpha);
        live.Active = alpha >= MinVisibleAlpha;
    }

    /// <summary>
    /// Only a completed fade-in leads to the fade-out; any other ending leaves the plane as it is.
    /// </summary>
    public void TweenAlphaIn(SceneObject plane) => Fade(plane, 0, 1, FadeInSeconds)?.Then(ending =>
    {
        if (ending == Ending.Finished)
            TweenAlphaOut(plane);
    });

    public void TweenAlphaOut(SceneObject plane) => Fade(plane, 1, 0, FadeOutSeconds);

    private static (Vector3 A, Vector3 B)? FindSegment(int planeGroup, int index)
    {
        var room = CurrentBattle.Room;
        switch (planeGroup)
        {
            // Wall i runs from vertex i to the next one, and the last wraps round: with four
            // vertices, wall 3 joins vertices 3 and 0. The room's flat Y becomes world Z at height
            // 0. A bad index falls through to the silent default; only an unknown group is logged.
            case WallGroup when room?.Playfield.FieldVerticies is { } vertices && index >= 0 && index < vertices.Count:
                var (from, to) = (vertices[index], vertices[(index + 1) % vertices.Count]);
                return (new(from.X, 0, from.Y), new(to.X, 0, to.Y));
            case GateGroup when room?.RoomData.Gates.ElementAtOrDefault(index) is { } gate:
                return (new(gate.X1, 0, gate.Y1), new(gate.X2, 0, gate.Y2));
            case not (WallGroup or GateGroup):
                LogManager.Log($"Only plane groups 0 (level collision) and 1 (gates) are defined right now; plane group {planeGroup} was requested.");
                return null;
            default:
                return null;
        }
    }

    // The battle manager hosts the tween, because the plane itself is inactive at alpha 0.
    private Tween? Fade(SceneObject plane, float from, float to, float seconds) => CurrentBattle.Manager is { } host
        ? planeTweens[plane] = Tween.Number(host.Object, from, to, seconds, alpha => SetCollisionPlaneAlpha(plane, alpha))
        : null;

    private SceneObject? CreatePlane(int planeGroup, int index)
    {
        if (FindSegment(planeGroup, index) is not var (a, b) || CurrentBattle.Manager?.collisionPlane?.Copy() is not { } plane)
            return null;
        var transform = plane.Transform;
        transform.WorldPosition = (a + b) / 2;
        transform.LocalScale = transform.LocalScale with { X = Vector3.Distance(a, b) };

        // The template's x axis lies along the edge.
        transform.WorldRotation = (Angles.LookAlong(b - a) ?? Quaternion.Identity) * Angles.FromEuler(new(0, 90, 0));
        // Registration comes before the first alpha change, which looks the renderer up here.
        // Cleanup also destroys only planes that are keys of this dictionary.
        planeRenderers[plane] = plane.GetInChildren<Renderer>();
        SetCollisionPlaneAlpha(plane, 0);
        return plane;
    }
}
