/*
 * Carries a character's server, key and name in both directions: a reply fills the keyed
 * properties, and ToParameter writes the same three keys for a request.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The character who is to receive goods.</summary>
public sealed class RecipientInfo(int gameServerId, string? characterKey, string? characterName) : ReplyRecord
{
    /// <summary>
    /// Starts with server 0 and null texts, which are the values that ToParameter leaves out.
    /// </summary>
    public RecipientInfo() : this(0, null, null)
    {
    }

    [ReplyKey("game_server_id")] public int ServerId { get; set; } = gameServerId;
    [ReplyKey("char_key")] public string? CharacterKey { get; set; } = characterKey;
    [ReplyKey("char_name")] public string? CharacterName { get; set; } = characterName;

    /// <summary>The form in which it is sent: only what is set.</summary>
    internal Dictionary<string, object> ToParameter()
    {
        var members = new Dictionary<string, object>();
        // An id of 0 or less counts as not set: server 0 with key "k1" and no name gives a
        // dictionary with char_key alone.
        if (ServerId > 0)
            members["game_server_id"] = ServerId;
        if (!string.IsNullOrEmpty(CharacterKey))
            members["char_key"] = CharacterKey;
        if (!string.IsNullOrEmpty(CharacterName))
            members["char_name"] = CharacterName;
        // If nothing is set this is an empty dictionary, not null.
        return members;
    }
}
