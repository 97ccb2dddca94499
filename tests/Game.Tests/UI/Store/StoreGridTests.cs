using Brask.Pellam.UI;
using Engine;
using static Brask.Pellam.UI.StoreGrid;

namespace Brask.Tests.UI.Store;

public sealed class StoreGridTests : HostTest
{
    [Theory]
    [InlineData("XL", "5,5,385,190")]
    [InlineData("L M M", "5,5,190,190 205,5,185,90 205,105,185,90")]
    [InlineData("M S M", "5,5,190,90 205,5,90,90 5,105,190,90")]
    [InlineData("S S S S S", "5,5,90,90 105,5,90,90 205,5,90,90 305,5,85,90 5,105,90,90")]
    [InlineData("XL S NONE", "5,5,385,190 0,0,0,0 0,0,0,0")]
    public void Each_tile_takes_the_first_place_where_it_fits(string sizes, string places)
    {
        var grid = new SceneObject("Canvas", rect: true).Add<Canvas>().Object;
        var row = new SceneObject("Row", grid);
        row.Rect!.SizeDelta = new(400, 200);
        var layout = row.Add<StoreGrid>();
        (layout.CellSpacing, layout.Padding) = (new(10, 10), new(5, 5, 10, 5));
        foreach (string size in sizes.Split(' '))
            new SceneObject(size, row).Add<StoreGridChild>().Size = Enum.Parse<Size>(size);

        Frame(2);

        Assert.Equal(places, string.Join(' ', row.Children.Select(tile => Describe(tile.Rect!))));
    }

    private static string Describe(UIRect tile)
    {
        var (size, pivot) = (tile.Size, tile.Pivot);
        return $"{tile.Position.X - size.X * pivot.X:0},{-tile.Position.Y - size.Y * (1 - pivot.Y):0},{size.X:0},{size.Y:0}";
    }
}
