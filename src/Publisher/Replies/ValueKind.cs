namespace ZorvSDK.Core;

/// <summary>How a member of an answer is written.</summary>
public enum ValueKind
{
    /// <summary>
    /// As the property's type says. Enumerations are integers. A list is empty when the value is no array, a double
    /// is 0 when it is no number, a dictionary is null when it is no object; any other mismatch is an error.
    /// </summary>
    Natural,

    /// <summary>As <see cref="Natural"/>, or JSON null.</summary>
    OrNull,

    /// <summary>A text; any other value counts as null.</summary>
    TextOrIgnored,

    /// <summary>An integer written as text, such as "10".</summary>
    IntFromText,

    /// <summary>An integer, or an integer written as text; a value that is neither number nor text counts as 0.</summary>
    IntOrText,

    /// <summary>An integer, or an integer written as text; any other value counts as 0.</summary>
    IntOrZero,

    /// <summary>A number whose fraction is dropped.</summary>
    Truncated,

    /// <summary>The name of an enumeration's member, in any case.</summary>
    EnumName,

    /// <summary>Any value, kept as its JSON text.</summary>
    JsonText,

    /// <summary>An integer that means true unless it is 0.</summary>
    BoolFromInt,

    /// <summary>A text that means true if it is "1".</summary>
    BoolFromText,
}
