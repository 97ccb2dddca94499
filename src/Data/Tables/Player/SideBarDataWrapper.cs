/*
 * Selects the entries whose SidebarIds contain a given id, so one entry can appear in several side
 * bars.
 */
namespace Brask.Client.Gamedata;

public sealed class SideBarDataWrapper : BaseGameData<SideBarData, string>
{
    public List<SideBarData> GetDataForSidebarId(string sidebarId) =>
        Items.FindAll(entry => entry.SidebarIds.Contains(sidebarId));
}
