/*
 * Checks sprites from reading to release: size, opacity, cropping, refusal of bad files, the
 * rasters made for different scales and the atlas space they take. The tests share one small SVG
 * picture and ask for a texture through TryGetTexture. Where results come only with time, they
 * call Host.Frame before looking again.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests.Textures;

public sealed class SpriteTests : HeadlessTest
{
    /// <summary>
    /// The viewBox is twice the size of 40 by 20, so the square fills the left half and the right
    /// half stays transparent.
    /// </summary>
    private static readonly byte[] svg = Encoding.UTF8.GetBytes("""
        <svg xmlns="http://www.w3.org/2000/svg" width="40" height="20" viewBox="0 0 80 40"><path fill="#FF8000" d="M0 0H40V40H0z"/></svg>
        """);

    [Fact]
    public void Its_own_size_is_known_at_once_and_survives_as_png()
    {
        var sprite = Sprite.Read(svg, "half");
        Assert.Equal(new(40, 20), sprite.Size);

        var back = Texture.Read(sprite.ToPng(), "back");
        Assert.Equal((40, 20), (back.Width, back.Height));
        Assert.Equal([0xFF, 0x80, 0, 0xFF], back.ReadPixels()[..4]);
        Assert.Equal([0, 0, 0, 0], back.ReadPixels()[^4..]);
        Assert.Equal(back.ReadPixels(), Texture.Read(back.ToPng(), "again").ReadPixels());
    }

    [Fact]
    public void Its_opacity_can_be_read_at_any_point()
    {
        var sprite = Sprite.Read(svg, "half");
        Assert.Equal(1, sprite.AlphaAt(0.2f, 0.9f));
        Assert.Equal(0, sprite.AlphaAt(0.8f, 0.1f));
        var cut = sprite.Crop("right", new(20, 0, 20, 20), default);
        Assert.Equal((new Vector2(20, 20), 0f), (cut.Size, cut.AlphaAt(0.1f, 0.5f)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("plain words")]
    [InlineData("<html/>")]
    [InlineData("<svg")]
    [InlineData("\u0089PNG\r\n\u001a\n")]
    public void Files_that_are_no_pictures_are_refused_by_name(string text)
    {
        // Latin-1 turns U+0089 into the single byte that opens the PNG signature; UTF-8 would
        // write two.
        var error = Assert.Throws<InvalidDataException>(() => Sprite.Read(Encoding.Latin1.GetBytes(text), "ui/odd"));
        Assert.Contains("ui/odd", error.Message);
    }

    [Fact]
    public void Regions_must_lie_within_the_picture()
    {
        var sprite = Sprite.Read(svg, "half");
        // 30 + 20 goes past the width of 40.
        Assert.Throws<ArgumentException>(() => sprite.Crop("out", new(30, 0, 20, 20), default));
        Assert.Throws<ArgumentException>(() => sprite.Crop("empty", new(0, 0, 0, 20), default));
    }

    [Fact]
    public void Sprites_that_are_no_longer_referenced_free_their_place_in_the_atlas()
    {
        Host.Frame();
        int before = Atlas.Used;
        // The sprites are made in a method of their own, so that no local here keeps them alive
        // through the collection.
        ShowAndForget(50);
        Assert.True(Atlas.Used > before);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Host.Frame();
        Assert.Equal(before, Atlas.Used);
    }

    [Fact]
    public void A_growing_sprite_is_not_rasterized_every_frame_but_ends_sharp()
    {
        var sprite = Sprite.Read(svg, "half");
        // The scales run from 1 to 3.9 in steps of 0.1, and these 30 requests may leave at most
        // five rasters.
        for (int i = 0; i < 30; i++)
            sprite.TryGetTexture(1 + i / 10f, out _, out _);
        Assert.True(sprite.Rasters.Count < 6);

        int version = Engine.SpriteCache.Version;
        for (int i = 0; i < 20; i++)
            Host.Frame();
        Assert.NotEqual(version, Engine.SpriteCache.Version);
        sprite.TryGetTexture(3.9f, out var texture, out var uv);
        // The sprite must cover 40 * 3.9 = 156 texels, which shows that the raster for the last
        // scale has arrived.
        Assert.Equal(40 * 3.9f, (uv.Max.X - uv.Min.X) * texture.Width, 0.01f);
    }

    private static void ShowAndForget(int count)
    {
        for (int i = 0; i < count; i++)
            Sprite.Read(svg, "half").TryGetTexture(2, out _, out _);
    }
}
