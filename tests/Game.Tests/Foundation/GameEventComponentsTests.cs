/*
 * Runs scene components on a headless engine host to check that a broadcast game event enables its
 * target and that a copied rule tree still evaluates. The host is created before each test and
 * disposed after it.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.RuleTrees;
using Engine;

namespace Brask.Tests.Foundation;

public sealed class GameEventComponentsTests : IDisposable
{
    private readonly EngineHost host = EngineHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_event_switches_a_component_on()
    {
        var template = new SceneObject("chest") { Active = false };
        var switcher = template.Add<ActivateOnGameEvent>();
        switcher.gameEventName = "CHEST_READY";
        switcher.deactivateOnCreation = true;
        switcher.targetComponent = template.Add<RuleTreesBehaviour>();

        // The object starts inactive so that the switcher's fields are set before it wakes;
        // deactivateOnCreation then disables the target.
        template.Active = true;
        Assert.False(switcher.targetComponent.Enabled);
        GameEventsManager.Instance.BroadcastMessage("CHEST_READY", 5);
        Assert.True(switcher.targetComponent.Enabled);

        // The last broadcast comes after the switcher is destroyed and must not throw.
        template.DestroyNow();
        GameEventsManager.Instance.BroadcastMessage("CHEST_READY");
    }

    [Fact]
    public void Copies_keep_the_condition_of_their_template()
    {
        var template = new SceneObject("trigger");
        template.Add<RuleTreesBehaviour>().ruleTree = new RuleTree
        {
            serializedRules = [new() { id = 1, key = "wave", intValue = 3, logicOp = Rule.LogicOp.Equal }],
            serializedRootId = 1,
        };

        var copy = template.Copy().Get<RuleTreesBehaviour>()!;
        var values = new RuleParamValues();
        // Without a value for wave the rule is false; with 3, equal to its intValue, it is true.
        Assert.False(copy.Eval(values));
        values.AddValueInt("wave", 3);
        Assert.True(copy.Eval(values));
    }
}
