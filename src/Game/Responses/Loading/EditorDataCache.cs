/*
 * Builds, by reflection over its own assembly, the lookup tables from which editors and validators
 * learn what a response may name. Cache does all the work and must run first, since until then the
 * queries see empty tables. It creates one instance of each input source, then reads each class
 * marked with InputEvent and files its parameters under the source's full type name or under the
 * event's uid. Queries answer null for an unknown source, uid, type or index instead of throwing.
 */
using System.Reflection;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

/// <summary>Tells editors and validators which events, rule parameters and actions a response may name.</summary>
public sealed class EditorDataCache
{
    private Dictionary<string, IInputtable> inputterMap = [];
    private Dictionary<string, OrderedDictionary<string, RuleParamAttribute>> inputterBaseParamFieldAttributeMap = [];
    private Dictionary<int, OrderedDictionary<string, RuleParamAttribute>> eventParamFieldAttributeMap = [];
    private Dictionary<Type, OrderedDictionary<int, string>> constIntKeyValueMap = [];
    private Type[] runnableDataTypes = [];

    public bool IsCached { get; private set; }

    public List<string> RunnableDataTypeNames => [.. runnableDataTypes.Select(static type => type.Name)];

    public List<string> EventInputterTypeFullNames => [.. inputterMap.Keys];

    public List<string> EventInputterTypeNames => [.. inputterMap.Values.Select(static inputter => inputter.GetType().Name)];

    /// <exception cref="ArgumentException">Two declarations contradict each other.</exception>
    public void Cache()
    {
        // Stays false if a declaration makes the rest of the method throw, so half-filled tables
        // are not reported as ready.
        IsCached = false;
        // Leaves out interfaces and static classes too, because reflection reports both as
        // abstract.
        var types = typeof(EditorDataCache).Assembly.GetTypes().Where(static type => !type.IsAbstract).ToArray();
        runnableDataTypes = Array.FindAll(types, static type => type.IsSubclassOf(typeof(ExecutableDataAsset)));
        // Every input source needs a public constructor without parameters, or CreateInstance
        // throws. This is the use of the empty constructor of SimEventInputter.
        inputterMap = types.Where(static type => type.IsAssignableTo(typeof(IInputtable)))
            .ToDictionary(static type => type.FullName!, static type => (IInputtable)Activator.CreateInstance(type)!);
        inputterBaseParamFieldAttributeMap = [];
        eventParamFieldAttributeMap = [];
        constIntKeyValueMap = [];
        // Has to follow the filling of inputterMap, where AddDeclarations looks up the hash code
        // of the source. The attribute is not inherited, so BaseEventParams itself is skipped
        // while BaseSimEventParams is read.
        foreach (var type in types)
            if (type.GetCustomAttribute<InputEventAttribute>(inherit: false) is { } declared)
                AddDeclarations(type, declared);
        IsCached = true;
    }

    public IInputtable? GetEventInputtable(string inputter) => inputterMap.GetValueOrDefault(inputter);

    public IReadOnlyList<string>? GetEventIds(string inputter) => GetEventInputtable(inputter)?.GetEventNames();

    public bool GetEventIds(string inputter, out IReadOnlyList<string>? eventIds) => (eventIds = GetEventIds(inputter)) != null;

    /// <summary>
    /// The index is a position in RunnableDataTypeNames. A negative index or one past the end gives
    /// null.
    /// </summary>
    public string? GetRunnerTypeName(int index) => runnableDataTypes.ElementAtOrDefault(index)?.Name;

    public string? GetRunnerTypeFullName(int index) => runnableDataTypes.ElementAtOrDefault(index)?.FullName;

    public IReadOnlyList<string>? GetAvailableBaseParams(string inputter) =>
        inputterBaseParamFieldAttributeMap.GetValueOrDefault(inputter)?.Keys;

    public IReadOnlyList<string>? GetAvailableEventParams(int uid) => eventParamFieldAttributeMap.GetValueOrDefault(uid)?.Keys;

    /// <summary>The event's own declaration of the parameter, else that of its input source.</summary>
    public RuleParamAttribute? GetParamFieldAttribute(string inputter, int uid, string parameter) =>
        eventParamFieldAttributeMap.GetValueOrDefault(uid)?.GetValueOrDefault(parameter)
        ?? inputterBaseParamFieldAttributeMap.GetValueOrDefault(inputter)?.GetValueOrDefault(parameter);

    /// <summary>
    /// Null also when the parameter is known but its type is not an enum, for example AdjustHealth
    /// with int.
    /// </summary>
    public string[]? GetParamFieldEnumOptions(string inputter, int uid, string parameter) =>
        GetParamFieldAttribute(inputter, uid, parameter)?.CustomType is { IsEnum: true } type ? Enum.GetNames(type) : null;

    public IReadOnlyList<string>? GetConstIntNames(Type constants) => constIntKeyValueMap.GetValueOrDefault(constants)?.Values;

    public IReadOnlyList<int>? GetConstIntValues(Type constants) => constIntKeyValueMap.GetValueOrDefault(constants)?.Keys;

    private void AddDeclarations(Type type, InputEventAttribute declared)
    {
        OrderedDictionary<string, RuleParamAttribute> parameters = [];
        foreach (var (name, declaration) in RuleTreesParamBuilder.GetDeclarations(type))
        {
            parameters.Add(name, declaration);
            // Keyed by value, so two int constants with the same value in one type make the
            // constructor throw. A type used by several parameters is simply read again with the
            // same result.
            if (declaration.Field == FieldType.ConstInt)
                constIntKeyValueMap[declaration.CustomType] = new(RuleTreesParamBuilder.GetConstants(declaration.CustomType)
                    .Where(static constant => constant.FieldType == typeof(int))
                    .Select(static constant => KeyValuePair.Create((int)constant.GetRawConstantValue()!, constant.Name)));
        }
        string inputter = declared.InputterType.FullName!;
        // A second base class for the same source makes Add throw. An event's key combines the
        // hash code of its source with its event id, as the uid of a response must for the lookup
        // to match.
        if (declared.IsBase)
            inputterBaseParamFieldAttributeMap.Add(inputter, parameters);
        else
            eventParamFieldAttributeMap[InputId.GenerateUid(inputterMap[inputter].GetTypeHashCode(), declared.EventId)] = parameters;
    }
}
