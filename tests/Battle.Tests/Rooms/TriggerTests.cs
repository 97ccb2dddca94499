/*
 * Moves heroes in and out of a trigger volume and checks what it sets off: a lamp that is switched
 * on and off, or a camera that takes over the view. The constructor holds a battle and builds
 * volume and lamp inactive; each test adds the components it needs and then activates the volume.
 * Walk places a hero and lets frames pass until the trigger has noticed.
 */
using Brask.Gameplay.Cameras;
using Brask.Gameplay.Combat;
using Brask.Gameplay.Combat.TriggerSystem;
using Brask.Pellam;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.RuleTrees;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class TriggerTests : ActorTest
{
    private readonly SceneObject volume, lamp;

    public TriggerTests()
    {
        EnterAndHold();
        lamp = new("lamp") { Active = false };
        volume = new("volume") { Active = false };
        volume.Transform.WorldPosition = new(50, 1, 0);
        volume.Add<Trigger>().Size = new(4);
    }

    private CombatActor Ally => Actors.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM).Find(hero => hero != Leader)!;

    [Fact]
    public void A_volume_for_the_leader_ignores_allies_and_follows_the_leader_in_and_out()
    {
        AddSwitch("AIType == 1");
        Walk(Ally, inside: true);
        Assert.False(lamp.Active);
        Walk(Leader, inside: true);
        Assert.True(lamp.Active);
        Walk(Leader, inside: false);
        Assert.False(lamp.Active);
    }

    [Fact]
    public void A_change_of_leader_alone_enters_and_leaves()
    {
        AddSwitch();
        Walk(Ally, inside: true);
        // Put out by hand, so that whatever the ally's entry did cannot pass for an effect of the
        // promotion.
        lamp.Active = false;
        var (outside, inside) = (Leader.Agent, Ally.Agent);
        // The former leader comes first, the new one second. Nobody moves.
        Post(SimEventTypes.PROMOTE_LEADER, outside, inside);
        Assert.True(lamp.Active);
        Post(SimEventTypes.PROMOTE_LEADER, inside, outside);
        Assert.False(lamp.Active);
    }

    [Theory]
    [InlineData("ExecutionCount < 1", false)]
    [InlineData(null, true)]
    public void A_volume_can_fire_only_once(string? rule, bool disablesItself)
    {
        // In both cases the first entry lights the lamp and uses up the trigger, so leaving no
        // longer puts it out.
        AddSwitch(rule).disableOnSuccessfulTrigger = disablesItself;
        Walk(Leader, inside: true);
        Walk(Leader, inside: false);
        Assert.True(lamp.Active);
    }

    [Fact]
    public void A_camera_area_takes_the_view_while_the_leader_is_inside()
    {
        var camera = new SceneObject("camera", volume).Add<VirtualCamera>();
        camera.Priority = 20;
        volume.Add<VirtualCameraArea>().copyActiveCameraLookAndFollow = true;
        volume.Active = true;
        var cameras = SarvikCameraManager.Instance!;

        Walk(Ally, inside: true);
        Assert.True(cameras.IsGameCameraLive);
        Walk(Leader, inside: true);
        // The area's camera follows the target of the game camera, which is what copying look and
        // follow means.
        Assert.Equal((camera, cameras.GameCamera!.Follow), (cameras.CinemaBrain!.Live, camera.Follow));
        Walk(Leader, inside: false);
        Assert.True(cameras.IsGameCameraLive);
    }

    private CombatColliderTrigger AddSwitch(string? rule = null)
    {
        volume.Add<ActivationExecutorBehaviour>().data = new() { target = lamp, modification = ActivationModification.Instance };
        volume.Add<TriggerRulesExecutor>();
        if (rule != null)
            volume.Add<RuleTreesBehaviour>().ruleTree = RuleTree.Parse(rule);
        var trigger = volume.Add<CombatColliderTrigger>();
        // Activated last, when the rule and the executor are already there for the trigger.
        volume.Active = true;
        return trigger;
    }

    private void Walk(CombatActor hero, bool inside)
    {
        // The volume lies at x 50 with a size of 4, so x 40 is well outside.
        hero.Transform.WorldPosition = new(inside ? 50 : 40, 0, 0);
        Frame(30);
    }
}
