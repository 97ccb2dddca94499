/*
 * Creates the scene object for an XML element and puts it under its parent. Make tries Node and
 * Rect first, then an engine component, and last a copy of a template, which is either named by
 * Use or found in the shared elements folder. Components are recorded in added with their source
 * position, and copies in nested, where the attribute code looks up what a template exposes. A
 * FormatException while copying or adding a component is reported on the spot, and reading goes
 * on.
 */
using System.Xml.Linq;

namespace Engine;

// From an element to its object.
internal sealed partial class TemplateReader
{
    private const string ELEMENTS = "elements/";

    /// <summary>Creates the element's object. On an error it creates an empty one, so that sibling order is kept.</summary>
    private SceneObject Make(XElement element, SceneObject? parent)
    {
        string name = element.Name.LocalName;
        // Below a rectangle even a Node gets a rectangle; elsewhere it depends on the element or
        // on what its component needs.
        bool inCanvas = parent?.Rect is not null;
        if (name is "Node" or "Rect")
            return Place(SceneObject.Prototype(name, inCanvas || name == "Rect"), parent);
        if (name != "Use" && FindComponent(name) is { } component)
        {
            bool needsRect = component.IsDefined(typeof(NeedsRectAttribute), inherit: true);
            var created = Place(SceneObject.Prototype(name, inCanvas || needsRect), parent);
            added.Add((created.Add(component), file, element));
            return created;
        }
        // CopyNested has already reported the error when it returns null, so the empty object only
        // fills the place.
        return Place(CopyNested(element) ?? SceneObject.Prototype(name, inCanvas), parent);
    }

    /// <summary>
    /// Finds the engine component of that name, unless the game defines a shared element for it. Inside that element's own
    /// file it is the plain component.
    /// </summary>
    private Type? FindComponent(string name)
    {
        string shared = ELEMENTS + name.ToLowerInvariant();
        // If elements/button is installed, Button yields null here and Make copies that template.
        // While elements/button itself is read, the ids match and the component is used, which
        // keeps the template from containing itself.
        return Assets.Installed.HasXml(shared) && file.Asset.Id != shared ? null : GameClasses.FindEngineComponent(name);
    }

    private static SceneObject Place(SceneObject created, SceneObject? parent)
    {
        if (parent is not null)
            created.MoveTo(parent, null, keepWorld: false);
        return created;
    }

    private SceneObject? CopyNested(XElement element)
    {
        bool isUse = element.Name.LocalName == "Use";
        string? id = isUse ? (string?)element.Attribute("template") : ELEMENTS + element.Name.LocalName;
        try
        {
            if (id is null)
                throw new FormatException("Use needs a template");
            if (Assets.Find(id, typeof(SceneObject), file.Asset.Bundle) is not { } entry)
                throw new FormatException(isUse
                    ? $"There is no template '{id}'{Assets.Hint(id, file.Asset.Bundle)}"
                    : $"There is no element '{element.Name.LocalName}'{Suggestions.Hint(element.Name.LocalName, KnownElements())}");
            if (Assets.Load(entry, typeof(SceneObject)) is not SceneObject template)
                throw new FormatException($"The template '{id}' can't be loaded");
            var copy = Copier.Clone(template);
            copy.Name = isUse ? AssetId.Name(id) : element.Name.LocalName;
            // The info belongs to the template and is shared by its copies, while the key is this
            // particular copy.
            var info = nested[copy] = TemplateInfo.Of(template);
            // Templates inside the template were copied along with it, so their infos are
            // registered for the matching inner objects as well. The way [1, 0] leads to Child(1)
            // of the copy and then to its Child(0).
            foreach (var (indexPath, inner) in info.Nested)
                nested[TemplateInfo.Follow(copy, indexPath)] = inner;
            return copy;
        }
        catch (FormatException e)
        {
            file.Report(element, e.Message);
            return null;
        }
    }

    /// <summary>
    /// Serves only the suggestion in the error message: engine components, the built-in words and
    /// the installed shared elements.
    /// </summary>
    private IEnumerable<string> KnownElements() =>
        GameClasses.Names(typeof(Component)).Where(name => GameClasses.FindEngineComponent(name) is not null)
            .Concat(["Node", "Rect", "Use", "With", "Set"])
            .Concat(Assets.Installed.PathsIn(ELEMENTS).Select(AssetId.Name));

    private Component? AddComponent(SceneObject owner, string className, SetAttribute at)
    {
        try
        {
            var type = GameClasses.Get(className, typeof(Component));
            // Checked before the component is added, so a refused class leaves the object as it
            // was.
            if (owner.Rect is null && type.IsDefined(typeof(NeedsRectAttribute), inherit: true))
                throw new FormatException($"{type.Name} needs a rectangle: use Rect in place of Node");
            var component = owner.Add(type);
            // Takes the file from the attribute, not from the reader, because a class set by a
            // style is written in the style's file.
            added.Add((component, at.File, at.At));
            return component;
        }
        catch (FormatException e)
        {
            at.Report(e.Message);
            return null;
        }
    }
}
