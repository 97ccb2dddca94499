using System.Xml;
using System.Xml.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Sts.Model;

/// <summary>The base of the replies' XML bodies. An absent element leaves its property at the default.</summary>
public abstract class StsMessageBody : IMessageBody, IDisposable
{
    public virtual void Dispose()
    {
    }

    internal static XElement Parse(string? body)
    {
        // A document type could name files, or grow without end.
        using var reader = XmlReader.Create(new StringReader(body ?? ""), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
        return XElement.Load(reader);
    }
}
