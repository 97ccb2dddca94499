/*
 * Checks the layout of text blocks: line breaks, caret positions, the quads written into a mesh
 * and the memory this takes. Preferred and LineCount give the measurements; Fill writes four
 * vertices for each quad, so chunks of four stand for letters or their layers. The widths depend
 * on the font that TextTest loads, so they are compared with measured ones or with bounds.
 */
using System.Numerics;

namespace Engine.Tests.Text;

public sealed class TextBlockTests : TextTest
{
    [Fact]
    public void A_box_of_the_preferred_width_adds_no_line_breaks()
    {
        var block = new TextBlock { Text = "Finish within 3 minutes, and let no hero fall.", Wrap = true };
        var whole = block.Preferred(float.PositiveInfinity);
        // Feeding the measured width back must not wrap the last word through rounding.
        Assert.Equal(whole, block.Preferred(whole.X));

        var narrow = block.Preferred(whole.X / 2);
        Assert.True(narrow.X <= whole.X / 2);
        // At half the width the words need three lines, which adds two line heights.
        Assert.Equal(whole.Y + 2 * block.LineHeight, narrow.Y, 0.1f);
        block.Width = whole.X / 2;
        Assert.Equal(3, block.LineCount);
        block.Wrap = false;
        Assert.Equal(1, block.LineCount);
    }

    [Theory]
    [InlineData("two words", "two |words")]
    [InlineData("well-known", "well-|known")]
    [InlineData("level 3-7", "level |3-7")]
    [InlineData("12\u00A0000 gold", "12\u00A0000 |gold")]
    [InlineData("for 8 s by 70 %, 3 steps", "for |8 s |by |70 %, |3 |steps")]
    [InlineData("谷の灯。", "谷|の|灯。")]
    [InlineData("「通行」が", "「通|行」|が")]
    [InlineData("鍵keyを", "鍵|key|を")]
    public void Lines_break_where_readers_expect(string text, string parts)
    {
        var found = new System.Text.StringBuilder();
        for (int i = 0; i < text.Length; i++)
        {
            // Allowed asks about a break before character i, so 0 is left out. A number stays with
            // its unit, as in "8 s", but not with a word, as in "3 |steps".
            if (i > 0 && LineBreaks.Allowed(text, i))
                found.Append('|');
            found.Append(text[i]);
        }
        Assert.Equal(parts, found.ToString());
    }

    [Fact]
    public void A_word_wider_than_its_box_is_cut()
    {
        var block = new TextBlock { Text = "Donaudampfschifffahrt", Wrap = true };
        Assert.True(block.Preferred(60).X <= 60);
        // The word has 21 letters; a box narrower than a letter must still give a height of at
        // least 15 lines.
        Assert.True(block.Preferred(1).Y >= block.LineHeight * 15);
    }

    [Fact]
    public void Clicks_and_caret_positions_agree()
    {
        var block = new TextBlock { Text = "One line wraps,\none ends\n\nffi 灯", Wrap = true, Align = Align.Center, Literal = true };
        var box = new Vector2(70, 200);
        // The end of the text is a caret position too, hence <=. The point is moved up by 3 before
        // it is looked up, and "ffi" covers letters that a font may join.
        for (int i = 0; i <= block.CharacterCount; i++)
            Assert.Equal(i, block.CharacterAt(block.CaretAt(i, box) + new Vector2(0, 3), box));
        // Y grows upwards: this point lies above the text and gives its start, the next lies below
        // and gives its end.
        Assert.Equal(0, block.CharacterAt(new(-50, 500), box));
        Assert.Equal(block.CharacterCount, block.CharacterAt(new(500, -50), box));
    }

    [Fact]
    public void Text_that_appears_letter_by_letter_does_not_move()
    {
        var block = new TextBlock { Text = "<color=red>No</color> hero", VisibleCharacters = 2, Align = Align.Center };
        var few = Fill(block);
        block.VisibleCharacters = -1;
        var all = Fill(block);

        // The tag does not count towards the two, and the space has no quad, so seven characters
        // give six quads.
        Assert.Equal(2, few.Count);
        Assert.Equal(6, all.Count);
        Assert.Equal(few, all.Take(2));
    }

    [Fact]
    public void Outlines_lie_below_all_letters()
    {
        var ink = Color.Parse("#2A1620");
        var block = new TextBlock { Text = "AV", Material = new() { Outline = 0.17f, OutlineColor = ink, Shadow = new(0, -0.08f), ShadowColor = Color.Black } };
        var mesh = new UIMesh();
        block.Fill(mesh, new(100, 40), Vector2.Zero, 2);

        // Later quads cover earlier ones, so each layer is complete for both letters before the
        // next begins; otherwise the outline of V could cover A.
        Color32[] expected = [Color.Black, Color.Black, ink, ink, Color.White, Color.White];
        Assert.Equal(expected, mesh.Vertices.ToArray().Chunk(4).Select(quad => quad[0].Color));
        Assert.Single(mesh.Spans);
    }

    [Theory]
    [InlineData("سلام", 4)]
    [InlineData("🙂", 1)]
    [InlineData("\t\r\u202F\u200B\uFEFF", 0)]
    public void Letters_that_no_font_has_are_boxes_but_spaces_stay_invisible(string text, int boxes) =>
        Assert.Equal(boxes, Fill(new() { Text = text }).Count);

    [Fact]
    public void Letters_larger_than_a_texture_are_stretched()
    {
        var mesh = new UIMesh();
        new TextBlock { Text = "<size=9000>M" }.Fill(mesh, new(200, 40), Vector2.Zero, 1);
        Assert.InRange(mesh.Vertices[2].Position.X - mesh.Vertices[0].Position.X, 5000, 9000);
    }

    [Fact]
    public void Filling_again_allocates_nothing()
    {
        var block = new TextBlock { Text = "Recommended <color=yellow>might</color> 8,900", Wrap = true };
        var mesh = new UIMesh();
        void Refill(int step)
        {
            mesh.Clear();
            block.Fill(mesh, new(step % 2 == 0 ? 90 : 300, 40), Vector2.Zero, 1);
        }
        // These rounds let buffers grow for both widths before counting starts. Alternating the
        // width means that keeping a single layout would not be enough.
        for (int i = 0; i < 10; i++)
            Refill(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++)
            Refill(i);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static List<Vector3> Fill(TextBlock block)
    {
        var mesh = new UIMesh();
        block.Fill(mesh, new(200, 40), Vector2.Zero, 1);
        return [.. mesh.Vertices.ToArray().Chunk(4).Select(quad => quad[0].Position)];
    }
}
