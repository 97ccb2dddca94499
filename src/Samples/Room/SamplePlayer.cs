/*
 * Turns each frame's input into the leader's Goal or Foe. Walking keys come first, then the keys
 * that pick a foe, then a click, and the first of them that is used settles the frame. Walk clears
 * the foe, so an order to go also ends a fight. The two marks are then matched to what the leader
 * has. While the component is disabled, as SampleGate does during its sequence, the orders given
 * last stay as they are.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Controls the first hero by mouse and keyboard while enabled.</summary>
public sealed class SamplePlayer : Component
{
    private const float STEP = 0.5f;
    private const float YARD_RADIUS = 11;

    private readonly List<RayHit> hits = [];

    [Stored] private SampleRoom _Room = null!;
    [Stored] private Camera _Camera = null!;

    /// <summary>Marks where the hero goes.</summary>
    [Stored] private Particles _Waypoint = null!;

    /// <summary>Marks whom he fights.</summary>
    [Stored] private Particles _Aim = null!;

    protected override void OnFrame()
    {
        if (Input.Back)
            App.Quit();
        var leader = _Room.Leader;
        var step = ReadKeys();
        // Held keys set the goal anew each frame, half a unit ahead, so after release he has at
        // most that far to go.
        if (step != Vector3.Zero)
            Walk(leader.Place + step * STEP);
        else if (Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter))
            leader.Foe = _Room.FindFoe(leader.Place);
        else if (Input.IsPressed(PointerButton.Left))
            Click(_Camera.RayThrough(Input.PointerPosition));
        // Who stands near a foe fights without being told.
        else if (!leader.IsWalking)
            leader.Foe ??= _Room.FindFoe(leader.Place, SampleRoom.SIGHT);
        ShowMarks(leader);
    }

    protected override void OnDisable()
    {
        // No frame runs while this is disabled, so ShowMarks could not put out marks left playing.
        _Waypoint.Stop();
        _Aim.Stop();
    }

    /// <summary>Up is away from the camera.</summary>
    private Vector3 ReadKeys()
    {
        float right = Held(Key.Right, Key.D) - Held(Key.Left, Key.A);
        float ahead = Held(Key.Up, Key.W) - Held(Key.Down, Key.S);
        var way = (_Camera.Transform.Right * right + _Camera.Transform.Forward * ahead) with { Y = 0 };
        // Normalizing a zero vector would give NaN; otherwise two keys at once reach no further
        // than one.
        return way == Vector3.Zero ? way : Vector3.Normalize(way);
    }

    private static int Held(Key key, Key other) => Input.IsHeld(key) || Input.IsHeld(other) ? 1 : 0;

    private void Click(Ray ray)
    {
        Physics.Ray(ray, hits);
        foreach (var hit in hits)
        {
            // Fallen or dead fighters and other colliders are passed over, so a click through them
            // can still reach a foe or the ground.
            if (hit.Collider.Get<SampleFighter>() is not { Health: > 0, IsDown: false } foe)
                continue;
            _Room.Leader.Foe = foe;
            return;
        }
        // The ground is the plane Y = 0. From a height of 10 with a direction Y of -0.5 the ray
        // meets it at 20; a level or rising ray never does.
        if (ray.Direction.Y < 0)
            Walk(ray.At(-ray.Origin.Y / ray.Direction.Y));
    }

    private void Walk(Vector3 place)
    {
        place.Y = 0;
        // Draws a goal outside the yard back to its edge: (22, 0, 0) is multiplied by 11 / 22 and
        // becomes (11, 0, 0).
        if (place.Length() > YARD_RADIUS)
            place *= YARD_RADIUS / place.Length();
        (_Room.Leader.Foe, _Room.Leader.Goal) = (null, place);
    }

    private void ShowMarks(SampleFighter leader)
    {
        // The keys set goals only STEP away, below this limit of 0.75, so walking by keys lights
        // no waypoint.
        Mark(_Waypoint, leader.Goal, leader.Foe is null && Vector3.Distance(leader.Goal, leader.Place) > STEP * 1.5f);
        Mark(_Aim, leader.Foe?.Place ?? default, leader.Foe is not null);
    }

    private static void Mark(Particles mark, Vector3 place, bool isOn)
    {
        if (isOn)
            mark.Transform.WorldPosition = place;
        if (isOn && !mark.IsPlaying)
            mark.Play();
        else if (!isOn && mark.IsPlaying)
            mark.Stop();
    }
}
