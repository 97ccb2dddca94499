using System.Text;
using Engine;
using Newtonsoft.Json;

namespace Brask.Pellam;

// Objects stored in the preferences. The caller names the type, so stored data never decides what is instantiated.
public static partial class Utilities
{
    public static void Save<T>(string prefKey, T record) =>
        Prefs.SetText(prefKey, Convert.ToBase64String(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(record))));

    /// <returns>Null when the key is absent.</returns>
    public static T? Load<T>(string prefKey) where T : class => Prefs.Has(prefKey)
        ? JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(Convert.FromBase64String(Prefs.GetText(prefKey))))
        : null;
}
