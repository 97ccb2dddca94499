/*
 * Passes values between nodes and their tree's owner under string keys. A write replaces the
 * earlier value of the same kind, and a read never throws for a missing key but gives the default
 * of its kind.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>A tree's values. Each kind has a map of its own, so one key can hold one value of each kind.</summary>
public sealed class Blackboard
{
    private readonly Dictionary<string, int> intValueMap;
    private readonly Dictionary<string, string> stringValueMap;
    private readonly Dictionary<string, bool> boolValueMap;
    private readonly Dictionary<string, object> objValueMap;

    public Blackboard()
        : this([], [], [], [])
    {
    }

    /// <summary>
    /// Keeps the given maps without copying them, so they must not be in use elsewhere.
    /// </summary>
    private Blackboard(
        Dictionary<string, int> ints, Dictionary<string, string> strings, Dictionary<string, bool> bools, Dictionary<string, object> objects)
    {
        intValueMap = ints;
        stringValueMap = strings;
        boolValueMap = bools;
        objValueMap = objects;
    }

    public void SetValue(string key, int value) => intValueMap[key] = value;

    public void SetValue(string key, string value) => stringValueMap[key] = value;

    public void SetValue(string key, bool value) => boolValueMap[key] = value;

    public void SetValueObject(string key, object value) => objValueMap[key] = value;

    /// <summary>
    /// A missing key reads as 0 and can't be told from a stored 0.
    /// </summary>
    public int GetValueInt(string key) => intValueMap.GetValueOrDefault(key);

    public string? GetValueString(string key) => stringValueMap.GetValueOrDefault(key);

    public bool GetValueBool(string key) => boolValueMap.GetValueOrDefault(key);

    public object? GetValueObj(string key) => objValueMap.GetValueOrDefault(key);

    public void Clear()
    {
        intValueMap.Clear();
        stringValueMap.Clear();
        boolValueMap.Clear();
        objValueMap.Clear();
    }

    /// <summary>
    /// Copies the maps, so later writes on one side don't show on the other. The objects in the
    /// object map are still shared.
    /// </summary>
    public Blackboard Clone() => new(new(intValueMap), new(stringValueMap), new(boolValueMap), new(objValueMap));
}
