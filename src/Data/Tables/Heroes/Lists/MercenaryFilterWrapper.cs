/*
 * Table of single hero filters with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class MercenaryFilterWrapper : BaseGameData<MercenaryFilterData, string>;
