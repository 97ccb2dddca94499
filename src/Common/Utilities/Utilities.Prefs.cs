using System.Text;
using Engine;
using Newtonsoft.Json;

namespace Brask.Pellam;

// Records in the player's settings. The reader names the class it expects: stored data never chooses what is made.
public static partial class Utilities
{
    public static void Save<T>(string prefKey, T record) =>
        Prefs.SetText(prefKey, Convert.ToBase64String(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(record))));

    /// <returns>Nothing when the key is absent.</returns>
    public static T? Load<T>(string prefKey) where T : class => Prefs.Has(prefKey)
        ? JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(Convert.FromBase64String(Prefs.GetText(prefKey))))
        : null;
}
