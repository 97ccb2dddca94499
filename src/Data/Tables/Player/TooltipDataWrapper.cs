/*
 * Gives the loading-screen tips a table of their own, keyed by string.
 */
namespace Brask.Client.Gamedata;

public sealed class TooltipDataWrapper : BaseGameData<TooltipData, string>;
