/*
 * Pins two orders: where SimSort puts items with equal keys, and how a .NET dictionary lists its
 * keys after removals. The sort is not stable. An item therefore consists of a key that is
 * compared and a tag that is not, which makes the places of equal items visible.
 */
namespace Brask.Tests.Core;

public class SimSortTests
{
    /// <summary>
    /// Equal items may change places: in "1a 1b 0c" the 0c moves to the front and the two others
    /// come out reversed.
    /// </summary>
    [Theory]
    [InlineData("1a 1b", "1a 1b")]
    [InlineData("2a 1b", "1b 2a")]
    [InlineData("1a 1b 0c", "0c 1b 1a")]
    [InlineData("1a 0b 1c 0d 1e", "0b 0d 1a 1c 1e")]
    public void Equal_keys_end_in_the_order_that_battles_rely_on(string before, string after) =>
        Assert.Equal(after, string.Join(' ', Sort(before.Split(' '))));

    [Fact]
    public void Long_lists_are_partitioned()
    {
        // The 200 items share 97 keys, so keys repeat; item 1 becomes "62:001".
        var keys = Enumerable.Range(0, 200).Select(i => $"{i * 7919 % 97:D2}:{i:D3}").ToArray();
        var sorted = Sort(keys);
        // First the keys have to be in order, then the items have to be the same as before, none
        // lost or doubled.
        Assert.Equal(keys.Select(Key).Order(), sorted.Select(Key));
        Assert.Equal(keys.Order(), sorted.Order());
    }

    [Fact]
    public void Seventeen_equal_keys_change_places() =>
        Assert.Equal("aonmlkjpigfedcbhq", string.Concat(Sort([.. "abcdefghijklmnopq".Select(c => $"0{c}")])).Replace("0", ""));

    // .NET's dictionary hands out the slot freed last; agents are walked in this order.
    [Fact]
    public void A_dictionary_reuses_the_slot_freed_last()
    {
        Dictionary<int, int> slots = new() { [1] = 0, [2] = 0, [3] = 0, [4] = 0 };
        // Key 1 frees the first slot, then 3 the third. So 5 takes the third, 6 the first, and 7
        // finds no free slot and goes to the end.
        slots.Remove(1);
        slots.Remove(3);
        slots.Add(5, 0);
        slots.Add(6, 0);
        slots.Add(7, 0);
        Assert.Equal([6, 2, 5, 4, 7], slots.Keys);
    }

    private static List<string> Sort(string[] items)
    {
        List<string> list = [];
        foreach (string item in items)
            list.Add(item);
        SimSort.Sort(list, new ByKey());
        return list;
    }

    private static string Key(string item) => item.Split(':')[0];

    private readonly struct ByKey : IComparer<string>
    {
        /// <summary>
        /// Items with a colon have keys of two digits, the others of one; the tag behind the key
        /// stays out of the comparison.
        /// </summary>
        public int Compare(string? a, string? b) => string.CompareOrdinal(a, 0, b, 0, a!.Contains(':') ? 2 : 1);
    }
}
