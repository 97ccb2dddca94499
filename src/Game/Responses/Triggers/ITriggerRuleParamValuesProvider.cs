using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.TriggerSystem;

/// <summary>Supplies the values against which a trigger's rule tree is evaluated.</summary>
public interface ITriggerRuleParamValuesProvider
{
    RuleParamValues BuildRuleParams(TriggerParams triggerParams);
}
