namespace Brask.Client.Gamedata;

public sealed class CastleSectionWrapper : BaseGameData<CastleSectionData, string>
{
    /// <returns>The rooms that a rise of the player's level opens.</returns>
    public List<CastleSectionData> GetUnlockedRooms(int oldLevel, int newLevel) =>
        Items.FindAll(room => oldLevel < room.LevelRequirement && room.LevelRequirement <= newLevel);
}
