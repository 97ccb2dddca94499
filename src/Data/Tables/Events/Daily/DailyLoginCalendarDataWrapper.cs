/*
 * Types the login calendar table, using string keys and inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyLoginCalendarDataWrapper : BaseGameData<DailyLoginCalendarData, string>;
