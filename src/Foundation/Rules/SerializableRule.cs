namespace Brask.Pellam.RuleTrees;

/// <summary>A <see cref="Rule"/> as it is stored.</summary>
public sealed class SerializableRule
{
    public Rule.ValueType valueType;
    public Rule.LogicOp logicOp;
    public string key = "";
    public int intValue;
    public string? stringValue;
    public bool boolValue;
    public int id;
}
