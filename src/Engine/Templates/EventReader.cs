/*
 * Connects a component's signal to the handlers that an attribute's text names. Bind splits the
 * text into calls with one regular expression, then for each call lets FindHandler choose the
 * component and ReadConstant convert the value in brackets before it binds the signal. Malformed
 * text binds nothing, while a well-formed call that can't be resolved is reported alone and the
 * others are still bound.
 */
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Binds the handlers of an event attribute, such as <c>OnPick</c>, <c>SetSlot(2)</c> or <c>Footer:Close; Log('x')</c>.
/// Without a path the nearest component with that handler is taken, the own object's included.
/// </summary>
internal static partial class EventReader
{
    public static void Bind(Component owner, StoredMember member, SetAttribute setting, SceneObject root)
    {
        var signal = (ISignal)member.Get(owner)!;
        var calls = Call().Matches(setting.Value);
        // Matches skips text that doesn't fit, so the lengths must add up to the whole value. In
        // "OnPick; Bad-Name" it finds "OnPick;" and "Name", 7 + 4 of 16 characters, and the value
        // is rejected.
        if (calls.Count == 0 || calls.Sum(call => call.Length) != setting.Value.Length)
        {
            setting.Report($"'{setting.Value}' is not a valid handler: write Name, Name(2), Name('text') or Path:Name, with ; between several");
            return;
        }
        foreach (Match call in calls)
        {
            try
            {
                var (target, handler) = FindHandler(call.Groups, owner, new(setting.File, owner.Object, root));
                object? constant = ReadConstant(call.Groups["constant"], handler, member.Type.GenericTypeArguments.FirstOrDefault(), setting.File);
                signal.Bind(target, handler.Method.Name, constant);
            }
            catch (FormatException e)
            {
                setting.Report(e.Message);
            }
        }
    }

    /// <summary>
    /// A quoted constant may contain brackets and semicolons, so Log('a;b)') stays one call.
    /// </summary>
    [GeneratedRegex("""\s*(?:(?<path>[^:;('"]+):)?(?<name>\w+)(?:\((?<constant>'[^']*'|[^')]*)\))?\s*(?:;|$)""")]
    private static partial Regex Call();

    private static (Component Target, Handler Handler) FindHandler(GroupCollection call, Component owner, Scope scope)
    {
        string name = call["name"].Value;
        bool hasPath = call["path"].Success;
        // With a path only the object it leads to is searched. Without one the search climbs from
        // the owner's object to the root, and on each object the first component with the handler
        // wins.
        for (var at = hasPath ? scope.Get(call["path"].Value.Trim()) : owner.Object; at is not null; at = hasPath ? null : at.Parent)
            foreach (var component in at.Components)
                if (component.Class.FindHandler(name) is { } handler)
                    return (component, handler);
        throw new FormatException($"There is no handler '{name}' {(hasPath ? "there" : "here or above")}{Suggestions.HintOrAll(name, HandlersAbove(owner.Object))}");
    }

    private static object? ReadConstant(Group constant, Handler handler, Type? valueType, XmlFile file)
    {
        string name = handler.Method.Name;
        // Empty brackets count as no constant: Name() is treated like Name.
        if (constant is { Success: true, Length: > 0 })
            return handler.Parameter is { } type
                ? Values.Read(constant.Value.Trim().Trim('\''), type, new(file))
                : throw new FormatException($"'{name}' takes no value");
        // Without a constant, the argument has to come from the signal, so its value type must fit
        // the handler's parameter. A signal without a type argument can't supply one.
        if (handler.Parameter is { } parameter && (valueType is null || !valueType.IsAssignableTo(parameter)))
            throw new FormatException($"'{name}' takes a {parameter.Name}: write {name}(…)");
        return null;
    }

    private static List<string> HandlersAbove(SceneObject from)
    {
        var names = new List<string>();
        for (var at = from; at is not null; at = at.Parent)
            names.AddRange(at.Components.SelectMany(component => component.Class.Handlers.Keys));
        return names;
    }
}
