using Brask.Pellam.RuleTrees;
using Engine;

namespace Brask.Gameplay.Combat.TriggerSystem;

/// <summary>Lists the rule parameters of a trigger volume, for editors and validators.</summary>
public sealed class TriggerRulesParamProvider : Component, IRuleAvailableParamsProvider
{
    private static readonly RuleAvailableParams ruleParams = RuleTreesParamBuilder.BuildFromAttributes(typeof(CombatTriggerRuleParams));

    public List<string> GetAvailableParams() => ruleParams.GetAvailableParams();

    public RuleAvailableParamValues? GetAvailableParamValues(string name) => ruleParams.GetAvailableParamValues(name);
}
