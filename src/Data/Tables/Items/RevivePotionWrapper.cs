/*
 * Table of revive potions with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class RevivePotionWrapper : BaseGameData<RevivePotionData, string>;
