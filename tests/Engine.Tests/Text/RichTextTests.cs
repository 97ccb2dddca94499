/*
 * Checks how rich text turns tags into colours, sizes and sprites while leaving other text alone.
 * Each test sets the text of a TextBlock, then reads PlainText, the measured size or the quads
 * that Fill writes into a mesh. RichText.FindSprite is static, so the test that sets it relies on
 * TextTest to clear it.
 */
using System.Numerics;

namespace Engine.Tests.Text;

public sealed class RichTextTests : TextTest
{
    [Theory]
    [InlineData("Win <color=yellow>3 stars</color>!", "Win 3 stars!")]
    [InlineData("<color=#34D07C80>half</color> <size=30>big", "half big")]
    [InlineData("<b>bold</b> <color=nope>x <size=-2>y <size=abc>", "<b>bold</b> <color=nope>x <size=-2>y <size=abc>")]
    [InlineData("2 < 3 and 5 > 4 <", "2 < 3 and 5 > 4 <")]
    [InlineData("a</color></size>b", "ab")]
    [InlineData("<sprite=\"coins\" index=2><sprite=\"coins\" index=\"3\">", "\uFFFC\uFFFC")]
    [InlineData("<sprite=\"none\" index=2>x", "x")]
    [InlineData("<sprite=coins index=2>", "<sprite=coins index=2>")]
    public void Only_known_tags_are_tags(string text, string shown)
    {
        // A sprite that is found shows as one U+FFFC; one that is not, such as "none", leaves
        // nothing.
        RichText.FindSprite = (sheet, _) => sheet == "coins" ? new("coin", new Texture(20, 20)) : null;
        Assert.Equal(shown, new TextBlock { Text = text }.PlainText);
    }

    [Fact]
    public void Players_words_are_never_markup()
    {
        // Both noncharacters must drop out of the quoted text, while its tags stay visible as
        // letters.
        string evil = "\uFDD1<size=99>\uFDD0<color=red>";
        var within = new TextBlock { Text = $"<color=red>{RichText.Quote(evil)}</color> says" };
        var alone = new TextBlock { Text = "<size=99>me", Literal = true };

        Assert.Equal("<size=99><color=red> says", within.PlainText);
        Assert.Equal("<size=99>me", alone.PlainText);
    }

    [Fact]
    public void Tags_colour_and_enlarge_only_what_they_enclose()
    {
        var block = new TextBlock { Text = "a<color=#102030>b<color=#405060>c</color>d</color>e", Color = Color.Parse("#FFFFFF80") };
        var mesh = new UIMesh();
        block.Fill(mesh, new(200, 40), Vector2.Zero, 1);

        // Six-digit tags keep the block's opacity of 80, and closing a tag brings back the
        // enclosing colour, so d is #102030 again.
        string[] colors = ["#FFFFFF80", "#10203080", "#40506080", "#10203080", "#FFFFFF80"];
        Assert.Equal(colors.Select(color => (Color32)Color.Parse(color)), mesh.Vertices.ToArray().Chunk(4).Select(quad => quad[0].Color));
        Assert.True(new TextBlock { Text = "<size=32>a</size>" }.Preferred(200).Y > block.Preferred(200).Y * 1.9f);
    }
}
