/*
 * Reads the value under key from the map that valueType selects and compares it with the constant
 * of the same type, the value on the left and the constant on the right.
 */
namespace Brask.Pellam.RuleTrees;

/// <summary>A leaf of a rule tree: compares one named value with a constant.</summary>
public sealed class Rule(int id) : IRuleEvaluable
{
    public enum ValueType
    {
        Int = 0,
        String = 1,
        Bool = 2,
    }

    public enum LogicOp
    {
        Less = 0,
        More = 1,
        Equal = 2,
        LessEqual = 3,
        MoreEqual = 4,
        NotEqual = 5,
    }

    /// <summary>
    /// Only the constant that matches valueType takes part in Eval; the other two are ignored.
    /// </summary>
    public ValueType valueType;
    public LogicOp logicOp;
    public string key = "";
    public int intValue;
    public string? stringValue;
    public bool boolValue;

    public int Id => id;

    // A value that is missing fails every comparison, "not equal" included.
    public bool Eval(RuleParamValues values) => valueType switch
    {
        ValueType.Int => values.TryGetInt(key, out int number) && EvalValue(number, intValue, logicOp),
        ValueType.String => values.TryGetString(key, out string? text) && EvalValue(text, stringValue, logicOp),
        ValueType.Bool => values.TryGetBool(key, out bool flag) && EvalValue(flag, boolValue, logicOp),
        _ => false,
    };

    /// <summary>
    /// With Less, an actual 29 against a constant 30 passes and 30 fails; LessEqual lets 30 pass
    /// too.
    /// </summary>
    public static bool EvalValue(int actual, int value, LogicOp logicOp) => logicOp switch
    {
        LogicOp.Less => actual < value,
        LogicOp.More => actual > value,
        LogicOp.Equal => actual == value,
        LogicOp.LessEqual => actual <= value,
        LogicOp.MoreEqual => actual >= value,
        LogicOp.NotEqual => actual != value,
        _ => false,
    };

    /// <summary>
    /// Strings know only Equal and NotEqual; an ordering operator gives false. The comparison is
    /// case-sensitive, and two nulls are equal.
    /// </summary>
    public static bool EvalValue(string? actual, string? value, LogicOp logicOp) => logicOp switch
    {
        LogicOp.Equal => string.Equals(actual, value, StringComparison.Ordinal),
        LogicOp.NotEqual => !string.Equals(actual, value, StringComparison.Ordinal),
        _ => false,
    };

    /// <summary>
    /// Flags have no order either, so Less or MoreEqual fails whatever the two values are.
    /// </summary>
    public static bool EvalValue(bool actual, bool value, LogicOp logicOp) => logicOp switch
    {
        LogicOp.Equal => actual == value,
        LogicOp.NotEqual => actual != value,
        _ => false,
    };
}
