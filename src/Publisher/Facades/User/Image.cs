/*
 * Holds the address of a picture and of its thumbnail. The static loaders read one image from a
 * text or a parsed token, or a whole list, and leave the work to ReplyReader.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>A picture on the platform.</summary>
public sealed class Image : IMessageBody
{
    [ReplyKey("url", Required = true)] public string Url { get; set; } = "";
    /// <summary>
    /// The key is required, yet the value can be null, so test it before use.
    /// </summary>
    [ReplyKey("thumbnail_url", ValueKind.OrNull, Required = true)] public string? ThumbnailUrl { get; set; }

    public static Image LoadObjectFromJson(string json) => LoadObjectFromJson(SdkJson.Parse(json));

    public static Image LoadObjectFromJson(JToken json) => ReplyReader.Fill(new Image(), json);

    public static List<Image> LoadListFromJson(JToken? json) => ReplyReader.ReadList<Image>(json);
}
