/*
 * Turns a sheet's XML into a Sheet by walking the root's children once, in order. A Sprite element
 * becomes a SheetSprite under a name and a number, and any other element becomes an asset entry
 * whose template is read on demand. Every element has its own try block, so a FormatException from
 * one is reported at that element and the rest are still read.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads <c>&lt;Sheet&gt;&lt;Sprite name="panel" border="28"/&gt;…</c>. Without <c>picture</c> the file of that name
/// beside the sheet is meant; <c>region</c> is x, y, width and height from the upper left. Any other element is a
/// template of that name in the sheet's folder.
/// </summary>
internal static class SheetReader
{
    private static readonly string[] spriteAttributes = ["name", "picture", "region", "border", "index"];

    public static Sheet Read(XmlFile file)
    {
        var sheet = new Sheet();
        string folder = AssetId.Folder(file.Asset.Id);
        int index = 0;
        foreach (var element in file.Root.Elements())
        {
            try
            {
                if (element.Name.LocalName != "Sprite")
                {
                    AddTemplate(sheet, element, folder, file);
                    continue;
                }
                foreach (var attribute in element.Attributes())
                    if (!spriteAttributes.Contains(attribute.Name.LocalName))
                        throw new FormatException($"A sprite has no '{attribute.Name.LocalName}'{Suggestions.HintOrAll(attribute.Name.LocalName, spriteAttributes)}");
                // The number runs on from the last sprite unless an index is given: no index,
                // index="10", no index gives 0, 10, 11. Template elements don't use up a number.
                index = (int?)element.Attribute("index") ?? index;
                var sprite = ReadSprite(element, folder, file);
                if (!sheet.Add(sprite, index))
                    throw new FormatException($"The sheet has a sprite '{sprite.Name}' or number {index} already");
                index++;
                // Loading otherwise waits until the sprite is asked for, so a missing picture
                // would not come to light while errors are being collected.
                if (ContentErrors.AreCollected)
                    sprite.Load();
            }
            catch (FormatException e)
            {
                file.Report(element, e.Message);
            }
        }
        return sheet;
    }

    private static void AddTemplate(Sheet sheet, XElement element, string folder, XmlFile file)
    {
        string name = element.Require("name").ToLowerInvariant();
        string id = folder.Length == 0 ? name : $"{folder}/{name}";
        var at = file.ErrorAt(element, "");
        // Stores only the id, the location and a callback; the element's content is parsed when
        // the callback runs.
        var template = new AssetEntry(
            new(id, typeof(object)), $"{at.File}:{at.Line}", () => TemplateReader.Read(file.Part(element)), InBackground: false);
        if (!sheet.Add(name, template))
            throw new FormatException($"The sheet has a template '{name}' already");
    }

    private static SheetSprite ReadSprite(XElement element, string folder, XmlFile file)
    {
        string? picture = (string?)element.Attribute("picture");
        // Without a name, the part of the picture after the last slash serves: "icons/Gear" gives
        // "gear". With no slash, LastIndexOf returns -1, so the slice starts at 0 and takes the
        // whole text.
        string name = ((string?)element.Attribute("name") ?? picture?[(picture.LastIndexOf('/') + 1)..])?.ToLowerInvariant()
            ?? throw new FormatException("A sprite needs a name or a picture");
        PixelRect? region = (string?)element.Attribute("region") is { } text
            ? (PixelRect)Values.Read(text, typeof(PixelRect), new(file))!
            : null;
        var border = (string?)element.Attribute("border") is { } insets ? Values.ToInsets(insets) : default;
        picture ??= folder.Length == 0 ? name : $"{folder}/{name}";
        return new(name, folder, picture, region, border, file.ErrorAt(element, ""), file.Asset.Bundle);
    }
}
