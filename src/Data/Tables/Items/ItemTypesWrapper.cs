/*
 * Table of item types with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class ItemTypesWrapper : BaseGameData<ItemTypeData, string>;
