/*
 * Table of hero filter groups with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class MercenaryFilterTypeWrapper : BaseGameData<MercenaryFilterTypeData, string>;
