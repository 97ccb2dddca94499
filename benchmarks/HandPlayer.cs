/*
 * Plays a battle through key events, one call of Play for each frame. Play queues what it sees
 * now, acts on the newest view that is at least ReactionTime old, and then dodges, fights or
 * walks. Key changes pass through Hold, which remembers the keys that are down, so a key is only
 * reported when it changes. The caller has to call ReleaseKeys at the end, or the last keys stay
 * down.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Fights with the keyboard as a person does, who sees everything a quarter of a second late.</summary>
internal sealed class HandPlayer(CombatGameManager battle)
{
    private const double ReactionTime = 0.25;
    private const double DodgeTime = 0.4;
    private const double SkillPause = 2;

    /// <summary>After so long without a foe, the game may lead for as long.</summary>
    private const double LostTime = 4;

    // In metres.
    private const float SightDistance = 12;
    private const float DangerDistance = 5;

    private static readonly Key[] walkKeys = [Key.W, Key.A, Key.S, Key.D];
    private static readonly Key[] skillKeys = [Key.Q, Key.E, Key.R];

    /// <summary>
    /// Oldest first. It holds what was seen but is still too fresh to act on.
    /// </summary>
    private readonly Queue<(double Time, View View)> views = new();
    private readonly HashSet<Key> heldKeys = [];
    /// <summary>
    /// Empty at the start, so no foe is known for the first quarter of a second.
    /// </summary>
    private View view = new([], false);
    private bool isFighting;
    private bool hasSeenDanger;
    private int dangers;
    private double dodgeEnd;
    private double nextSkill;
    private double lastFoeTime;

    private CombatActor Leader => battle.ActorManager.LeaderActor!;

    public void Play(double now)
    {
        if (battle.ActorManager.LeaderActor?.MercReg is not { Active: true } registers)
        {
            ReleaseKeys();
            return;
        }
        views.Enqueue((now, Look()));
        // Takes out everything that is old enough and keeps the last of it. At 1.0 s, the views up
        // to 0.75 s go and the newest of these counts.
        while (views.Count > 0 && views.Peek().Time <= now - ReactionTime)
            view = views.Dequeue().View;
        if (NoticesDanger())
            Dodge(now);
        // While a dodge lasts, the keys that Dodge set stay as they are. Views are still read
        // above, so a new danger can extend it.
        if (now < dodgeEnd)
            return;

        var place = Leader.Transform.WorldPosition;
        // Without foes the distance is the largest float, which means no fight and a walk to the
        // next waypoint.
        float distance = view.Foes.Select(foe => Vector3.Distance(foe, place)).DefaultIfEmpty(float.MaxValue).Min();
        // GetFightDistance still reads the isFighting of the frame before. A leader who isn't
        // ranged thus begins below 1.9 m and stops only at 3.5 m.
        isFighting = distance < GetFightDistance(registers.RangeType);
        Hold(Key.Space, isFighting);
        if (isFighting)
        {
            Walk(Vector3.Zero);
            UseSkill(now, registers);
        }
        else
        {
            Walk((distance < SightDistance ? view.NearestTo(place) : EngineSimMathUtils.ToVector3SimToWorld(registers.WaypointNextPos)) - place);
        }
        if (distance < SightDistance)
            lastFoeTime = now;
        // Counts in rounds of 8 s since a foe was last in sight: 5 s leaves 5, more than 4, so the
        // game leads; 9 s leaves 1, so the player walks again.
        LetTheGameLead((now - lastFoeTime) % (2 * LostTime) > LostTime);
    }

    public void ReleaseKeys()
    {
        // Hold removes keys from the set during the loop, so the loop runs over a copy.
        foreach (var key in heldKeys.ToList())
            Hold(key, false);
    }

    private View Look()
    {
        // Dead and inactive actors are left out, and so are those with a SimAgentTouch. The
        // positions are copied as values, so a queued view keeps the places of its own moment.
        var foes = battle.ActorManager.GetAllActorsByTeam(1).FindAll(actor => actor is { Agent: not SimAgentTouch, MercReg: { Active: true, Health: > 0 } });
        return new(
            foes.ConvertAll(foe => foe.Transform.WorldPosition),
            foes.Exists(foe => foe.TelegraphingSkill && Vector3.Distance(foe.Transform.WorldPosition, Leader.Transform.WorldPosition) < DangerDistance));
    }

    // Who has begun to fight goes on, also when the foe takes a step back.
    private float GetFightDistance(SimMercAgentRegisters.RangeTypes range) => (range, isFighting) switch
    {
        (SimMercAgentRegisters.RangeTypes.RANGED, false) => 5,
        (SimMercAgentRegisters.RangeTypes.RANGED, true) => 6.5f,
        (_, false) => 1.9f,
        (_, true) => 3.5f,
    };

    // Every other one.
    private bool NoticesDanger()
    {
        // A danger that lasts many frames counts once, when it begins. The count only rises for a
        // new one, so the second, fourth and sixth are noticed.
        bool isNew = view.IsDangerous && !hasSeenDanger;
        hasSeenDanger = view.IsDangerous;
        return isNew && ++dangers % 2 == 0;
    }

    private void Dodge(double now)
    {
        dodgeEnd = now + DodgeTime;
        Hold(Key.Space, false);
        // The direction keys go down before the tap on shift, and lead straight away from the
        // nearest foe.
        Walk(Leader.Transform.WorldPosition - view.NearestTo(Leader.Transform.WorldPosition));
        InputFeed.TapKey(Key.LeftShift);
    }

    private void UseSkill(double now, SimMercAgentRegisters registers)
    {
        if (now < nextSkill || registers.UsingSpecialSkill)
            return;
        // The first usable skill wins, in the order Q, E, R. A key's place in skillKeys is also
        // its slot in the loadout.
        int ready = Array.FindIndex(skillKeys, key =>
            registers.SkillLoadout.GetSkillData(Array.IndexOf(skillKeys, key)) is { HasCooldown: false } skill && skill.Data.ManaCost <= registers.Mana);
        if (ready < 0)
            return;
        InputFeed.TapKey(skillKeys[ready]);
        nextSkill = now + SkillPause;
    }

    /// <summary>Holds the keys that come nearest to the direction on the screen.</summary>
    private void Walk(Vector3 direction)
    {
        Key[] keys = [];
        // A zero direction can't be normalized. It leaves the list empty, and the loop below then
        // releases all four keys.
        if (direction != Vector3.Zero && SarvikCameraManager.RenderCam is { } camera)
        {
            var way = Vector3.Normalize(direction);
            float right = Vector3.Dot(way, Flatten(camera.Transform.Right)), up = Vector3.Dot(way, Flatten(camera.Transform.Forward));
            // The sine of 22.5 degrees, about 0.38, splits the circle into eight equal parts. A
            // way 30 degrees to the right of ahead gives 0.87 up and 0.5 right, so W and D; at 10
            // degrees, right is 0.17 and W stays alone.
            float half = MathF.Sin(MathF.PI / 8);
            keys = [.. new Key?[] { up > half ? Key.W : up < -half ? Key.S : null, right > half ? Key.D : right < -half ? Key.A : null }.OfType<Key>()];
        }
        foreach (var key in walkKeys)
            Hold(key, keys.Contains(key));
    }

    /// <summary>
    /// Without this, a camera that looks down would have a shorter forward share on the ground, and
    /// W and S would be chosen too seldom.
    /// </summary>
    private static Vector3 Flatten(Vector3 direction) => Vector3.Normalize(direction with { Y = 0 });

    private void LetTheGameLead(bool leads)
    {
        if (leads != battle.IsAutoMove)
            battle.ToggleAutoMove(leads);
    }

    private void Hold(Key key, bool down)
    {
        if (down && heldKeys.Add(key))
            InputFeed.KeyDown(key);
        else if (!down && heldKeys.Remove(key))
            InputFeed.KeyUp(key);
    }

    private sealed record View(List<Vector3> Foes, bool IsDangerous)
    {
        /// <summary>
        /// With no foes it gives back the place itself, so that the difference to it is zero.
        /// </summary>
        public Vector3 NearestTo(Vector3 place) => Foes.Count == 0 ? place : Foes.MinBy(foe => Vector3.Distance(foe, place));
    }
}
