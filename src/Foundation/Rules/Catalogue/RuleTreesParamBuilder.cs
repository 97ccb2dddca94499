using System.Reflection;

namespace Brask.Pellam.RuleTrees;

/// <summary>Collects the rule parameters that a class declares with <see cref="RuleParamAttribute"/>.</summary>
public static class RuleTreesParamBuilder
{
    public static RuleAvailableParams BuildFromAttributes(Type declaringClass)
    {
        var parameters = new RuleAvailableParams();
        GetRuleAvailableParamsFromClass(declaringClass, parameters);
        return parameters;
    }

    /// <summary>Replaces the list of names, but keeps the descriptions of earlier ones.</summary>
    public static void GetRuleAvailableParamsFromClass(Type declaringClass, RuleAvailableParams parameters)
    {
        parameters.availableParams = [];
        foreach (var (name, declaration) in GetDeclarations(declaringClass))
        {
            var described = new RuleAvailableParamValues { name = name, fieldType = declaration.Field };
            if (declaration.CustomType is { IsEnum: true } type)
                described.SetValues(Enum.GetNames(type), Enum.GetValues(type).Cast<object>().Select(Convert.ToInt32));
            parameters.availableParams.Add(name);
            parameters.paramValueMap[name] = described;
        }
    }

    public static IEnumerable<(string Name, RuleParamAttribute Declaration)> GetDeclarations(Type declaringClass)
    {
        foreach (var constant in GetConstants(declaringClass))
            if (constant.GetCustomAttribute<RuleParamAttribute>() is { } declaration && constant.GetRawConstantValue() is string name)
                yield return (name, declaration);
    }

    /// <summary>The public constants of the class, then those of its base classes.</summary>
    public static IEnumerable<FieldInfo> GetConstants(Type? type) => type == null
        ? []
        : type.GetFields(BindingFlags.Public | BindingFlags.Static).Where(static field => field.IsLiteral).Concat(GetConstants(type.BaseType));
}
