/*
 * Table of hero sort options with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class MercenarySortWrapper : BaseGameData<MercenarySortData, string>;
