/*
 * Keeps one follow target on the focus actor and hands it to the target group as its single entry,
 * whose radius sets the room around it. Late in each frame the target moves, missing members are
 * dropped, and then the radius is updated from the distance to the nearest enemy and from whether
 * the focus actor is moving. Init must come first, since frames are ignored until it has run.
 * Cinematics pause the radius logic, and a boss can replace the camera's pitch and the combat
 * radius until it is removed.
 */
using System.Numerics;
using Brask.Events;
using Brask.Sarvik.Cameras;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Moves the one point that the game camera frames, and decides how much room it gets. The members of the fight are not
/// framed themselves; they only tell how close the nearest enemy is.
/// </summary>
public sealed partial class SarvikCameraTargetGroup : Component
{
    private const string IdleRigTemplate = SarvikCameraManager.CameraResourceDir + "IdleRig";
    private const float HoldAfterCinematicSeconds = 1;

    private readonly List<CombatActor> members = [];
    private SarvikCameraTargetGroupData data = null!;
    private GroupTarget groupEntry = null!;
    private Transform followTarget = null!;
    private SceneObject? idleCamera;
    /// <summary>
    /// A leader chosen while an ally has the focus; FocusForAWhile hands over to it at the end.
    /// Null means that the earlier focus returns.
    /// </summary>
    private CombatActor? newFocusActorBuffer;
    /// <summary>
    /// The boss whose pitch is in force. While this is set, origCameraAngle holds the pitch to go
    /// back to.
    /// </summary>
    private CombatActor? cameraAngleChangeCharacter;
    private CombatActor? bossRadiusChangeCharacter;
    private float origCameraAngle;
    /// <summary>
    /// Seconds for which UpdateRadius still does nothing. It counts down only once isPlayingNIS is
    /// false.
    /// </summary>
    private float nisLeaveTime;
    private bool isInit, isFocusingAlly, isBossPresent, isPlayingNIS;

    public CombatActor? FocusActor { get => field.Live(); private set; }

    public IReadOnlyList<CombatActor> Members => members;

    public void Init(TargetGroup targetGroup, SarvikCameraTargetGroupData data)
    {
        this.data = data;
        followTarget = new SceneObject("TargetGroup_Target", Object).Transform;
        idleCamera = Assets.Installed.Load<SceneObject>(IdleRigTemplate)?.Copy(followTarget.Object);
        idleCamera?.Active = false;
        // Must run after data is set and before groupEntry is built, which reads currentRadius.
        InitRadius();
        this.Listen(ON_COMBAT_NIS_STARTED, () => isPlayingNIS = true);
        this.Listen(ON_COMBAT_NIS_ENDED, OnCinematicEnded);
        this.Listen(ON_COMBAT_INTRO_FINISH, OnCinematicEnded);
        groupEntry = new() { Target = followTarget, Radius = currentRadius * data.radiusFactor };
        targetGroup.Targets = [groupEntry];
        isInit = true;
    }

    public void AddToTargetGroup(CombatActor actor)
    {
        if (actor.MercReg is not { } unit)
            return;
        if (actor.Get<BossCharacterCameraTarget>() is { } boss)
            ApplyBossOverrides(actor, boss);
        if (unit.AIType == AITypes.LEADER)
            SetFocusAgent(actor);
        // Adding an ordinary member must not clear the flag; Remove works it out anew.
        isBossPresent |= unit.AIType == AITypes.BOSS;
        if (!members.Contains(actor))
            members.Add(actor);
    }

    /// <summary>The last of the player's team stays as the only member, so that the camera rests on it.</summary>
    public void RemoveFromTargetGroup(CombatActor actor, int agentsCountInTeam)
    {
        if (actor.MercReg is not { } unit)
            return;
        // FindAll returns a new list, so Remove can shorten members while the copy is being
        // walked.
        if (agentsCountInTeam != 0 || unit.Team != 0)
            Remove(actor);
        else
            members.FindAll(member => member != actor).ForEach(Remove);
    }

    public void FocusAlly(CombatActor ally)
    {
        // A second request during a running focus is dropped, so it neither extends nor replaces
        // the first.
        if (!isFocusingAlly && ally != FocusActor)
            Run(FocusForAWhile(ally));
    }

    public void UnfocusAlly(CombatActor leader)
    {
        // FocusForAWhile keeps running, so until its wait ends a new leader still goes to the
        // buffer.
        if (isFocusingAlly)
            SetFocusAgent(leader);
    }

    public void SetLeader(CombatActor? newLeader)
    {
        if (isFocusingAlly)
            newFocusActorBuffer = newLeader;
        else
            SetFocusAgent(newLeader);
    }

