using Brask.Pellam;

namespace Brask.Tests.Spatial;

public class KDTreeTests
{
    private static readonly Plane plane = new();
    private readonly KDTree<Place> tree = new(plane);
    private readonly Random random = new(5);

    [Fact]
    public void The_closest_valid_item_is_found_also_among_items_in_one_line_or_one_place()
    {
        foreach (int width in new[] { 1, 4, 1000 })
        {
            var places = Enumerable.Range(0, 200).Select(i => new Place(random.Next(width), random.Next(1000), IsValid: i % 3 > 0)).ToList();
            tree.BuildTree(places);
            for (int i = 0; i < 200; i++)
            {
                var from = new Place(random.Next(-50, 1050), random.Next(-50, 1050), true);
                int radius = random.Next(300), distance = radius;
                tree.FindClosest(from, out var closest, ref distance);

                int nearest = places.Where(place => place.IsValid).Min(place => plane.KDTreeGetDistance(from, place));
                Assert.Equal(Math.Min(nearest, radius), distance);
                Assert.Equal(nearest < radius, closest != null);
                if (closest != null)
                    Assert.Equal(nearest, plane.KDTreeGetDistance(from, closest));
            }
        }
    }

    [Fact]
    public void Building_and_searching_again_allocates_nothing()
    {
        var places = Enumerable.Range(0, 300).Select(_ => new Place(random.Next(1000), random.Next(1000), true)).ToList();
        BuildAndSearch();
        BuildAndSearch();
        long before = GC.GetAllocatedBytesForCurrentThread();
        BuildAndSearch();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void BuildAndSearch()
        {
            int distance = int.MaxValue;
            tree.BuildTree(places);
            tree.FindClosest(places[7], out _, ref distance);
        }
    }

    [Fact]
    public void A_cleared_tree_finds_nothing()
    {
        var place = new Place(1, 1, true);
        tree.BuildTree([place]);
        tree.ClearTree();
        int distance = 10;
        tree.FindClosest(place, out var closest, ref distance);
        Assert.Equal((null, 10), (closest, distance));
    }

    private sealed record Place(int KDPosX, int KDPosY, bool IsValid) : IKDTreeItem
    {
        public string KDID => "";
    }

    private sealed class Plane : IKDTreeDelegate<Place>
    {
        public int KDTreeGetCompareValue(Place target, int compareIndex) => compareIndex % 2 == 0 ? target.KDPosX : target.KDPosY;

        public long KDTreeGetCompareValueSq(Place target, int compareIndex) => 0;

        public bool KDTreeIsValidNode(Place source, Place target) => target.IsValid;

        public bool KDTreeChooseEquivalent(Place source, Place? target1, Place target2) => false;

        public KDTreeBoundingBox KDTreeGetMaxBoundingBox() => new(0, 1000, 0, 1000);

        public bool KDTreeIsSameItem(Place itemA, Place itemB) => ReferenceEquals(itemA, itemB);

        public int KDTreeGetDistance(Place source, Place target) => KDTreeGetDistance(source.KDPosX, source.KDPosY, target.KDPosX, target.KDPosY);

        public int KDTreeGetDistance(int aX, int aY, int bX, int bY) => (int)Math.Sqrt(KDTreeGetDistanceSq(aX, aY, bX, bY));

        public long KDTreeGetDistanceSq(Place source, Place target) => 0;

        public long KDTreeGetDistanceSq(int aX, int aY, int bX, int bY) => (aX - bX) * (aX - bX) + (aY - bY) * (aY - bY);
    }
}
