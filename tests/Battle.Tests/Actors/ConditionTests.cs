/*
 * Posts condition events to the held battle and checks what the player sees of them: the pose, the
 * body's visibility and the escort warning. The simulation is held, so the conditions change only
 * through the posted events.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Tests.Battle;

public sealed class ConditionTests : ActorTest
{
    public ConditionTests() => EnterAndHold();

    [Theory]
    [InlineData(SimEventTypes.STUN_START, "an_chr_stun", SimEventTypes.STUN_END)]
    [InlineData(SimEventTypes.KNOCKDOWN_START, "an_chr_knocked", SimEventTypes.KNOCKDOWN_END)]
    public void A_units_pose_ends_with_its_condition(SimEventTypes start, string pose, SimEventTypes end)
    {
        Post(Leader, start);
        Play(() => Leader.AnimControl!.IsPlaying(pose), maxSeconds: 2);
        Post(Leader, end);
        Play(() => !Leader.AnimControl!.IsPlaying(pose), maxSeconds: 2);
    }

    [Fact]
    public void A_unit_is_out_of_sight_while_it_teleports()
    {
        var body = Leader.Get<Model>()!;
        Post(Leader, SimEventTypes.AGENT_TELEPORT_ENTER);
        Assert.False(body.Enabled);
        Post(Leader, SimEventTypes.AGENT_TELEPORT_EXIT);
        Assert.True(body.Enabled);
    }

    /// <summary>
    /// The fall from 60 to 45 crosses the half and warns; the one from 45 to 30 starts below it and
    /// stays silent.
    /// </summary>
    [Fact]
    public void The_player_is_warned_only_by_the_hit_that_takes_an_escort_below_a_threshold()
    {
        var callout = CombatHudManager.Instance!.HudController!.MissionInfoCalloutText!;
        Enemy.MercReg!.AIType = AITypes.ESCORT;
        string HealthFalls(int from, int to)
        {
            // Cleared before each hit, or a silent hit would return the text of the one before.
            callout.Text = "";
            // The amount is negative for a loss: 90 to 60 gives -30.
            Enemy.ProcessHitEvent(new() { amount = to - from, newHealth = to, maxHealth = 100 }, null);
            return callout.Text;
        }

        Assert.Equal(
            ["", "Half of your charge is still in one piece", "", "Your charge is losing important parts"],
            [HealthFalls(from: 90, to: 60), HealthFalls(from: 60, to: 45), HealthFalls(from: 45, to: 30), HealthFalls(from: 30, to: 5)]);
    }
}
