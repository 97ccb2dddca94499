/*
 * Checks two components that are set up by data: one that enables another when a named event is
 * broadcast, and one that evaluates a tree of rules read from a template. The first is built in
 * code, the second from XML in a temporary content folder.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.RuleTrees;
using Engine;

namespace Brask.Tests.Common;

public sealed class GameEventComponentsTests : HostTest
{
    [Fact]
    public void An_event_switches_a_component_on()
    {
        // The object starts inactive so that the fields are filled in before the switcher wakes.
        // Activating it then disables the target, which waits for the event.
        var template = new SceneObject("chest") { Active = false };
        var switcher = template.Add<ActivateOnGameEvent>();
        switcher.gameEventName = "CHEST_READY";
        switcher.deactivateOnCreation = true;
        switcher.targetComponent = template.Add<RuleTreesBehaviour>();

        template.Active = true;
        Assert.False(switcher.targetComponent.Enabled);
        GameEventsManager.Instance.BroadcastMessage("CHEST_READY", 5);
        Assert.True(switcher.targetComponent.Enabled);

        template.DestroyNow();
        // A broadcast after the object is destroyed must pass without trouble.
        GameEventsManager.Instance.BroadcastMessage("CHEST_READY");
    }

    [Fact]
    public void A_template_sets_up_a_condition()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        // The node is itself a condition without rules, and the second With adds another to the
        // same object. Group 1 is the root and joins rules 2 and 3: wave must be at least 3 and
        // room must be "hall".
        File.WriteAllText(Path.Combine(folder, "trigger.xml"), """
            <Node class="RuleTreesBehaviour">
              <With class="GameEventsBroadcaster" _EventId="FTE_EVENT"/>
              <With class="RuleTreesBehaviour">
                <ruleTree serializedRootId="1">
                  <serializedRules>
                    <Rule id="2" key="wave" intValue="3" logicOp="MoreEqual"/>
                    <Rule id="3" key="room" valueType="String" stringValue="hall" logicOp="Equal"/>
                  </serializedRules>
                  <serializedCompositeRules>
                    <Group id="1" childrenIds="2 3"/>
                  </serializedCompositeRules>
                </ruleTree>
              </With>
            </Node>
            """);
        // The class names in the XML can be resolved only once their assembly is known, so this
        // precedes the loading.
        GameClasses.Add(typeof(RuleTreesBehaviour).Assembly);
        Assets.Install(folder);

        var trigger = Assets.Load<SceneObject>("trigger")!.Copy();
        Directory.Delete(folder, recursive: true);

        var conditions = new List<RuleTreesBehaviour>();
        trigger.GetAll(conditions);
        var values = new RuleParamValues();
        values.AddValueInt("wave", 3);
        values.AddValueString("room", "cellar");
        // The condition without rules holds. In the other, wave 3 meets "at least 3" but the
        // cellar is not the hall, so the group fails.
        Assert.Equal([true, false], conditions.Select(condition => condition.Eval(values)));
        // Adding the same key again replaces its value, which makes both rules true.
        values.AddValueString("room", "hall");
        Assert.True(conditions[1].Eval(values));
    }
}
