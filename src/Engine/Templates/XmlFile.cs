using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>An XML file being read, with line numbers and the bundle in which its ids are resolved.</summary>
internal sealed class XmlFile
{
    /// <summary>Elements are read by methods that call themselves.</summary>
    private const int MaxDepth = 100;

    /// <summary>Keeps the assets it refers to loaded, so that those named by styles are ready for the next screen.</summary>
    private readonly List<object> held = [];

    private XmlFile(AssetFile asset, XElement root)
    {
        Asset = asset;
        Root = root;
    }

    public AssetFile Asset { get; }

    public XElement Root { get; }

    public static XmlFile Read(AssetFile asset)
    {
        try
        {
            byte[] xml = asset.ReadBytes();
            CheckDepth(asset, xml);
            using var reader = Open(xml);
            return new(asset, XDocument.Load(reader, LoadOptions.SetLineInfo).Root!);
        }
        catch (XmlException e)
        {
            throw new ContentException(new(asset.DisplayPath, e.LineNumber, e.Message));
        }
    }

    /// <summary>One element of it, read as a file of its own.</summary>
    public XmlFile Part(XElement element) => new(Asset, element);

    public void Hold(object asset)
    {
        if (!held.Contains(asset))
            held.Add(asset);
    }

    public void Report(XObject at, string message) => ContentErrors.Report(ErrorAt(at, message));

    public ContentError ErrorAt(XObject at, string message) => new(Asset.DisplayPath, ((IXmlLineInfo)at).LineNumber, message);

    /// <remarks>Before the tree is built, which for a very deep one would take minutes.</remarks>
    /// <exception cref="ContentException">Elements are nested too deeply.</exception>
    private static void CheckDepth(AssetFile asset, byte[] xml)
    {
        using var reader = Open(xml);
        while (reader.Read())
            if (reader.Depth > MaxDepth)
                throw new ContentException(new(asset.DisplayPath, ((IXmlLineInfo)reader).LineNumber, $"Elements are nested more than {MaxDepth} deep"));
    }

    private static XmlReader Open(byte[] xml) => XmlReader.Create(new MemoryStream(xml), new() { DtdProcessing = DtdProcessing.Prohibit });
}
