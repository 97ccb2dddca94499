namespace Brask.Sarvik;

/// <summary>Tells editing tools to offer a field only while another one has one of the given values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShowWhenAttribute(string conditionFieldName) : Attribute
{
    public readonly string conditionFieldName = conditionFieldName;
    public readonly object? comparationValue;
    public readonly object[]? comparationValueArray;

    public ShowWhenAttribute(string conditionFieldName, object comparationValue) : this(conditionFieldName) =>
        this.comparationValue = comparationValue;

    public ShowWhenAttribute(string conditionFieldName, object[] comparationValueArray) : this(conditionFieldName) =>
        this.comparationValueArray = comparationValueArray;
}
