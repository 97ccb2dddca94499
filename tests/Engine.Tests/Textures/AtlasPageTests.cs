/*
 * Allocates and frees random areas of one atlas page for 4000 rounds and checks each new area
 * against those still taken. The seed is fixed, so a failure repeats. A refused allocation is no
 * failure; the round just passes.
 */
namespace Engine.Tests.Textures;

public sealed class AtlasPageTests
{
    [Fact]
    public void Allocated_areas_never_overlap_and_can_all_be_reused()
    {
        var random = new Random(7);
        var page = new AtlasPage();
        var taken = new List<(int X, int Y, int Width, int Height)>();
        for (int round = 0; round < 4000; round++)
        {
            if (taken.Count > 300 || (taken.Count > 0 && random.Next(3) == 0))
            {
                int at = random.Next(taken.Count);
                var (x, y, width, height) = taken[at];
                page.Free(x, y, width, height);
                taken.RemoveAt(at);
            }
            else
            {
                int width = random.Next(4, 200), height = random.Next(4, 200);
                if (page.TryAllocate(width, height, out int x, out int y))
                {
                    Assert.InRange(x + width, 0, AtlasPage.SIDE);
                    Assert.InRange(y + height, 0, AtlasPage.SIDE);
                    // Areas may touch: where one ends at x = 10, another may start at 10.
                    Assert.DoesNotContain(taken, other =>
                        x < other.X + other.Width && other.X < x + width && y < other.Y + other.Height && other.Y < y + height);
                    taken.Add((x, y, width, height));
                }
            }
        }
        foreach (var (x, y, width, height) in taken)
            page.Free(x, y, width, height);
        Assert.Equal(0, page.Used);
        // The whole page fits as one area only if freed neighbours have merged again.
        Assert.True(page.TryAllocate(AtlasPage.SIDE, AtlasPage.SIDE, out _, out _));
    }
}
