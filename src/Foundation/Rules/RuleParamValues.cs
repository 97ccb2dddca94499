/*
 * Stores values in one map per type, to be filled before a tree is evaluated. Writing a name again
 * replaces its value in that map and leaves the other two alone. Leaf rules read through the
 * TryGet methods, because these can tell a missing name from a stored default.
 */
using System.Text;

namespace Brask.Pellam.RuleTrees;

/// <summary>
/// The named values that a rule tree is evaluated against. Numbers, strings and flags are separate, so one name may exist
/// in all three.
/// </summary>
public sealed class RuleParamValues
{
    private readonly Dictionary<string, int> intValueMap = [];
    /// <summary>
    /// Null is a value here: a name stored with null counts as present in TryGetString.
    /// </summary>
    private readonly Dictionary<string, string?> stringValueMap = [];
    private readonly Dictionary<string, bool> boolValueMap = [];

    public void AddValueInt(string key, int value) => intValueMap[key] = value;

    public void AddValueString(string key, string? value) => stringValueMap[key] = value;

    public void AddValueBool(string key, bool value) => boolValueMap[key] = value;

    /// <summary>
    /// A missing name gives 0, the same as a stored 0; use TryGetInt where the difference matters.
    /// </summary>
    public int GetValueInt(string key) => intValueMap.GetValueOrDefault(key);

    public string? GetValueString(string key) => stringValueMap.GetValueOrDefault(key);

    public bool GetValueBool(string key) => boolValueMap.GetValueOrDefault(key);

    public bool TryGetInt(string key, out int value) => intValueMap.TryGetValue(key, out value);

    public bool TryGetString(string key, out string? value) => stringValueMap.TryGetValue(key, out value);

    public bool TryGetBool(string key, out bool value) => boolValueMap.TryGetValue(key, out value);

    public void Clear()
    {
        intValueMap.Clear();
        stringValueMap.Clear();
        boolValueMap.Clear();
    }

    public override string ToString()
    {
        var text = new StringBuilder("[RuleParamValues] ");
        AppendAll(text, intValueMap);
        AppendAll(text, stringValueMap);
        AppendAll(text, boolValueMap);
        return text.ToString();
    }

    /// <summary>
    /// An int Team of 1 and a string Race of elf print as "Team=1; Race=elf; ", with the trailing
    /// separator.
    /// </summary>
    private static void AppendAll<T>(StringBuilder text, Dictionary<string, T> values)
    {
        foreach (var (name, value) in values)
            text.Append(name).Append('=').Append(value).Append("; ");
    }
}
