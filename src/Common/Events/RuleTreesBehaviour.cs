using Brask.Pellam.RuleTrees;
using Engine;

namespace Brask.Pellam;

/// <summary>Holds a condition that a template has set up.</summary>
public sealed class RuleTreesBehaviour : Component
{
    public RuleTree ruleTree = new();

    public bool Eval(RuleParamValues values) => ruleTree.Eval(values);
}
