namespace Brask.Sarvik;

/// <summary>Tells editing tools to offer a field only while another one has one of the given values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShowWhenAttribute(string conditionFieldName, object? comparationValue = null, object[]? comparationValueArray = null) : Attribute
{
    public readonly string conditionFieldName = conditionFieldName;
    public readonly object? comparationValue = comparationValue;
    public readonly object[]? comparationValueArray = comparationValueArray;
}
