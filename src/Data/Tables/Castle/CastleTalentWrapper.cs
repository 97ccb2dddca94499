/*
 * Finds castle talents by slot type or place of use, scanning the whole table each time.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleTalentWrapper : BaseGameData<CastleTalentData, string>
{
    public List<CastleTalentData> FindByType(int type) => Items.FindAll(talent => talent.Slot == type);

    /// <summary>
    /// A talent that lists both places is found under either; the match is case-sensitive.
    /// </summary>
    public List<CastleTalentData> FindByLocation(string location) =>
        Items.FindAll(talent => talent.UseLocation.Contains(location));
}
