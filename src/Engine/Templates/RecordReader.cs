/*
 * Builds objects from XML by recursion: ReadRecord makes an instance and fills it, FillMember
 * finds the member for a child element, and ReadValue decides whether that child is a list, a
 * nested record or plain text, which leads back to ReadRecord for the nested ones. Errors are
 * reported where they occur and reading goes on, so one pass can list several. Only a root record
 * that can't be made ends the read, with a ContentException.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Fills records from XML. Attributes set simple members and child elements set complex ones. In a list each child is an
/// entry, of the list's item type or of the type in its <c>class</c>.
/// </summary>
internal static class RecordReader
{
    private const string CLASS = "class";

    /// <summary>
    /// As object itself can't be made, the root element has to name its type in its class
    /// attribute.
    /// </summary>
    public static object ReadData(XmlFile file) => Read(file, typeof(object));

    public static object Read(XmlFile file, Type type) =>
        ReadRecord(file.Root, type, new(file)) ?? throw new ContentException(file.ErrorAt(file.Root, "The record can't be made"));

    /// <summary>Fills a member from an element of its name.</summary>
    public static void FillMember(object owner, XElement element, Scope scope)
    {
        var members = Members.Of(owner.GetType());
        if (members.Find(element.Name.LocalName) is not { } member)
        {
            scope.File.Report(element, $"{owner.GetType().Name} has no field '{element.Name.LocalName}'{Suggestions.HintOrAll(element.Name.LocalName, members.Names)}");
            return;
        }
        // A value that couldn't be read is null and isn't set, so the member keeps what the
        // constructor gave it.
        if (ReadValue(element, member.Type, scope) is { } value)
            member.Set(owner, value);
    }

    public static void FillAttribute(object owner, XAttribute attribute, Scope scope)
    {
        try
        {
            // The name may be a dotted path: Position.y changes one part and keeps the others.
            MemberPath.Set(owner, attribute.Name.LocalName, attribute.Value, scope);
        }
        catch (FormatException e)
        {
            scope.File.Report(attribute, e.Message);
        }
    }

    private static object? ReadValue(XElement element, Type type, Scope scope)
    {
        // A self-closing element gives an empty list. One that holds only text goes on to be read
        // as a single value below.
        if (Values.ItemType(type) is { } item && (element.HasElements || element.IsEmpty))
            return Values.MakeList(type, item, element.Elements().Select(entry => ReadValue(entry, item, scope)).ToList());
        // An element without content still makes a record with its default values, unless its type
        // is one that is written as text.
        if (element.HasElements || element.HasAttributes || (element.Value.Length == 0 && !Values.IsOneLine(type)))
            return ReadRecord(element, type, scope);
        try
        {
            // Spaces around the text are part of a string, but only layout for other types.
            return Values.Read(type == typeof(string) ? element.Value : element.Value.Trim(), type, scope);
        }
        catch (FormatException e)
        {
            scope.File.Report(element, e.Message);
            return null;
        }
    }

    private static object? ReadRecord(XElement element, Type type, Scope scope)
    {
        try
        {
            // The class must be assignable to the member's type, otherwise Get throws and this
            // record is dropped.
            var actual = (string?)element.Attribute(CLASS) is { } name ? GameClasses.Get(name, type) : type;
            object record = Make(actual);
            foreach (var attribute in element.Attributes())
                if (attribute.Name.LocalName != CLASS)
                    FillAttribute(record, attribute, scope);
            // Children come after the attributes, so a child element wins over an attribute that
            // sets the same member.
            foreach (var child in element.Elements())
                FillMember(record, child, scope);
            // Checked only once everything is filled, and only during the content test. The record
            // is returned even if a member is missing.
            if (ContentErrors.AreCollected)
                foreach (var member in Members.Of(actual).All)
                    if (member.Get(record) is null && !member.MayBeNull)
                        scope.File.Report(element, $"{actual.Name}.{member.Name} must be filled");
            return record;
        }
        catch (FormatException e)
        {
            scope.File.Report(element, e.Message);
            return null;
        }
    }

    /// <exception cref="FormatException">It says why there can be none.</exception>
    public static object Make(Type type)
    {
        if (type == typeof(object) || type.IsAbstract || type.IsInterface)
            throw new FormatException($"Say which {type.Name} is meant: class=\"…\"");
        // Structs are let through because they can be created without a declared constructor.
        if (!type.IsValueType && type.GetConstructor(Type.EmptyTypes) is null)
            throw new FormatException($"{type.Name} can't be made: it needs a constructor without parameters");
        return Activator.CreateInstance(type)!;
    }
}
