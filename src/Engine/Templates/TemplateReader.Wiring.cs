/*
 * RememberNames collects wires while elements are read, and Wire resolves them after the queued
 * references have run. For each wire, Fill climbs from the object's parent until a component has a
 * member of that name which the object can supply, and Put writes the value. A field written with
 * a trailing "[]" appends to a list instead of setting a member. The shared sets givenByPath and
 * filledBy tell what this file has set itself from what a nested template brought along.
 */
using System.Collections;

namespace Engine;

// Wiring by name: an object fills the field of its name on the nearest component above that has a fitting one.
internal sealed partial class TemplateReader
{
    private const string LIST = "[]";

    /// <summary>
    /// IsNamed marks a wire that comes from the object's name and not from a wire attribute.
    /// </summary>
    private readonly List<(SceneObject Object, string Field, bool IsNamed, SetAttribute At)> wires = [];
    private readonly Dictionary<(object Owner, string Field), string> filledBy = [];

    private void RememberNames(SceneObject target, List<SetAttribute> settings)
    {
        var name = settings.Find(setting => setting.Name == "name");
        if (name is not null)
            target.Name = name.Value;
        // An explicit wire takes the place of the name: name="a" wire="b c" gives wires to b and
        // c, but none to a.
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
                // A name that matches no field passes silently, unless it starts with an
                // underscore. A wire attribute without a match is reported either way.
                if (!Fill(source, field) && (!isNamed || field.StartsWith('_')))
                    at.Report(ExplainUnwired(source, field));
            }
            catch (FormatException e)
            {
                at.Report(e.Message);
            }
        }
    }

    /// <summary>
    /// The climb starts at the parent, so an object doesn't fill fields of its own components.
    /// False means that the top was reached without a fit.
    /// </summary>
    private bool Fill(SceneObject source, string field)
    {
        string path = WithoutList(field);
        for (var above = source.Parent; above is not null; above = above.Parent)
            foreach (var component in above.Components)
            {
                // A matching name alone doesn't end the search: if the member holds no tree
                // objects, or the source has nothing of its type, the next component is tried.
                if (MemberPath.Find(component, path) is not var (owner, member)
                    || TypeFor(member, field) is not { } type || FieldCandidates.Find(source, type) is not { } value)
                    continue;
                // A value given by path wins over wiring. True keeps Wire from reporting the wire
                // as unmatched.
                if (givenByPath.Contains((component, path)))
                    return true;
                // A field that a nested template has filled is passed over, and the search goes on
                // to components further out. List entries are exempt, as they add to what is
                // there.
                if (path == field && member.Get(owner) is not null && IsFilledInside(component, path))
                    continue;
                Put(component, path, field, source, value);
                return true;
            }
        return false;
    }

    /// <summary>
    /// Repeats the climb of Fill, but stops at the first component that has the member at all, to
    /// say why it didn't fit. Without one, the names collected on the way feed the spelling hint.
    /// </summary>
    private static string ExplainUnwired(SceneObject source, string field)
    {
        string path = WithoutList(field);
        var known = new List<string>();
        for (var above = source.Parent; above is not null; above = above.Parent)
            foreach (var component in above.Components)
            {
                if (MemberPath.Find(component, path) is var (_, member))
                    return path == field && Values.ItemType(member.Type) is not null
                        ? $"{component.GetType().Name}.{path} is a list: write {path}{LIST}"
                        : $"{component.GetType().Name}.{path} takes a {(TypeFor(member, field) ?? member.Type).Name}, and {source.Name} has none";
                known.AddRange(Members.Of(component.GetType()).Names);
            }
        return $"No component above {source.Name} has a field '{path}'{Suggestions.Hint(path, known)}";
    }

    private static string WithoutList(string field) => field.EndsWith(LIST, StringComparison.Ordinal) ? field[..^LIST.Length] : field;

    /// <summary>The type needed for that field or list entry; null if the field doesn't hold tree objects.</summary>
    private static Type? TypeFor(StoredMember member, string field) =>
        (field.EndsWith(LIST, StringComparison.Ordinal) ? Values.ItemType(member.Type) : member.Type) is { } type && FieldCandidates.IsInTree(type) ? type : null;

    /// <summary>A nested template's own wires stay; what it left open can be filled from outside.</summary>
    private bool IsFilledInside(Component component, string path) =>
        !filledBy.ContainsKey((component, path)) && !added.Exists(own => own.Component == component);

    private void Put(Component component, string path, string field, SceneObject source, object value)
    {
        // The two differ only if the field was written with "[]". Such entries aren't recorded in
        // filledBy, so several objects can add to one list.
        if (path != field)
        {
            MemberPath.Change(component, path, (list, type) => Append(type, (IEnumerable?)list, value));
            return;
        }
        // Claimed before the write: a second object for the same field throws, Wire reports it,
        // and the first value stays.
        if (!filledBy.TryAdd((component, path), source.Path))
            throw new FormatException($"{component.GetType().Name}.{path} is filled by {filledBy[(component, path)]} already");
        MemberPath.Change(component, path, (_, _) => value);
    }

    /// <summary>
    /// Builds a new list or array with the value at the end, since an array can't grow. A null list
    /// counts as empty.
    /// </summary>
    private static object Append(Type type, IEnumerable? list, object value)
    {
        var entries = new List<object?>();
        foreach (object? entry in list ?? Array.Empty<object>())
            entries.Add(entry);
        entries.Add(value);
        return Values.MakeList(type, Values.ItemType(type)!, entries);
    }
}
