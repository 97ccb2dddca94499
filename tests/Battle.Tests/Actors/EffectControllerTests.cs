/*
 * Checks the life of visual effects that a CombatEC starts: from a posted status event, or by
 * direct Run and Stop calls. The constructor ties the burn effect to the ember_slash_burn property
 * on the leader's skill, so that the apply, expire and clean-up events reach it through the
 * battle's event receiver. Results are read from the pool's active count or the manager's active
 * effects, mostly after enough frames for a stopped effect to return.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class EffectControllerTests : ActorTest
{
    private const string Burn = "ec_burn";
    private const string Pulse = "ec_touched";

    public EffectControllerTests()
    {
        EnterAndHold();
        var burn = CombatEC.Parse("@ember_slash_burn=" + Burn);
        burn.Init(Leader, null, Battle.EventReceiver, allowMultipleECs: true);
        Leader.SkillController!.Object.GetInChildren<CombatSkill>()!.ECSet.Add(burn);
    }

    private static int Playing(string id) => FXPoolManager.Instance!.GetActiveCount(id);

    /// <summary>
    /// The second application must neither add a second burn nor end the first, so the count is 1
    /// after each round.
    /// </summary>
    [Fact]
    public void A_status_that_is_applied_again_burns_on_until_it_expires()
    {
        var status = new SimEvent.PropertyEffectInfo { propertyId = "ember_slash_burn", targetAgentId = Enemy.Agent!.AgentID };
        for (int applied = 0; applied < 2; applied++)
        {
            Post(Leader, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, status);
            Frame(150);
            Assert.Equal(1, Playing(Burn));
        }

        Post(Leader, SimEventTypes.SOURCE_PROPERTY_EFFECT_EXPIRE, status);
        Frame(150);
        Assert.Equal(0, Playing(Burn));
    }

    /// <summary>
    /// The status names no target, only the simulation point (300, -200). The effect hangs on a
    /// scene object named after the property at (3, 0, -2), which must vanish with it.
    /// </summary>
    [Fact]
    public void An_effect_on_empty_ground_takes_its_proxy_with_it_when_it_is_cleaned_up()
    {
        var status = new SimEvent.PropertyEffectInfo { propertyId = "ember_slash_burn", position = new(300, -200) };
        Post(Leader, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, status);
        Assert.Equal(new(3, 0, -2), Scenes.Find("ember_slash_burn")!.Transform.WorldPosition);

        Post(Leader, SimEventTypes.SKILL_CLEAN_UP);
        Frame(150);
        Assert.Null(Scenes.Find("ember_slash_burn"));
        Assert.Equal(0, Playing(Burn));
    }

    [Fact]
    public void An_effect_shown_by_a_fallen_unit_still_plays_to_its_end()
    {
        var controller = new CombatEC { ECName = Pulse, PlayECOnPropertyEffect = true, TargetProperty = "heal" };
        controller.Init(Enemy, null, Battle.EventReceiver, allowMultipleECs: true);
        // The unit that owns the controller is inactive before the event comes, while the effect's
        // target, the leader, is still alive.
        Enemy.MercReg!.SetActive(false);

        Post(Leader, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, new SimEvent.PropertyEffectInfo { propertyId = "heal", targetAgentId = Leader.Agent!.AgentID });
        // The key joins the effect's name and the id of the object it plays on, here the leader
        // and not the controller's owner.
        string key = $"{Pulse}_{Leader.Object.Id}";
        Assert.Contains(key, FXManager.Instance.activeFX.Keys);
        Frame(300);
        Assert.DoesNotContain(key, FXManager.Instance.activeFX.Keys);
    }

    /// <summary>
    /// Three runs give three effects if multiples are allowed, else one. With StopFirstEC a stop
    /// ends one of the three and leaves 2.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, 2)]
    public void Stopped_effects_return_to_the_pool(bool allowMultiple, bool stopFirstOnly, int left)
    {
        var controller = new CombatEC { ECName = Burn, Persistent = true, StopFirstEC = stopFirstOnly };
        controller.Init(Leader, null, null, allowMultiple);
        for (int i = 0; i < 3; i++)
            controller.Run(Leader, null, null);
        Assert.Equal(allowMultiple ? 3 : 1, Playing(Burn));

        controller.Stop();
        Frame(150);
        Assert.Equal(left, Playing(Burn));
    }

    /// <summary>
    /// An effect with useStandardUpdate set gets its time from the manager; a step from the
    /// controller as well would run it at double speed.
    /// </summary>
    [Fact]
    public void An_effect_that_the_manager_steps_is_not_stepped_by_its_controller_too()
    {
        var controller = new CombatEC { ECName = Pulse };
        controller.Init(Leader, null, null, allowMultipleECs: true);
        var fx = controller.Run(Leader, null, null)!;
        fx.useStandardUpdate = true;

        controller.UpdateTick(0.1f, standardUpdate: true, alwaysUpdate: true);
        Assert.Equal(0, fx.CurrentTime);
    }
}
