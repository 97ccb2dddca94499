/*
 * Holds four distances, given one by one or read from JSON.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The space around a campaign.</summary>
public sealed class PaddingInfo(double top, double bottom, double left, double right)
{
    public PaddingInfo() : this(0, 0, 0, 0)
    {
    }

    /// <summary>
    /// Chains through the empty constructor, so all four start at 0 before Fill writes the values
    /// from the JSON.
    /// </summary>
    public PaddingInfo(JToken json) : this() => ReplyReader.Fill(this, json);

    [ReplyKey("top")] public double Top { get; set; } = top;
    [ReplyKey("bottom")] public double Bottom { get; set; } = bottom;
    [ReplyKey("left")] public double Left { get; set; } = left;
    [ReplyKey("right")] public double Right { get; set; } = right;
}
