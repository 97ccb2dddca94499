using System.Collections;

namespace Engine;

// Wiring by name: an object fills the field of its name on the nearest component above that has a fitting one.
internal sealed partial class TemplateReader
{
    private const string LIST = "[]";

    private readonly List<(SceneObject Object, string Field, bool IsNamed, SetAttribute At)> wires = [];
    private readonly Dictionary<(object Owner, string Field), string> filledBy = [];

    private void RememberNames(SceneObject target, List<SetAttribute> settings)
    {
        var name = settings.Find(setting => setting.Name == "name");
        if (name is not null)
            target.Name = name.Value;
        if (settings.Find(setting => setting.Name == "wire") is { } wire)
            foreach (string field in Values.Words(wire.Value))
                wires.Add((target, field, false, wire));
        else if (name is not null)
            wires.Add((target, name.Value, true, name));
    }

    private void Wire()
    {
        foreach (var (source, field, isNamed, at) in wires)
        {
            try
            {
                if (Fill(source, field) is { } reason && (!isNamed || field.StartsWith('_')))
                    at.Report(reason);
            }
            catch (FormatException e)
            {
                at.Report(e.Message);
            }
        }
    }

    /// <summary>Gives null when the field is filled, else the reason why none is.</summary>
    private string? Fill(SceneObject source, string field)
    {
        string path = field.EndsWith(LIST, StringComparison.Ordinal) ? field[..^LIST.Length] : field;
        string? misfit = null;
        var known = new List<string>();
        for (var above = source.Parent; above is not null; above = above.Parent)
            foreach (var component in above.Components)
            {
                known.AddRange(Members.Of(component.GetType()).Names);
                if (MemberPath.Find(component, path) is not var (owner, member))
                    continue;
                var type = path == field ? member.Type : Values.ItemType(member.Type);
                if (type is null || !Fitting.IsInTree(type) || Fitting.Find(source, type) is not { } value)
                {
                    misfit ??= $"{component.GetType().Name}.{path} takes a {(type ?? member.Type).Name}, and {source.Name} has none";
                    continue;
                }
                if (givenByPath.Contains((component, path)) || IsTakenInside(component, member.Get(owner), path != field))
                    continue;
                Put(component, path, field, source, value);
                return null;
            }
        return misfit ?? $"No component above {source.Name} has a field '{path}'{Nearest.Hint(path, known)}";
    }

    /// <summary>A nested template's own wires stay; what it left open can be filled from outside.</summary>
    private bool IsTakenInside(Component component, object? value, bool isList) =>
        !isList && value is not null && !added.Exists(own => own.Component == component);

    private void Put(Component component, string path, string field, SceneObject source, object value)
    {
        if (path != field)
        {
            MemberPath.Change(component, path, (list, type) => Append(type, (IEnumerable?)list, value));
            return;
        }
        if (!filledBy.TryAdd((component, path), source.Path))
            throw new FormatException($"{component.GetType().Name}.{path} is filled by {filledBy[(component, path)]} already");
        MemberPath.Change(component, path, (_, _) => value);
    }

    private static object Append(Type type, IEnumerable? list, object value)
    {
        var entries = new List<object?>();
        foreach (object? entry in list ?? Array.Empty<object>())
            entries.Add(entry);
        entries.Add(value);
        return Values.MakeList(type, Values.ItemType(type)!, entries);
    }
}
