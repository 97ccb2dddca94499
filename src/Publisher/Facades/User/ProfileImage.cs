/*
 * Links a sign-in provider to the user's picture there. The static loaders fill one object or a
 * list through ReplyReader, which goes by the keys on the properties.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>A user's picture at one of the sign-in providers.</summary>
public sealed class ProfileImage : IMessageBody
{
    [ReplyKey("profile_provider", ValueKind.EnumName, Required = true)] public AuthProviderCode AuthProviderCode { get; set; }
    /// <summary>
    /// Starts as an empty Image, so it is not null even before it is filled.
    /// </summary>
    [ReplyKey("image", Required = true)] public Image Image { get; set; } = new();

    public static ProfileImage LoadObjectFromJson(JToken json) => ReplyReader.Fill(new ProfileImage(), json);

    public static List<ProfileImage> LoadListFromJson(JToken? json) => ReplyReader.ReadList<ProfileImage>(json);
}