    public void SetFocusAgent(CombatActor? actor)
    {
        FocusActor = actor;
        SnapFollowTargetToFocusActor();
    }

    public void SnapFollowTargetToFocusActor()
    {
        if (FocusActor is { } focus)
            followTarget.WorldPosition = focus.Transform.WorldPosition;
    }

    public void OnBossIntro(bool isEnd)
    {
        isPlayingNIS = !isEnd;
        if (!isEnd)
            ResetTimer();
    }

    // After the actors have moved, so that the camera is never a frame behind.
    protected override void OnLateFrame()
    {
        if (!isInit)
            return;
        Follow();
        // Must come before UpdateRadius, or a character that is gone could still count as the
        // nearest enemy.
        DropMissingMembers();
        UpdateRadius();
        // The timer isn't reset when a mode takes over. If combat waits 3 seconds before it ends
        // and the default mode's wait is 5, the idle rig appears about 2 seconds after the default
        // framing begins.
        idleCamera?.Active = currentRadiusData == data.DefaultRadius && inChangeModeTime > data.DefaultRadius.afterWaitTime;
    }

    private void OnCinematicEnded()
    {
        // A cinematic or a change of room may have put the party in another place.
        SnapFollowTargetToFocusActor();
        isPlayingNIS = false;
        nisLeaveTime = HoldAfterCinematicSeconds;
        ResetTimer();
    }

    private void Follow()
    {
        // A cinematic gets no smoothing. Otherwise the step is capped: a followSpeed of 20 and a
        // frame of 0.02 seconds allow 0.4 units.
        if (isPlayingNIS)
            SnapFollowTargetToFocusActor();
        else if (FocusActor is { } focus)
            followTarget.WorldPosition = Ease.MoveTowards(followTarget.WorldPosition, focus.Transform.WorldPosition, data.followSpeed * Clock.Delta);
    }

    // A character that went back to its pool is inactive rather than destroyed.
    private void DropMissingMembers()
    {
        // Runs backwards because Remove shortens the list, and uses Remove so that a boss's
        // overrides are undone too.
        for (int i = members.Count - 1; i >= 0; i--)
            if (members[i].Live() is not { Object.Active: true })
                Remove(members[i]);
    }

    private float GetClosestEnemyDistance()
    {
        // Without a focus actor or an enemy this value is returned, which keeps the combat framing
        // from being wanted.
        float closest = float.MaxValue;
        if (FocusActor is not { } focus)
            return closest;
        foreach (var member in members)
            if (member != focus && member.MercReg?.AIType != AITypes.ALLY)
                closest = MathF.Min(closest, Vector3.Distance(focus.Transform.WorldPosition, member.Transform.WorldPosition));
        return closest;
    }

    private void ApplyBossOverrides(CombatActor actor, BossCharacterCameraTarget boss)
    {
        // Only the first boss sets the pitch. A second would otherwise store the first one's pitch
        // as the original.
        if (boss.useGameCameraAngle && cameraAngleChangeCharacter == null && SarvikCameraManager.Instance is { } cameras)
        {
            cameraAngleChangeCharacter = actor;
            origCameraAngle = cameras.SetCameraAngle(boss.gameCameraAngle);
        }
        if (boss.useGameRadius)
        {
            bossRadiusChangeCharacter = actor;
            currentCombatRadius = boss.gameRadius;
            // Outside combat this aims at the current mode's own radius again, and the boss's
            // radius waits for the combat mode.
            AimAtModeRadius();
        }
    }

    private void Remove(CombatActor actor)
    {
        members.Remove(actor);
        // Another boss may still be in the fight, so the flag can't simply be cleared.
        isBossPresent = members.Exists(static member => member.MercReg?.AIType == AITypes.BOSS);
        if (actor == cameraAngleChangeCharacter)
        {
            cameraAngleChangeCharacter = null;
            SarvikCameraManager.Instance?.SetCameraAngle(origCameraAngle);
        }
        if (actor == bossRadiusChangeCharacter)
        {
            bossRadiusChangeCharacter = null;
            currentCombatRadius = data.CombatRadius.radius;
        }
    }

    private IEnumerator<Wait> FocusForAWhile(CombatActor ally)
    {
        // Read before SetFocusAgent overwrites it.
        var previous = FocusActor;
        isFocusingAlly = true;
        SetFocusAgent(ally);
        yield return Wait.Seconds(data.allySkillFocusTime);
        // With leader A and ally B, the focus returns to A, or goes to C if C became leader
        // meanwhile. If that actor is gone, it stays on B.
        if ((newFocusActorBuffer ?? previous).Live() is { } next)
            SetFocusAgent(next);
        (newFocusActorBuffer, isFocusingAlly) = (null, false);
    }
}
