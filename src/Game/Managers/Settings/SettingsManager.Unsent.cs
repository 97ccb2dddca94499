using Brask.Client;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

// Options that the server doesn't know yet wait on the device for the next sign-in: the same player's, if they were changed just
// before the game closed, and anybody's volumes, if they were last chosen on another server.
public sealed partial class SettingsManager
{
    private const string VolumesKey = "OPTIONS_LAST_VOLUMES";
    private const string UnsentVolumesKey = "UNSENT_OPTIONS_VOLUMES";

    private static string UnsentOptionsKey => "UNSENT_OPTIONS_" + ClientManager.Instance?.UserManager.User?.Id;

    /// <param name="settings">The settings file of the other server.</param>
    public static void TakeVolumesFrom(string settings)
    {
        if (Prefs.GetTextFrom(settings, VolumesKey) is { Length: > 0 } volumes)
            Prefs.SetText(UnsentVolumesKey, volumes);
    }

    /// <summary>For when the game is closing, and a request would no longer get out.</summary>
    public void KeepOptionsForNextSession()
    {
        RememberVolumes();
        Prefs.SetText(UnsentOptionsKey, JsonConvert.SerializeObject(Settings.Options));
    }

    private void RememberVolumes()
    {
        // What the player didn't touch comes from the server, which may have sent anything.
        if (Settings.Options is { musicVol: >= 0 and <= 1 and var music, sfxVol: >= 0 and <= 1 and var sfx, ambienceVol: >= 0 and <= 1 and var ambience })
            Prefs.SetText(VolumesKey, JsonConvert.SerializeObject(new { music, sfx, ambience }));
    }

    private void SendKeptOptions()
    {
        if (Take(UnsentVolumesKey) | Take(UnsentOptionsKey))
            SaveOptions();
    }

    /// <returns>Whether there were any.</returns>
    private bool Take(string key)
    {
        if (!Prefs.Has(key))
            return false;
        string kept = Prefs.GetText(key);
        Prefs.Delete(key);
        try
        {
            JsonConvert.PopulateObject(kept, Settings.Options);
            return true;
        }
        catch (JsonException failure)
        {
            LogManager.LogWarning("The options kept from the last session are damaged: " + failure.Message);
            return false;
        }
    }
}
