namespace ZorvSDK.StandIn;

/// <summary>Every session and token is the same sample: no text message is sent.</summary>
internal sealed class ZorvBackupAuthPlugin : StandInPlugin
{
    public ZorvBackupAuthPlugin()
    {
        foreach (string procedure in (string[])["Registration", "Authentication"])
        {
            Answer($"startBackupAuth{procedure}", _ => new { session = "stand-in-session" });
            Answer($"finishBackupAuth{procedure}", _ => new { token_id = "stand-in-token" });
        }
        Answer("getAuthTypes", _ => new { auth_types = (string[])["sms"] });
        Answer("getAuthTypeInfo", _ => new
        {
            phone_number = new { e164 = "+493023125000", country_code = "49", national_phone_number = "03023125000" },
        });
    }
}
