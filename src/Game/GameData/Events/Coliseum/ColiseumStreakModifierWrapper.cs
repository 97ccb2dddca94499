/*
 * Closes BaseGameData over ColiseumStreakModifier and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumStreakModifierWrapper : BaseGameData<ColiseumStreakModifier, int>;
