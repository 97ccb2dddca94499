using System.Globalization;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik;

/// <summary>Keeps server times (Unix seconds) in the preferences. They are stored as text: a float would be up to a minute off.</summary>
internal static class ServerTimePrefs
{
    public static double Now => ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    /// <returns>0 when none is stored.</returns>
    public static double Get(string key) => double.TryParse(Prefs.GetText(key), CultureInfo.InvariantCulture, out double time) ? time : 0;

    public static void SetFromNow(string key, double seconds) => Prefs.SetText(key, (Now + seconds).ToString("R", CultureInfo.InvariantCulture));
}
