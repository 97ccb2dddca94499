using System.Globalization;
using System.Xml.Linq;

namespace ZorvSDK.Sts.Model;

/// <summary>The account that is signed in.</summary>
public sealed class ReplyAuthLoginFinish : StsMessageBody
{
    public int UserCenter { get; set; }

    public List<int>? Roles { get; set; }

    public string? PresenceId { get; set; }

    public string? UserName { get; set; }

    public string? Status { get; set; }

    public List<string>? Aliases { get; set; }

    public ExternalAccount? ExternalAccount { get; set; }

    public string? AccessMask { get; set; }

    public List<string>? PcCafe { get; set; }

    public List<License>? Licenses { get; set; }

    public string? GameAccountId { get; set; }

    public static ReplyAuthLoginFinish Load(string? body)
    {
        var reply = Parse(body);
        return new ReplyAuthLoginFinish
        {
            UserCenter = reply.Element("UserCenter") is { } userCenter ? ReadInt(userCenter) : 0,
            Roles = ReadList(reply.Element("Roles"), ReadInt),
            PresenceId = reply.Element("PresenceId")?.Value,
            UserName = reply.Element("UserName")?.Value,
            Status = reply.Element("Status")?.Value,
            Aliases = ReadList(reply.Element("Aliases"), alias => alias.Value),
            ExternalAccount = reply.Element("ExternalAccount") is { } account ? ExternalAccount.Load(account) : null,
            AccessMask = reply.Element("AccessMask")?.Value,
            PcCafe = ReadList(reply.Element("PcCafe"), cafe => cafe.Value),
            Licenses = ReadList(reply.Element("Licenses"), License.Load),
            GameAccountId = reply.Element("UserId")?.Value,
        };
    }

    private static int ReadInt(XElement element) => int.Parse(element.Value, CultureInfo.InvariantCulture);

    private static List<T>? ReadList<T>(XElement? list, Func<XElement, T> read) => list?.Elements().Select(read).ToList();
}
