/*
 * Applies the attributes of an element and its style to the object made for it. Apply sorts them
 * by Rank, then sends each to SetObject for the object's own words or to SetField for fields of
 * components. Rectangle words are only checked on the way and are applied afterwards, all
 * together, by RectAttributes. For a copy of a nested template, SetField first tries the
 * attributes that the template exposes, and SetOpened calls Apply again on the inner object. The
 * nested map, filled when the copy is made, must therefore be complete before attributes are
 * applied.
 */
using System.Numerics;
using System.Reflection;

namespace Engine;

// What an element's attributes do: lower-case words belong to the object, all others are fields.
internal sealed partial class TemplateReader
{
    /// <summary>
    /// An exact match with one of these words takes precedence over a component's field of the same
    /// name. Here pos covers objects without a rectangle; RectAttributes.All lists it too, for
    /// those with one.
    /// </summary>
    private static readonly string[] objectAttributes =
        ["name", "tag", "layer", "active", "class", "style", "clips", "wire", "slot", "joint", "open", "rot", "scale", "pos"];

    private void Apply(SceneObject target, IEnumerable<SetAttribute> settings)
    {
        var all = settings.ToList();
        // Components must exist before their fields are set. An exposed attribute that maps to
        // active goes last, because setting another exposed attribute can activate the same object
        // and would undo a value of false. OrderBy is stable, so within a rank a later setting
        // overrides an earlier one.
        foreach (var setting in all.OrderBy(setting => Rank(target, setting)))
        {
            try
            {
                // Decided inside the loop, not beforehand, because a class attribute handled
                // earlier may have added the component that has the field.
                if (char.IsLower(setting.Name[0]) && !IsLowerCaseField(target, setting.Name))
                    SetObject(target, setting);
                else
                    SetField(target, setting);
            }
            catch (FormatException e)
            {
                setting.Report(e.Message);
            }
        }
        if (target.Rect is { } rect)
            RectAttributes.Apply(rect, all);
        RememberNames(target, all);
    }

    /// <summary>A lower-case attribute sets a field when it is none of the object's own and a component has that field.</summary>
    private static bool IsLowerCaseField(SceneObject target, string name) =>
        !objectAttributes.Contains(name) && !RectAttributes.All.Contains(name)
        && target.Components.Any(component => Members.Of(component.GetType()).Find(name.Split('.')[0]) is not null);

    private void SetObject(SceneObject target, SetAttribute setting)
    {
        string value = setting.Value;
        switch (setting.Name)
        {
            // Accepted here without effect, so that they don't reach the error for unknown words
            // in the default case.
            case "name" or "wire" or "style" or "joint": break;
            case "tag": target.Tag = value; break;
            case "layer": target.Layer = Layers.Get(value); break;
            case "active": target.Active = Values.Bool(value); break;
            case "class": AddComponent(target, value, setting); break;
            case "clips": SetClips(target, setting); break;
            case "slot": MarkSlot(target, value); break;
            case "open": opened.Add((target, setting)); break;
            case "rot": target.Transform.LocalEuler = ReadAngles(value); break;
            // A single number scales all three axes: "2" gives (2, 2, 2).
            case "scale": target.Transform.LocalScale = Values.Numbers(value, 1, 3) is [var all] ? new(all) : Values.ToVector3(Values.Numbers(value, 3)); break;
            case "pos" when target.Rect is null: target.Transform.LocalPosition = Values.ToVector3(Values.Numbers(value, 3)); break;
            // The pos of a rectangle ends up here too, since the guard above fails. Nothing is
            // set: a known rectangle word passes, and Apply hands it to RectAttributes after the
            // loop.
            default:
                ExpectObject(setting.Name);
                if (target.Rect is null)
                    throw new FormatException($"'{setting.Name}' is for rectangles only, and {target.Name} is not one");
                break;
        }
    }

