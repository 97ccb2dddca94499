using Brask.Client;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

// Options that were changed just before the game closed wait on the device for the same player's next sign-in.
public sealed partial class SettingsManager
{
    private static string UnsentOptionsKey => "UNSENT_OPTIONS_" + ClientManager.Instance?.UserManager.User?.Id;

    /// <summary>For when the game is closing, and a request would no longer get out.</summary>
    public void KeepOptionsForNextSession() => Prefs.SetText(UnsentOptionsKey, JsonConvert.SerializeObject(Settings.Options));

    private void SendKeptOptions()
    {
        if (!Prefs.Has(UnsentOptionsKey))
            return;
        string kept = Prefs.GetText(UnsentOptionsKey);
        Prefs.Delete(UnsentOptionsKey);
        try
        {
            JsonConvert.PopulateObject(kept, Settings.Options);
            SaveOptions();
        }
        catch (JsonException failure)
        {
            LogManager.LogWarning("The options kept from the last session are damaged: " + failure.Message);
        }
    }
}
