/*
 * Packs rectangles into horizontal shelves stacked from the top of the texture, where each shelf
 * tracks its free horizontal gaps. TryAllocate takes the lowest suitable shelf or opens a new one
 * at the end of the stack. Free finds the shelf by y and returns the range to its gaps, so it
 * needs exactly the position and size that were allocated.
 */
namespace Engine;

/// <summary>One atlas texture, with a shelf allocator.</summary>
internal sealed class AtlasPage() : Texture(SIDE, SIDE)
{
    public const int SIDE = 2048;

    private readonly List<Shelf> shelves = [];
    private int top;

    /// <summary>The allocated pixels, including borders.</summary>
    public int Used { get; private set; }

    /// <summary>Allocates a rectangle. The size includes the borders.</summary>
    public bool TryAllocate(int width, int height, out int x, out int y)
    {
        int shelfHeight = RoundUp(height);
        Shelf? best = null;
        // A shelf in use may be at most a quarter taller than the rounded height, which limits
        // waste; an empty one may have any sufficient height. For height 30, rounded to 32, used
        // shelves up to 40 qualify.
        foreach (var shelf in shelves)
            if (shelf.Height >= height && (shelf.Height <= shelfHeight * 5 / 4 || shelf.IsEmpty)
                && (best is null || shelf.Height < best.Height) && shelf.HasRoom(width))
                best = shelf;
        if (best is null && top + shelfHeight <= SIDE)
        {
            best = new(top, shelfHeight);
            shelves.Add(best);
            top += shelfHeight;
        }
        x = best?.Allocate(width) ?? 0;
        y = best?.Y ?? 0;
        if (best is not null)
            Used += width * height;
        return best is not null;
    }

    public void Free(int x, int y, int width, int height)
    {
        Used -= width * height;
        shelves.Find(shelf => shelf.Y == y)!.Free(x, width);
        // Only empty shelves at the end of the stack can go, since top marks where the next one
        // starts. Empty ones in between stay for reuse.
        while (shelves.Count > 0 && shelves[^1].IsEmpty)
        {
            top = shelves[^1].Y;
            shelves.RemoveAt(shelves.Count - 1);
        }
    }

    // Rounding to a few heights makes freed slots reusable.
    private static int RoundUp(int height)
    {
        // For example, 30 becomes 32, 70 becomes 80 and 300 becomes 320.
        int step = height <= 64 ? 4 : height <= 256 ? 16 : 64;
        return (height + step - 1) / step * step;
    }

    private sealed class Shelf(int y, int height)
    {
        /// <summary>
        /// Sorted by start and never touching, so an empty shelf is exactly one full-width gap.
        /// </summary>
        private readonly List<(int Start, int End)> gaps = [(0, SIDE)];

        public int Y => y;
        public int Height => height;
        public bool IsEmpty => gaps is [(0, SIDE)];

        public bool HasRoom(int width)
        {
            foreach (var (start, end) in gaps)
                if (end - start >= width)
                    return true;
            return false;
        }

        public int Allocate(int width)
        {
            for (int i = 0; i < gaps.Count; i++)
            {
                var (start, end) = gaps[i];
                if (end - start < width)
                    continue;
                if (end - start == width)
                    gaps.RemoveAt(i);
                else
                    gaps[i] = (start + width, end);
                return start;
            }
            throw new InvalidOperationException($"The shelf has no gap of {width} pixels");
        }

        public void Free(int x, int width)
        {
            int at = 0;
            while (at < gaps.Count && gaps[at].Start < x)
                at++;
            gaps.Insert(at, (x, x + width));
            // Merges with the right neighbour, then the left. Freeing 10 to 20 between gaps 0 to
            // 10 and 20 to 2048 gives 10 to 2048, then 0 to 2048.
            if (at + 1 < gaps.Count && gaps[at + 1].Start == x + width)
            {
                gaps[at] = (x, gaps[at + 1].End);
                gaps.RemoveAt(at + 1);
            }
            if (at > 0 && gaps[at - 1].End == x)
            {
                gaps[at - 1] = (gaps[at - 1].Start, gaps[at].End);
                gaps.RemoveAt(at);
            }
        }
    }
}
