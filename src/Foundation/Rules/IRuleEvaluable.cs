namespace Brask.Pellam.RuleTrees;

/// <summary>A node of a rule tree: a comparison, or a group of further nodes.</summary>
public interface IRuleEvaluable
{
    bool Eval(RuleParamValues values);

    int Id { get; }
}
