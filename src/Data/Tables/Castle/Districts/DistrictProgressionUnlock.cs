/*
 * Turns a feature string or a buff with its power into the id, text id, icon and value of an
 * unlock.
 */
namespace Brask.Client.Gamedata;

/// <summary>What a district's new level opens or strengthens.</summary>
public sealed record DistrictProgressionUnlock
{
    /// <param name="featureUnlock">A feature and its number, such as "slots_3".</param>
    public DistrictProgressionUnlock(string featureUnlock)
    {
        // The last underscore separates the number, so "big_slots_3" gives "big_slots" and 3.
        // Without an underscore after the first character, the value is -1 and the type stays
        // empty.
        int end = featureUnlock.LastIndexOf('_');
        if (end <= 0)
            Value = -1;
        else if (GamedataNumbers.TryParse(featureUnlock[(end + 1)..], out int value))
            (UnlockType, Value) = (featureUnlock[..end], value);

        Id = featureUnlock;
        LocId = $"ID_UNLOCK_{UnlockType.ToUpperInvariant()}";
        Icon = UnlockType;
    }

    /// <summary>
    /// The power comes separately, so the buff's name is kept whole, underscores included.
    /// </summary>
    public DistrictProgressionUnlock(string buffUnlock, int power)
    {
        Id = Icon = UnlockType = buffUnlock;
        LocId = $"ID_{buffUnlock.ToUpperInvariant()}";
        Value = power;
    }

    public string Id { get; }
    public string LocId { get; }
    public string Icon { get; }
    public string UnlockType { get; } = "";
    public int Value { get; }
}
