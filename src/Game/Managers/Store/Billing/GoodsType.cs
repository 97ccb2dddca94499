/// <summary>The publisher's kinds of goods.</summary>
public enum GoodsType
{
    Consumable = 1,
    NonConsumable = 2,
    Subscription = 3,
    Subscription2 = 4,
}
