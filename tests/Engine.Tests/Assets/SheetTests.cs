/*
 * Checks how pictures become sprites, either directly or through sheets that give them names,
 * borders, regions or numbers. The constructor installs one picture of 60 by 40 and two sheets
 * that refer to it: one in a bundle, whose entries are loaded like files of the folder it lies in,
 * and one in "sheets", whose entries are found by index.
 */
using System.Numerics;

namespace Engine.Tests.Assets;

using Assets = Engine.Assets;

public class SheetTests : ContentTest
{
    private const string SVG = """<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><path d="M0 0H60V40H0z"/></svg>""";

    public SheetTests()
    {
        Write("kit/panel.svg", SVG);
        Write("bundles/ui_bundle/icons/sheet.xml", """
            <Sheet>
              <Sprite name="Board" picture="kit/panel" border="4 5 6 7"/>
              <Sprite name="Corner" picture="kit/panel" region="10 0 20 30"/>
              <Image name="Badge" Sprite="icons/board"/>
            </Sheet>
            """);
        // An entry without an index follows the one before it, so "next" gets 4.
        Write("sheets/currency.xml", """<Sheet><Sprite index="3" picture="kit/panel"/><Sprite name="next" picture="kit/panel"/></Sheet>""");
        Install();
    }

    [Fact]
    public void A_folder_sheet_names_sprites_with_insets_and_regions()
    {
        var bundle = Assets.OpenBundle(Path.Combine(Folder, "bundles/ui_bundle"))!;
        var board = bundle.Load<Sprite>("icons/Board")!;

        Assert.Equal((new Vector2(60, 40), new Insets(4, 5, 6, 7)), (board.Size, board.Border));
        // The region is x, y, width and height: "10 0 20 30" gives a size of 20 by 30.
        Assert.Equal(new Vector2(20, 30), bundle.Load<Sprite>("icons/corner")!.Size);
        // The border belongs to the sheet's entry, so the picture loaded by its own path has none.
        Assert.True(Assets.Load<Sprite>("kit/panel")!.Border.IsEmpty);
        Assert.Same(board, Assets.Load<Sprite>("ui_bundle/icons/board"));
        Assert.Contains("ui_bundle/icons/corner.prefab", bundle.Names);
    }

    [Fact]
    public void A_picture_loaded_as_a_template_comes_wrapped_in_an_image()
    {
        var wrapped = Assets.Load<SceneObject>("kit/panel.prefab")!;

        Assert.Same(Assets.Load<Sprite>("kit/panel"), wrapped.Get<Image>()!.Sprite);
        Assert.Equal(new Vector2(60, 40), wrapped.Rect!.SizeDelta);
        // With the extension .prefab, even a request for any object gives the wrapper and not the
        // sprite.
        Assert.Same(wrapped, Assets.Load<object>("kit/panel.prefab"));
    }

    [Fact]
    public void A_folder_sheet_may_hold_templates()
    {
        var bundle = Assets.OpenBundle(Path.Combine(Folder, "bundles/ui_bundle"))!;
        var badge = Assets.Load<SceneObject>("ui_bundle/icons/Badge.prefab")!;

        Assert.Equal("Badge", badge.Name);
        Assert.Same(bundle.Load<Sprite>("icons/board"), badge.Get<Image>()!.Sprite);
        // The entry's kind decides here: Badge is an Image in the sheet, so a request for any
        // object gives the template.
        Assert.Same(badge, Assets.Load<object>("icons/badge"));
        Assert.Contains("ui_bundle/icons/badge.prefab", bundle.Names);
    }

    [Fact]
    public void Texts_find_sprites_by_sheet_and_index()
    {
        Assert.NotNull(Sheet.Get("currency")![3]);
        Assert.NotNull(Sheet.Get("currency")![4]);
        Assert.Null(Sheet.Get("currency")![0]);
        Assert.Null(Sheet.Get("none"));
        // Asked twice on purpose: a missing sheet is logged the first time only.
        Assert.Null(Sheet.Get("none"));
        Assert.Single(Errors);
    }
}
