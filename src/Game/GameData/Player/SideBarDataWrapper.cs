/*
 * Closes BaseGameData over SideBarData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class SideBarDataWrapper : BaseGameData<SideBarData, string>;
