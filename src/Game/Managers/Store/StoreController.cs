namespace Quann.UI;

/// <summary>Names the sections of the older store.</summary>
public static class StoreController
{
    public enum Section
    {
        None = -1,
        Cards = 0,
        Offer = 1,
        Event = 2,
        Guild = 3,
        Chests = 4,
        HardCurrency = 5,
        SoftCurrency = 6,
        Tournament = 7,
    }
}
