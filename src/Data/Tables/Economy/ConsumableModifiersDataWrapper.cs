/*
 * Types the consumables table: string keys, with lookups inherited from BaseGameData.
 */
namespace Brask.Client.Gamedata;

public sealed class ConsumableModifiersDataWrapper : BaseGameData<ConsumableModifiersData, string>;
