/*
 * Turns a derived request object into XML text through its runtime type, and gives subclasses the
 * usual dispose pattern to override.
 */
using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace ZorvSDK.Sts;

/// <summary>A request body whose public properties become XML elements.</summary>
public abstract class StsBaseModel : IDisposable
{
    ~StsBaseModel() => Dispose(false);

    public string ToSerialize()
    {
        var xml = new StringBuilder();
        // The inner scope ends the writer, which buffers, before the text is read. The empty
        // namespace entry keeps the default xsi and xsd declarations off the root.
        using (var writer = XmlWriter.Create(xml, new XmlWriterSettings { OmitXmlDeclaration = true, Indent = true }))
            new XmlSerializer(GetType()).Serialize(writer, this, new XmlSerializerNamespaces([XmlQualifiedName.Empty]));
        return $"{xml}\r\n";
    }

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
    }
}
