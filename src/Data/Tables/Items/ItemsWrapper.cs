/*
 * Table of stackable goods with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class ItemsWrapper : BaseGameData<ItemData, string>;
