/*
 * Table of might curves with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class MightWrapper : BaseGameData<MightData, string>;
