/*
 * Types the soft currency price table; its lookups come from BaseGameData.
 */
namespace Brask.Client.Gamedata;

public sealed class SoftCurrencyExchangeRateWrapper : BaseGameData<SoftCurrencyExchangeRateData, string>;
