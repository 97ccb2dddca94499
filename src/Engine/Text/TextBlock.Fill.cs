/*
 * Turns the laid-out lines into textured quads on a mesh. Fill first brings glyphs and lines up to
 * date through Break, settles on a pixel scale, then walks the glyphs up to three times, once per
 * layer. FillLayer moves a pen along each line and hands letters to AddGlyph and inline sprites to
 * AddSprite. Both snap in window pixels, then divide by the scale to return to the mesh's UI
 * units.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextBlock
{
    /// <summary>
    /// The scale of the last draw that wasn't held back. It is 0 until the first draw, whose scale
    /// is therefore accepted even during a resize.
    /// </summary>
    private float drawnAt;

    private enum Layer
    {
        Shadow, Outline, Face,
    }

    /// <summary>
    /// Adds the glyphs to a mesh. They are aligned to whole window pixels relative to the mesh's origin, so draw an
    /// upright mesh at a whole pixel to keep them sharp.
    /// </summary>
    /// <param name="origin">The lower left corner of the box.</param>
    internal void Fill(UIMesh mesh, Vector2 boxSize, Vector2 origin, float pixelsPerUnit)
    {
        Break(boxSize.X);
        if (shapedFont is null || pixelsPerUnit <= 0)
            return;
        if (GlyphCache.IsFull)
            SpriteCache.MarkUnsettled();
        pixelsPerUnit = StableScale(pixelsPerUnit);
        // Draw all shadows, then all outlines, then all glyphs, so that neighbours don't cover each other.
        if (Material.ShadowColor.A > 0 && Material.Shadow != Vector2.Zero)
            FillLayer(mesh, boxSize, origin, pixelsPerUnit, Layer.Shadow);
        if (Material.Outline > 0 && Material.OutlineColor.A > 0)
            FillLayer(mesh, boxSize, origin, pixelsPerUnit, Layer.Outline);
        FillLayer(mesh, boxSize, origin, pixelsPerUnit, Layer.Face);
    }

    /// <summary>During a window resize, glyphs are scaled: rasterizing them every frame would stutter.</summary>
    private float StableScale(float pixelsPerUnit)
    {
        if (pixelsPerUnit != drawnAt && drawnAt > 0 && Screen.IsResizing)
            SpriteCache.MarkUnsettled();
        else
            drawnAt = pixelsPerUnit;
        return drawnAt;
    }

    private void FillLayer(UIMesh mesh, Vector2 boxSize, Vector2 origin, float scale, Layer layer)
    {
        int visible = VisibleCharacters < 0 ? int.MaxValue : VisibleCharacters;
        var all = CollectionsMarshal.AsSpan(glyphs);
        float top = origin.Y + TopOf(boxSize.Y);
        foreach (var line in lines)
        {
            float x = origin.X + LeftOf(line, boxSize.X), baseline = top - line.Baseline;
            // Character indexes the plain text and rises along the line, so the first hidden glyph
            // ends it. With a limit of 5, characters 0 to 4 show.
            for (int i = line.FirstGlyph; i < line.EndGlyph && all[i].Character < visible; i++)
            {
                ref readonly var glyph = ref all[i];
                var position = new Vector2(x + glyph.OffsetX, baseline + glyph.OffsetY);
                // Sprites and newlines have face -1. Sprites get no shadow or outline, and
                // newlines draw nothing.
                if (glyph.Face >= 0)
                    AddGlyph(mesh, glyph, position, new(origin, boxSize), scale, layer);
                else if (layer == Layer.Face && spans[glyph.Span].Sprite is { } sprite)
                    AddSprite(mesh, sprite, glyph, position, scale);
                x += glyph.Advance;
            }
        }
    }

    private void AddGlyph(UIMesh mesh, in TextGlyph glyph, Vector2 position, Box box, float scale, Layer layer)
    {
        if (layer == Layer.Shadow)
            position += Material.Shadow * glyph.Size;
        // Above the size limit the image is stretched: at size 100, scale 4 and a limit of 200,
        // the scale becomes 2, and dividing by it below keeps the full size.
        scale = Math.Min(scale, GlyphCache.MAX_FONT_SIZE / glyph.Size);
        float left = position.X * scale;
        // A fraction that rounds up to PHASES means the next column at phase 0. With 4 phases,
        // left = 7.9 gives phase 4, hence column 8.
        int phase = (int)MathF.Round((left - MathF.Floor(left)) * GlyphCache.PHASES);
        int column = (int)MathF.Floor(left) + phase / GlyphCache.PHASES, row = (int)MathF.Round(position.Y * scale);
        // The shadow takes the outline's pen too, so it matches the outlined shape.
        float pen = layer == Layer.Face ? 0 : Material.Outline * glyph.Size * scale;
        var color = ColorOf(glyph, layer);
        var image = GlyphCache.Get(
            shapedFont!.Faces[glyph.Face], glyph.Id, glyph.Size * scale, pen, color.Brightness > 0.5f, phase % GlyphCache.PHASES);
        if (image.IsEmpty)
            return;
        var min = new Vector2(column + image.Left, row + image.Top - image.Slot.Height) / scale;
        var max = min + new Vector2(image.Slot.Width, image.Slot.Height) / scale;
        mesh.SetTexture(image.Slot.Page);
        mesh.AddQuad(min, max, image.Slot.Uv, box.PartOf(min), box.PartOf(max), color);
    }

    private void AddSprite(UIMesh mesh, Sprite sprite, in TextGlyph glyph, Vector2 position, float scale)
    {
        float height = glyph.Size * SPRITE_HEIGHT;
        if (!sprite.TryGetTexture(height * scale / sprite.Size.Y, out var texture, out var uv))
            return;
        // At size 16 the sprite is 19.2 high and its lower edge lies at 5.76 - 9.6 = -3.84, below
        // the baseline.
        position.Y += glyph.Size * SPRITE_CENTER - height / 2;
        position = new(MathF.Round(position.X * scale) / scale, MathF.Round(position.Y * scale) / scale);
        mesh.SetTexture(texture);
        mesh.AddQuad(position, position + new Vector2(height * sprite.Size.X / sprite.Size.Y, height), uv, Color.White.WithAlpha(Color.A));
    }

    private Color ColorOf(in TextGlyph glyph, Layer layer)
    {
        var color = layer switch
        {
            Layer.Shadow => Material.ShadowColor,
            Layer.Outline => Material.OutlineColor,
            _ => spans[glyph.Span].Color ?? Color.WithAlpha(1),
        };
        // The block's alpha is applied once, here. Without alpha 1 in the fallback above, 0.5
        // would end up as 0.25.
        return color.WithAlpha(color.A * Color.A);
    }

    private readonly record struct Box(Vector2 Corner, Vector2 Size)
    {
        /// <summary>
        /// The box's lower left corner gives (0, 0), its upper right (1, 1); overhanging glyphs go
        /// beyond.
        /// </summary>
        public Vector2 PartOf(Vector2 point) => (point - Corner) / Size;
    }
}
