using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>An XML file being read, with line numbers and the bundle in which its ids are resolved.</summary>
internal sealed class XmlFile
{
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
            using var reader = XmlReader.Create(new MemoryStream(asset.ReadBytes()), new() { DtdProcessing = DtdProcessing.Prohibit });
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
}
