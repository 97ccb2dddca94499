/*
 * Describes, for one response, which parameters its rule tree may test and which values each can
 * take. The constructor reads everything from the data cache, so Cache must have run before, and
 * later changes to the response's event are not picked up. The two getters only pass on what was
 * built.
 */
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

/// <summary>The parameters that the rule tree of one response may test.</summary>
public sealed class FirstResponderRuleParams : IRuleAvailableParamsProvider
{
    private readonly RuleAvailableParams ruleParams = new();

    public FirstResponderRuleParams(EditorDataCache dataCache, ResponseData responseData)
    {
        var (inputter, uid) = (responseData.inputId.inputterType, responseData.Uid);
        // A source or event without declarations adds nothing, so an unknown event still offers
        // the base parameters of its source.
        ruleParams.availableParams = [.. dataCache.GetAvailableBaseParams(inputter) ?? [], .. dataCache.GetAvailableEventParams(uid) ?? []];
        // The declaration can't be null here, because each name comes from one of the two tables
        // that GetParamFieldAttribute searches.
        foreach (string name in ruleParams.availableParams)
            ruleParams.paramValueMap[name] = Describe(name, dataCache.GetParamFieldAttribute(inputter, uid, name)!, dataCache);
    }

    public List<string> GetAvailableParams() => ruleParams.GetAvailableParams();

    public RuleAvailableParamValues? GetAvailableParamValues(string name) => ruleParams.GetAvailableParamValues(name);

    private static RuleAvailableParamValues Describe(string name, RuleParamAttribute declaration, EditorDataCache dataCache)
    {
        var type = declaration.CustomType;
        var described = new RuleAvailableParamValues { name = name, fieldType = declaration.Field, type = type };
        // Names and values are parallel lists. An enum stored as a string uses its names for both,
        // and field types not listed get no fixed choices.
        switch (declaration.Field)
        {
            case FieldType.ConstInt:
                described.SetValues(dataCache.GetConstIntNames(type)!, dataCache.GetConstIntValues(type)!);
                break;
            case FieldType.EnumAsString:
                described.SetValues(Enum.GetNames(type), Enum.GetNames(type));
                break;
            case FieldType.Enum:
                described.SetValues(Enum.GetNames(type), Enum.GetValues(type).Cast<object>());
                break;
        }
        return described;
    }
}
