/*
 * Stores a channel's switch as the integer 1 or 0 under a key that contains the enum member's
 * name, such as channelAI, so renaming a member loses its stored switch.
 */
using Engine;

namespace Brask;

/// <summary>Keeps the debug channels' switches in the preferences.</summary>
public static class DebugChannelUtility
{
    public static string FormatChannelPref(DebugChannel channel) => $"channel{channel}";

    public static bool HasChannelPref(DebugChannel channel) => Prefs.Has(FormatChannelPref(channel));

    public static bool GetChannelPref(DebugChannel channel) => Prefs.GetInt(FormatChannelPref(channel)) != 0;

    public static void SetChannelPref(DebugChannel channel, bool on) => Prefs.SetInt(FormatChannelPref(channel), on ? 1 : 0);
}
