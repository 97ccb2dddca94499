namespace Brask;

/// <summary>An on/off switch for each debug channel.</summary>
public static class DebugChannelManager
{
    private static readonly bool[] channels = new bool[(int)DebugChannel.DBG_NUM_CHANNELS];

    /// <summary>Loads the stored switches. Only the general channel is on by default.</summary>
    public static void Init()
    {
        for (var channel = DebugChannel.DBG_GENERAL; channel < DebugChannel.DBG_NUM_CHANNELS; channel++)
        {
            channels[(int)channel] = DebugChannelUtility.HasChannelPref(channel)
                ? DebugChannelUtility.GetChannelPref(channel)
                : channel == DebugChannel.DBG_GENERAL;
        }
    }

    public static bool ChannelEnabled(DebugChannel channel) => channels[(int)channel];

    /// <summary>Lasts until the next <see cref="Init"/>.</summary>
    public static void EnableChannel(DebugChannel channel) => channels[(int)channel] = true;

    /// <inheritdoc cref="EnableChannel"/>
    public static void DisableChannel(DebugChannel channel) => channels[(int)channel] = false;
}
