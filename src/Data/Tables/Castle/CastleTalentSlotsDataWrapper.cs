/*
 * Finds the castle's hero and talent slots by room, by type or by both. Each search scans the
 * whole table and returns a new list in table order, not sorted by Order, and empty when nothing
 * matches.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleTalentSlotsDataWrapper : BaseGameData<CastleTalentSlotsData, int>
{
    public List<CastleTalentSlotsData> FindBySection(string section) => Items.FindAll(slot => slot.Section == section);

    public List<CastleTalentSlotsData> FindByType(int type) => Items.FindAll(slot => slot.Type == type);

    public List<CastleTalentSlotsData> FindBySectionAndType(string section, int type) =>
        Items.FindAll(slot => slot.Section == section && slot.Type == type);
}
