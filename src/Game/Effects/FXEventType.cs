/// <summary>
/// Labels an effect event; explicit numbers keep values fixed when members are reordered.
/// </summary>
public enum FXEventType
{
    END = 0,
    HIT = 1,
    CUSTOM = 2,
}
