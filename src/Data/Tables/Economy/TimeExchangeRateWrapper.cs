/*
 * Types the table of time-skip prices, adding no lookups of its own.
 */
namespace Brask.Client.Gamedata;

public sealed class TimeExchangeRateWrapper : BaseGameData<TimeExchangeRateData, string>;
