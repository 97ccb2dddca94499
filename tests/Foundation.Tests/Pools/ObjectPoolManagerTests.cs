/*
 * Checks how ObjectPoolManager lends, takes back and refuses objects. Pools are found by name and
 * asked for a type, and each test fills its own manager. Identity matters more than content here,
 * so Spark is an empty class and the checks compare references.
 */
using Brask.Pellam;

namespace Brask.Tests.Pools;

public class ObjectPoolManagerTests
{
    private readonly ObjectPoolManager pools = new();

    [Fact]
    public void The_object_that_was_idle_longest_is_lent_first()
    {
        pools.InitPool<Spark>("spark", 2);
        var first = pools.GetObject<Spark>("spark")!;
        var second = pools.GetObject<Spark>("spark")!;
        // The pool was made with two objects, so the third request has to create one.
        var grown = pools.GetObject<Spark>("spark")!;
        Assert.Equal(3, new HashSet<Spark> { first, second, grown }.Count);

        // Released in reverse, so the second has been idle longest and must come back first; a
        // stack would return the other one.
        pools.ReleaseObjects("spark", new List<Spark> { second, first });

        Assert.Same(second, pools.GetObject<Spark>("spark"));
        Assert.Same(first, pools.GetObject<Spark>("spark"));
    }

    [Fact]
    public void An_object_released_twice_goes_to_one_user_only()
    {
        pools.InitPool<Spark>("spark", 1);
        var spark = pools.GetObject<Spark>("spark");

        pools.ReleaseObject("spark", spark);
        pools.ReleaseObject("spark", spark);

        Assert.Same(spark, pools.GetObject<Spark>("spark"));
        // Had the second release counted, the same object would now be lent to two users.
        Assert.NotSame(spark, pools.GetObject<Spark>("spark"));
    }

    [Fact]
    public void A_pool_of_lists_lends_lists_with_room()
    {
        pools.InitPoolWithList<int>("numbers", 32, 1);

        Assert.Equal(32, pools.GetObject<List<int>>("numbers")!.Capacity);
        // The only list made in advance is already lent, so this one is new and must be empty as
        // well.
        Assert.Empty(pools.GetObject<List<int>>("numbers")!);
    }

    [Fact]
    public void A_pool_that_does_not_exist_lends_nothing()
    {
        pools.InitPool<Spark>("spark", 1);
        pools.DestroyObjectPool("spark");

        Assert.False(pools.ObjectPoolExists("spark"));
        Assert.Null(pools.GetObject<Spark>("spark"));
        // Releasing to a missing pool has to pass without an exception.
        pools.ReleaseObject("spark", new Spark());
    }

    [Fact]
    public void A_warm_pool_allocates_nothing()
    {
        pools.InitPool<Spark>("spark", 64);
        // The list has room for all 64, so its own growth cannot spoil the measurement.
        var lent = new List<Spark>(64);
        BorrowAll(lent);

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            BorrowAll(lent);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Borrows exactly as many objects as the warm pool holds; one more would make it grow and
    /// allocate. Clearing keeps the list's capacity for the next round.
    /// </summary>
    private void BorrowAll(List<Spark> lent)
    {
        for (int i = 0; i < 64; i++)
            lent.Add(pools.GetObject<Spark>("spark")!);
        pools.ReleaseObjects("spark", lent);
        lent.Clear();
    }

    private sealed class Spark;
}
