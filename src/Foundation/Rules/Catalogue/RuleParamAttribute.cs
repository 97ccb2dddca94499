/*
 * Attaches a type and a field kind to a constant; when only the type is given, the kind is derived
 * from it.
 */
namespace Brask.Pellam.RuleTrees;

/// <summary>Declares a string constant to be the name of a rule parameter.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuleParamAttribute(Type customType, FieldType fieldType) : Attribute
{
    public RuleParamAttribute(Type customType) : this(customType, Infer(customType))
    {
    }

    public FieldType Field => fieldType;

    public Type CustomType => customType;

    /// <summary>
    /// String is tested before IsClass because it is a class too and would otherwise become
    /// ConstStrings. A type such as int falls through to Int.
    /// </summary>
    private static FieldType Infer(Type type) =>
        type == typeof(string) ? FieldType.String
        : type == typeof(bool) ? FieldType.Bool
        : type.IsEnum ? FieldType.Enum
        : type.IsClass ? FieldType.ConstStrings
        : FieldType.Int;
}
