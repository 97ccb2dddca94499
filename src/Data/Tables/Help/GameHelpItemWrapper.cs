/*
 * Help items with string keys, searched by page or by page and zone.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpItemWrapper : BaseGameData<GameHelpItem, string>
{
    public List<GameHelpItem> GetItemsByEntry(string entryId) => Items.FindAll(item => item.EntryId == entryId);

    /// <summary>
    /// Zones count from 1: pass 1 for ZoneConfigs[0].
    /// </summary>
    public List<GameHelpItem> GetItemsByEntryAndZone(string entryId, int zone) =>
        Items.FindAll(item => item.EntryId == entryId && item.LayoutZone == zone);
}
