/*
 * Filters the candidates of an event by their rule trees, in the order given, and leaves sorting
 * and exclusiveness to Resolver.
 */
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

/// <summary>Keeps the responses whose rule tree passes.</summary>
public sealed class RuleResolver(FirstResponder firstResponder) : IResolvable
{
    /// <summary>
    /// Reused, so a result holds only until the next call. Resolver sorts it in place, which leaves
    /// the loader's own list untouched.
    /// </summary>
    private readonly List<ResponseData> passing = [];

    /// <summary>
    /// A response without a tree passes.
    /// </summary>
    public static bool Evaluate(RuleTree? tree, EventInput input) => tree?.Eval(input.parameters) ?? true;

    public List<ResponseData> Resolve(EventInput input, List<ResponseData> candidates)
    {
        passing.Clear();
        foreach (var response in candidates)
        {
            // The input is shared by all candidates but the counts belong to one response, so they
            // are set before each evaluation.
            input.parameters.AddValueInt(BaseEventParams.ExecutionCount, firstResponder.GetDataExecutionCount(response));
            input.parameters.AddValueInt(BaseEventParams.ExecutionCountPerTarget, firstResponder.GetDataExecutionCountPerTarget(response, input));
            if (Evaluate(response.ruleTree, input))
                passing.Add(response);
        }
        return passing;
    }
}
