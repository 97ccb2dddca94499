namespace ZorvSDK.Core;

/// <summary>Fills a property of a reply record from the JSON member of this name. An absent member changes nothing.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ReplyKeyAttribute(string name, ValueKind kind = ValueKind.Natural) : Attribute
{
    public string Name { get; } = name;

    public ValueKind Kind { get; } = kind;

    /// <summary>The answer is unreadable without this member.</summary>
    public bool Required { get; set; }
}
