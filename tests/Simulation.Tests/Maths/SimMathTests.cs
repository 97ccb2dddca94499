/*
 * Fixes the exact results of SimMath's fixed-point functions, including their small errors,
 * together with the geometry built on them. Angles are radians in raw FInt units, so 1608 is a
 * quarter turn and 6434 a full one. A more precise implementation would fail here, because the
 * expected values are those of the approximation.
 */
namespace Brask.Tests.Maths;

public class SimMathTests
{
    private static FInt Raw(long raw) => FInt.Create(raw);

    /// <summary>
    /// The sine of 0 is 13, about 0.013, instead of 0; half a turn gives -13, and a full turn comes
    /// back to 13.
    /// </summary>
    [Theory]
    [InlineData(0, 13)]
    [InlineData(1608, 1024)]
    [InlineData(3217, -13)]
    [InlineData(6434, 13)]
    [InlineData(-1608, -1024)]
    public void Sine_comes_from_the_table(long angle, long sine) => Assert.Equal(sine, SimMath.Sin(Raw(angle)).RawValue);

    [Fact]
    public void Every_angle_has_a_sine()
    {
        // The range goes a little beyond a full turn of 6434 in both directions, so wrapping and
        // negative angles are covered as well.
        for (int raw = -7000; raw <= 7000; raw++)
            Assert.InRange(SimMath.Sin(Raw(raw)).RawValue, -1024, 1024);
    }

    /// <summary>
    /// The vertical part comes first. Along the horizontal axis the result is off by 8: 8 instead
    /// of 0, and 3209 instead of 3217. The zero vector gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 1608)]
    [InlineData(-1, 0, -1608)]
    [InlineData(0, 1, 8)]
    [InlineData(0, -1, 3209)]
    public void The_angle_of_a_vector(int vertical, int horizontal, long angle) =>
        Assert.Equal(angle, SimMath.Atan2((FInt)vertical, (FInt)horizontal).RawValue);

    /// <summary>
    /// Raw 4096 is 4 and its root 2 is raw 2048. For 25,000 the root is 161,908.6 in raw units, cut
    /// to 161,908.
    /// </summary>
    [Theory]
    [InlineData(-1024, 0)]
    [InlineData(0, 0)]
    [InlineData(4096, 2048)]
    [InlineData(102400, 10240)]
    [InlineData(25_600_000, 161_908)]
    public void A_square_root_is_rounded_down_and_a_negative_number_has_none(long raw, long root) => Assert.Equal(root, SimMath.Sqrt(Raw(raw)).RawValue);

    /// <summary>
    /// The root of 10,000 comes out as 99, not 100, so callers cannot count on exact squares.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    [InlineData(10_000, 99)]
    public void The_coarse_square_root_may_be_one_too_small(int value, int root) => Assert.Equal((FInt)root, SimMath.Sqrt2((FInt)value));

    /// <summary>
    /// Raw 2560 is 2.5 and goes to 2, 3584 is 3.5 and goes to 4; 2561 lies just above the half and
    /// goes to 3.
    /// </summary>
    [Theory]
    [InlineData(2560, 2)]
    [InlineData(3584, 4)]
    [InlineData(-512, 0)]
    [InlineData(2561, 3)]
    public void Halves_are_rounded_to_even(long raw, int rounded) => Assert.Equal(rounded, SimMath.RoundToInt(Raw(raw)));

    [Fact]
    public void A_line_stops_from_one_side_only()
    {
        FIntVector2 left = new(-10, 0), right = new(10, 0), bottom = new(0, -10), top = new(0, 10);

        bool there = SimMath.LineIntersection(left, right, top, bottom, out var crossing);
        bool back = SimMath.LineIntersection(right, left, top, bottom, out var nowhere);

        // Which direction counts as a hit is left open; it only matters that one does and the
        // other does not. The crossing is the origin, so the out value is zero in both cases and
        // cannot tell a hit from a miss.
        Assert.NotEqual(there, back);
        Assert.Equal(FIntVector2.Zero, nowhere);
        Assert.Equal(FIntVector2.Zero, crossing);
        Assert.True(SimMath.LineIntersection2Way(left, right, top, bottom, out _));
        Assert.True(SimMath.LineIntersection2Way(right, left, top, bottom, out _));
    }

    [Fact]
    public void A_vector_is_brought_to_length_one()
    {
        var vector = new FIntVector2(3, 4);
        vector.Normalize();
        // 3/5 and 4/5 of 1024 are 614.4 and 819.2, both cut to whole raw units.
        Assert.Equal(new FIntVector2(Raw(614), Raw(819)), vector);
    }

    [Fact]
    public void A_rectangle_grows_to_a_square_around_the_origin()
    {
        var rect = new SimRectInt(-5, 10, 20, 30);
        rect.ConvertToPowerOfTwo();
        // The farthest edge lies at 10 + 30 = 40, so 32 would be too small for half a side and 64
        // is taken.
        Assert.Equal("X: -64, Y: -64, W: 128, H: 128", rect.ToString());
    }

    [Fact]
    public void A_quadtree_returns_the_lines_of_its_children_first()
    {
        var tree = new SimQuadtree
        {
            ChildNodes = [null, Node(0, 1), Node(100, 2), null],
            CollisionLines = [new() { vert0 = 3 }],
        };
        List<CollisionLine> lines = [];
        tree.GetCollisionForBounds(new(0, 0, 50, 50), lines);
        Assert.Equal([1, 3], lines.Select(line => line.vert0));

        static SimQuadtree Node(int x, int vertex) =>
            new() { Bounds = new(x, 0, 10, 10), CollisionLines = [new() { vert0 = vertex }] };
    }
}
