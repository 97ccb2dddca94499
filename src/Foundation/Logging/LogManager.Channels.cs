/*
 * Decides which channels reach the log, through one switch per channel, held in memory and
 * mirrored as JSON text under a single preference key. UsePreferences loads the switches,
 * ToggleChannel changes and saves them, and LogInternal asks IsChannelOn before it writes. The
 * dictionary is used under stateLock, but the preferences are called outside it.
 */
using Newtonsoft.Json;

namespace Brask.Pellam;

// Each channel has a switch, kept in the preferences.
public sealed partial class LogManager
{
    public const string LOG_MANAGER_PLAYER_PREFS_KEY = "LOG_MANAGER_PLAYER_PREFS_KEY";

    private readonly Dictionary<LogChannel, bool> ChannelDict =
        Enum.GetValues<LogChannel>().ToDictionary(channel => channel, _ => true);

    private ILogPreferences? preferences;

    /// <summary>Loads the stored channel switches. Until then every channel is on.</summary>
    public void UsePreferences(ILogPreferences store)
    {
        preferences = store;
        SetUpChannelPrefs();
    }

    /// <summary>
    /// A refused channel is reported straight to the sink, so this error appears whatever the
    /// switches say.
    /// </summary>
    public static void ToggleChannel(LogChannel channel, bool toggle)
    {
        if (Instance.TrySwitch(channel, toggle))
            Instance.SaveChannelPrefs();
        else
            Instance.Sink.Write(LogType.ERROR, "LogManager does not contain channel: " + channel);
    }

    /// <summary>
    /// Stored switches replace those in memory. With no preferences set, every channel comes back
    /// on.
    /// </summary>
    public static void UpdateChannels()
    {
        Instance.SetUpChannelPrefs();
        Instance.SaveChannelPrefs();
    }

    private void SetUpChannelPrefs()
    {
        var stored = ReadChannelPrefs();
        bool isComplete = true;
        lock (stateLock)
        {
            foreach (var channel in Enum.GetValues<LogChannel>())
            {
                // A channel absent from the stored text, such as one newly added to the enum, is
                // switched on, and the completed set is saved afterwards.
                isComplete &= stored.ContainsKey(channel);
                ChannelDict[channel] = stored.GetValueOrDefault(channel, true);
            }
        }
        if (!isComplete)
            SaveChannelPrefs();
    }

    private void SaveChannelPrefs()
    {
        string switches;
        // The text is built under the lock so that it shows one consistent state; the store is
        // called after release, so a slow one doesn't hold up logging threads.
        lock (stateLock)
            switches = JsonConvert.SerializeObject(ChannelDict, Formatting.None);
        preferences?.Write(LOG_MANAGER_PLAYER_PREFS_KEY, switches);
    }

    // Unreadable switches count as missing: the log must not fail over them.
    private Dictionary<LogChannel, bool> ReadChannelPrefs()
    {
        if (preferences?.Read(LOG_MANAGER_PLAYER_PREFS_KEY) is not { } text)
            return [];
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<LogChannel, bool>>(text) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private bool IsChannelOn(LogChannel channel)
    {
        // A value outside the enum has no entry and counts as off.
        lock (stateLock)
            return ChannelDict.GetValueOrDefault(channel);
    }

    private bool TrySwitch(LogChannel channel, bool toggle)
    {
        lock (stateLock)
        {
            if (!ChannelDict.ContainsKey(channel))
                return false;
            ChannelDict[channel] = toggle;
            return true;
        }
    }
}
