namespace Brask.Pellam.RuleTrees;

/// <summary>The kind of a rule parameter.</summary>
public enum FieldType
{
    Int = 0,
    String = 1,
    Bool = 2,

    /// <summary>An enumeration member, tested by its value.</summary>
    Enum = 3,

    /// <summary>An enumeration member, tested by its name.</summary>
    EnumAsString = 4,

    /// <summary>One of the string constants of a class.</summary>
    ConstStrings = 5,

    /// <summary>One of the integer constants of a class.</summary>
    ConstInt = 6,
}