    private static void ExpectObject(string word)
    {
        // Both lists contain pos; Union keeps it from being named twice in the message.
        if (!objectAttributes.Contains(word) && !RectAttributes.All.Contains(word))
            throw new FormatException($"There is no attribute '{word}'{Suggestions.HintOrAll(word, [.. objectAttributes.Union(RectAttributes.All)])}");
    }

    private void MarkSlot(SceneObject target, string value)
    {
        // A false value returns before the check for a second slot, so it is no error beside a
        // true one.
        if (!Values.Bool(value))
            return;
        if (slotOfFile is not null)
            throw new FormatException($"The template already has a slot: {slotOfFile.Name}");
        slotOfFile = target;
    }

    /// <summary>Orders attributes: those that add components come before fields, and explicit activation comes last.</summary>
    private int Rank(SceneObject target, SetAttribute setting) =>
        setting.Name is "class" or "clips" ? 0
        : nested.TryGetValue(target, out var info) && info.Open.Exists(open => open.Name == setting.Name && open.Attribute == "active") ? 2
        : 1;

    /// <summary>A single number is a rotation about z.</summary>
    private static Vector3 ReadAngles(string text) =>
        Values.Numbers(text, 1, 3) is { Length: 3 } angles
            ? Values.ToVector3(angles)
            : new(0, 0, Values.Number(text));

    /// <summary>
    /// Sets the attribute that a nested template exposes under that name, or else the field of the first component that has
    /// it.
    /// </summary>
    private void SetField(SceneObject target, SetAttribute setting)
    {
        // An exposed name hides a field of the same name on the copy's root, because the
        // components are searched only when nothing was exposed.
        if (!SetOpened(target, setting))
            SetField(GetOwner(target, setting.Name), setting);
    }

    private Component GetOwner(SceneObject target, string field)
    {
        // Only the part before the first dot decides the owner: for "a.b" it is the first
        // component with a member "a".
        string name = field.Split('.')[0];
        foreach (var component in target.Components)
            if (Members.Of(component.GetType()).Find(name) is not null)
                return component;
        var known = target.Components.SelectMany(component => Members.Of(component.GetType()).Names)
            .Concat(nested.GetValueOrDefault(target)?.Open.Select(open => open.Name) ?? []);
        throw new FormatException($"{target.Name} has no field '{name}'{Suggestions.Hint(name, known)}");
    }

    private void SetField(Component component, SetAttribute setting)
    {
        try
        {
            var member = Members.Of(component.GetType()).Find(setting.Name.Split('.')[0]);
            if (member?.Member.GetCustomAttribute<TranslatedAttribute>() is { } translated)
            {
                // The text is noted under the attribute's own name, before a key member, if there
                // is one, replaces that name for the assignment below.
                ContentCheck.NoteText(setting);
                setting = setting with { Name = translated.KeyMember ?? setting.Name };
            }
            if (member is not null && LeadsToTree(member, setting.Name))
                SetLater(component, member, setting);
            else
                MemberPath.Set(component, setting.Name, setting.Value, new(setting.File));
        }
        catch (FormatException e)
        {
            setting.Report(e.Message);
        }
    }

    private bool SetOpened(SceneObject target, SetAttribute setting)
    {
        if (!nested.TryGetValue(target, out var info))
            return false;
        // One name may be exposed by several inner objects, and then all of them receive the
        // value.
        var open = info.Open.FindAll(open => open.Name == setting.Name);
        foreach (var inner in open)
        {
            var owner = TemplateInfo.Follow(target, inner.IndexPath);
            // An optional inactive part, such as an icon, is activated when it gets a value, but not by a style.
            for (var at = owner; at != target && !setting.IsStyle; at = at.Parent!)
                at.Active = true;
            // Going through Apply lets the inner name be an object word, a field, a rectangle word
            // or an attribute exposed one level further down. The copied setting keeps its
            // position, so errors point to the attribute on the use.
            Apply(owner, [setting with { Name = inner.Attribute }]);
        }
        return open.Count > 0;
    }
}
