/*
 * Table of playerless support heroes with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class SupportMercenaryWrapper : BaseGameData<SupportMercenaryData, string>;
