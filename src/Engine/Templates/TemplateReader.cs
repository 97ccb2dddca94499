/*
 * Each file gets its own reader, whose lists collect work while the elements are walked.
 * ReadObject makes an object, applies its attributes and hands it to ReadContent, which deals with
 * With, Set and children and so leads back to ReadObject. What may need objects that don't exist
 * yet waits in references. Then the order matters: the queue runs first, Wire fills fields by name
 * around what it has set, and Describe records the result.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Builds a file's prototype tree: first objects and plain values, then references between objects. Invalid parts are
/// reported and skipped, and the rest still loads.
/// </summary>
internal sealed partial class TemplateReader
{
    private const string SCENE = "Scene";

    private readonly XmlFile file;
    private readonly List<Action> references = [];
    private readonly Dictionary<SceneObject, TemplateInfo> nested = [];
    private readonly List<(SceneObject Object, SetAttribute Setting)> opened = [];
    private readonly List<(Component Component, XmlFile File, XObject At)> added = [];
    /// <summary>
    /// Null until ReadScene or the first ReadObject sets it. Queued actions read it when they run,
    /// not when they are queued.
    /// </summary>
    private SceneObject root = null!;
    private SceneObject? slotOfFile;

    private TemplateReader(XmlFile file) => this.file = file;

    public static SceneObject Read(XmlFile file) => new TemplateReader(file).Read();

    private SceneObject Read()
    {
        if (file.Root.Name.LocalName == SCENE)
            ReadScene();
        else
            ReadObject(file.Root, null);
        // An action must not add to the queue, because changing the list during this loop throws.
        foreach (var reference in references)
            reference();
        Wire();
        Describe();
        if (ContentErrors.AreCollected)
            CheckFilled();
        return root;
    }

    /// <summary>A scene's top-level objects are kept under a hidden root until they are instantiated.</summary>
    private void ReadScene()
    {
        // Set before any child is read, so that the first child doesn't become the root.
        root = SceneObject.Prototype(SCENE);
        foreach (var child in file.Root.Elements())
            ReadObject(child, root);
    }

    private void ReadObject(XElement element, SceneObject? parent)
    {
        var created = Make(element, parent);
        // Comes before the attributes are applied, so it can't overwrite a name they give.
        if (parent is null)
            created.Name = Path.GetFileNameWithoutExtension(file.Asset.DisplayPath);
        // Must precede ReadContent, which reads children through this method: only the first
        // object of the file becomes the root.
        root ??= created;
        Apply(created, ElementSettings.Of(element, file));
        ReadContent(created, element);
    }

    /// <summary>Further components, changes to inner objects, and children.</summary>
    private void ReadContent(SceneObject owner, XElement element)
    {
        // Whitespace between elements is also a text node and is let through. Other text is
        // reported, and reading goes on.
        foreach (var node in element.Nodes())
            if (node is XText text && !string.IsNullOrWhiteSpace(text.Value))
                file.Report(text, $"The text '{text.Value.Trim()}' is not allowed here: put texts in attributes");
        // Children placed in a nested template go to the slot it offers, while With and Set below
        // still address the template's own root.
        var slot = nested.TryGetValue(owner, out var info) ? TemplateInfo.Follow(owner, info.Slot) : owner;
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "With": ReadWith(owner, child); break;
                case "Set": ReadSet(owner, child); break;
                default: ReadObject(child, JointFor(child, slot)); break;
            }
        }
    }

    private void ReadWith(SceneObject owner, XElement element)
    {
        if ((string?)element.Attribute("class") is not { } name)
        {
            file.Report(element, "With needs a class");
            return;
        }
        // Without the component there is nothing to set, so the attributes and child elements are
        // skipped with it.
        if (AddComponent(owner, name, new("class", name, element.Attribute("class")!, file)) is not { } component)
            return;
        // The class attribute has already chosen the component and isn't one of its fields.
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != "class")
                SetField(component, new(attribute.Name.LocalName, attribute.Value, attribute, file));
        // Queued, because a record may name objects that are read later in the file.
        foreach (var child in element.Elements())
            references.Add(() => RecordReader.FillMember(component, child, new(file, owner, root)));
    }

    private void ReadSet(SceneObject owner, XElement element)
    {
        string? path = (string?)element.Attribute("node");
        if (path is null)
        {
            file.Report(element, "Set needs a node");
            return;
        }
        // The path is tried from the owner first, then among all descendants, including inactive
        // ones.
        var inner = owner.Child(path) ?? owner.FindDescendant(path, inactive: true);
        if (inner is null)
        {
            file.Report(element, $"{owner.Name} has no node '{path}' inside{Suggestions.Hint(path, NamesBelow(owner))}");
            return;
        }
        // From here the inner object is treated like one written in this file, so a Set can hold
        // With, further Set elements and new children.
        Apply(inner, ElementSettings.Of(element, file));
        ReadContent(inner, element);
    }

    /// <summary>
    /// Returns the object that will be the child's parent. An unknown joint is reported, but the
    /// child is kept under the given parent, so its own content is still read and checked.
    /// </summary>
    private SceneObject? JointFor(XElement child, SceneObject parent)
    {
        if ((string?)child.Attribute("joint") is not { } joint)
            return parent;
        if (parent.FindDescendant(joint, inactive: true) is { } found)
            return found;
        file.Report(child.Attribute("joint")!, $"{parent.Name} has no joint '{joint}'{Suggestions.Hint(joint, NamesBelow(parent))}");
        return parent;
    }

    /// <summary>
    /// Skip(1) relies on Flatten listing the owner first, so that hints offer only inner names.
    /// </summary>
    private static IEnumerable<string> NamesBelow(SceneObject owner)
    {
        var all = new List<SceneObject>();
        owner.Flatten(all);
        return all.Skip(1).Select(inner => inner.Name);
    }
}
