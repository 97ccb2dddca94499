using Brask.Client.Gamedata;

namespace Brask.Sarvik.UI;

/// <summary>Presents the castle rooms that a new level has unlocked.</summary>
public sealed class RoomUnlockNotifier : BaseNotifier
{
    public sealed class Config : BaseConfig
    {
        public List<CastleSectionData> Rooms = [];
    }
}
