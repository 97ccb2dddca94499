using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>One campaign.</summary>
public sealed class CampaignInfo : ReplyItem<CampaignInfo>
{
    /// <summary>The smallest is shown first.</summary>
    [ReplyKey("order", ValueKind.Truncated, Required = true)] public int Order { get; set; }

    [ReplyKey("id")] public string? Id { get; set; }
    [ReplyKey("eType", ValueKind.Truncated, Required = true)] public CampaignViewType ViewType { get; set; }

    /// <summary>The template's number within the view type.</summary>
    [ReplyKey("template", ValueKind.Truncated, Required = true)] public int TemplateType { get; set; }

    /// <summary>The template's values as JSON text.</summary>
    [ReplyKey("values", ValueKind.JsonText, Required = true)] public string TemplateValues { get; set; } = "";

    [ReplyKey("alpha")] public double Alpha { get; set; }
    [ReplyKey("padding")] public PaddingInfo? Padding { get; set; }
}
