/*
 * Renders the news and store SVG pictures to PNG files of the same base name, in a fixed output
 * folder that it creates if needed. It runs as a test but asserts nothing.
 */
namespace Brask.Tests;
public sealed class TmpPng : HostTest
{
    [Fact]
    public void Render()
    {
        Directory.CreateDirectory("/work/w-heroes/content/server/pictures");
        foreach (string f in Directory.GetFiles("/work/w-heroes/content/places", "news_*.svg").Concat(Directory.GetFiles("/work/w-heroes/content/store", "*.svg")))
        {
            string s = File.ReadAllText(f);
            // Doubles the news pictures from 480 by 270 to 960 by 540. The opening tag must match
            // exactly, or the size stays as it was.
            if (f.Contains("news_")) s = s.Replace("<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"480\" height=\"270\"", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"960\" height=\"540\"");
            using var svg = new Svg.Skia.SKSvg();
            var pic = svg.FromSvg(s)!;
            using var bmp = new SkiaSharp.SKBitmap((int)pic.CullRect.Width, (int)pic.CullRect.Height);
            using var c = new SkiaSharp.SKCanvas(bmp); c.Clear(); c.DrawPicture(pic);
            File.WriteAllBytes("/work/w-heroes/content/server/pictures/" + Path.GetFileNameWithoutExtension(f) + ".png", bmp.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray());
        }
    }
}
