/*
 * Closes BaseGameData over PlayerExperienceData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class PlayerExperienceWrapper : BaseGameData<PlayerExperienceData, int>;
