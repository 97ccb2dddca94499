/*
 * Closes BaseGameData over ResearchStatData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class ResearchStatWrapper : BaseGameData<ResearchStatData, string>;
