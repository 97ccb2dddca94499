namespace Brask.Client.Model;

/// <summary>The time for which a product's limit counts.</summary>
public enum ProductLimitType
{
    NONE = 0,
    DAILY = 1,
    WEEKLY = 2,
    MONTHLY = 3,
    ABSOLUTE = 4,
    LIMIT_BY_TIMEFRAME = 5,
    LIMIT_BY_OFFER = 6,
}
