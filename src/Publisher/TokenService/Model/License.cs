using System.Globalization;
using System.Xml.Linq;

namespace ZorvSDK.Sts.Model;

public sealed record License(long LinceseId, bool Activation)
{
    internal static License Load(XElement element) => new(
        long.Parse(element.Element("LicenseId")?.Value ?? "0", CultureInfo.InvariantCulture),
        bool.Parse(element.Element("Activation")?.Value ?? "false"));

    public override string ToString() => $"[License: LinceseId={LinceseId}, Activation={Activation}]";
}
