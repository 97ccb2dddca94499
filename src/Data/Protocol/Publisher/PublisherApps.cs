namespace Brask.Client;

/// <summary>The ids under which the publisher's platform knows our services.</summary>
public static class PublisherApps
{
    /// <summary>The game server accepts only authentication tokens that were issued for this id.</summary>
    public const string GameServer = "c58a27d4-0e93-41b6-8f7a-6b24d90e3c15";
}
