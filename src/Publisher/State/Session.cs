using System.Globalization;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

namespace ZorvSDK.Core;

/// <summary>The platform session of the REST client.</summary>
public sealed class Session
{
    private const string GuestTokenKey = "ZorvSDK.Core.Session.guest_authn_token";

    private Session()
    {
    }

    public static Session Instance { get; } = new();

    public string? Id { get; set; }

    public string? Secret { get; set; }

    public DateTime? ExpireDateTime { get; set; }

    public string? GameAccountId { get; set; }

    public string? UserId { get; set; }

    public string? LoginName { get; set; }

    /// <summary>Stored encrypted, so it survives restarts. Null removes it.</summary>
    public string? GuestAuthnToken
    {
        get => EncryptedPlayerPrefs.GetString(GuestTokenKey) is { Length: > 0 } token ? token : null;
        set
        {
            if (value is null)
                EncryptedPlayerPrefs.DeleteKey(GuestTokenKey);
            else
                EncryptedPlayerPrefs.SetString(GuestTokenKey, value);
            EncryptedPlayerPrefs.Save();
        }
    }

    public bool IsReady() => !string.IsNullOrEmpty(Id);

    public bool IsReadyGuestAuthnToken() => GuestAuthnToken != null;

    /// <summary>Takes over the members that are present. An unreadable text clears the session.</summary>
    public bool Parse(string jsonString)
    {
        try
        {
            var json = SdkJson.ParseObject(jsonString);
            Id = json["session"]?.AsText() ?? Id;
            Secret = json["session_secret"]?.AsText() ?? Secret;
            if (json["expire_at"] is { } expiry)
                ExpireDateTime = DateTime.Parse(expiry.AsText(), CultureInfo.InvariantCulture);
            GameAccountId = json["game_account_id"]?.AsText() ?? GameAccountId;
            UserId = json["user_id"]?.AsText() ?? UserId;
            LoginName = json["login_name"]?.AsText() ?? LoginName;
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            // The message may quote the secret.
            Log.Error($"The session cannot be read: {error.GetType().Name}");
            Clear();
            return false;
        }
    }

    /// <summary>Keeps <see cref="UserId"/> and the guest token.</summary>
    public void Clear()
    {
        Id = Secret = GameAccountId = LoginName = null;
        ExpireDateTime = null;
    }
}
