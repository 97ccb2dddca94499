/*
 * Keeps parameter names in a list and their descriptions in a map, where looking up an unknown
 * name gives null.
 */
namespace Brask.Pellam.RuleTrees;

public sealed class RuleAvailableParams : IRuleAvailableParamsProvider
{
    public List<string> availableParams = [];
    public Dictionary<string, RuleAvailableParamValues> paramValueMap = [];

    public List<string> GetAvailableParams() => availableParams;

    public RuleAvailableParamValues? GetAvailableParamValues(string name) => paramValueMap.GetValueOrDefault(name);
}
