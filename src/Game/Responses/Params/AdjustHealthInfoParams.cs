/*
 * Declares the rule parameter of a health change, which SimEventInputter fills with the change's
 * amount.
 */
using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(SimEventInputter), (int)SimEventTypes.ADJUST_HEALTH)]
public sealed class AdjustHealthInfoParams
{
    /// <summary>Negative for damage.</summary>
    [RuleParam(typeof(int))] public const string AdjustHealth = "AdjustHealth";
}
