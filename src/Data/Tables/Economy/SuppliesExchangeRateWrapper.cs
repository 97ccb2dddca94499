/*
 * Types the supplies price table; its lookups come from BaseGameData.
 */
namespace Brask.Client.Gamedata;

public sealed class SuppliesExchangeRateWrapper : BaseGameData<SuppliesCurrencyExchangeRateData, string>;
