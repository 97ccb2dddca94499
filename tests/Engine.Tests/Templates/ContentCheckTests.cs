/*
 * Checks that ContentCheck finds the faults in a folder of content and names the file and line of
 * each. The tests write small broken files into the test folder, run the check over it and compare
 * the texts of the faults it returns. The first also passes a bundle folder and named constants;
 * the second covers files that no other file refers to.
 */
namespace Engine.Tests.Templates;

public class ContentCheckTests : ContentTest
{
    [Fact]
    public void Every_fault_comes_with_its_file_and_line()
    {
        Write("cards/card.xml", """
            <Node class="HeroCard" clips="in">
              <Node name="_Might" class="Mark"/>
            </Node>
            """);
        // The track to _Might and the event OnPick are sound; Away and Destroyed are the faults.
        // They are reported at the card's line that asks for the clip, not in the clip file.
        Write("clips/all.xml", """
            <Clips>
              <Clip name="in"><Track path="_Might" field="Offset.x" keys="0:0 1:1"/><Track path="Away" field="Alpha" keys="0:0"/><Event at="1" call="OnPick"/><Event at="1" call="Destroyed"/></Clip>
            </Clips>
            """);
        // The two templates use each other, and the circle is reported once, not once per file.
        Write("cards/a.xml", """<Node><Use template="cards/b"/></Node>""");
        Write("cards/b.xml", """<Node><Use template="cards/a"/></Node>""");
        Write("bundles/ui_bundle/screen.xml", """<Node class="None"/>""");

        var faults = ContentCheck.Run(Folder, [Path.Combine(Folder, "bundles/ui_bundle")], [("Const.CARD", "cards/card"), ("Const.GONE", "cards/cart")]);

        string root = Path.GetFileName(Folder);
        Assert.Equal(
            [
                $"{root}/cards/b.xml:1: 'cards/a' contains itself: cards/a → cards/b → cards/a",
                $"{root}/cards/card.xml:1: The clip 'in' moves 'Alpha' of 'Away', and card has no such target",
                $"{root}/cards/card.xml:1: The clip 'in' calls 'Destroyed', and card has no such handler",
                $"{root}/cards/card.xml:1: HeroCard._Portrait must be filled, with a Mark",
                $"{root}/bundles/ui_bundle/screen.xml:1: There is no class 'None'",
                "Const.GONE: There is no asset 'cards/cart'; did you mean 'cards/card'?",
            ],
            faults.Select(fault => fault.ToString()));
        // The faults come back as the result and are not logged as well.
        Assert.Empty(Errors);
    }

    [Fact]
    public void Files_that_nothing_uses_are_checked_too()
    {
        Write("clips/all.xml", "<Clips>\n<Clip name='in'/>\n<Clip name='in'/></Clips>");
        Write("plate.xml", "<Rect>\n<Rect class='Mark' open='Text Word=Txt On=activ'/></Rect>");
        Write("torn.svg", "<svg width='9' height='9'>\n<g></svg>");
        // The names lost and ink are defined again in the next file, and the fault goes to the
        // second definition.
        Write("styles/a.xml", "<Styles>\n<Style name='lost' base='gone'/>\n<Style name='round' base='round'/>\n<Color name='ink' value='#000000'/></Styles>");
        Write("styles/b.xml", "<Styles>\n<Style name='lost'/>\n<Color name='ink' value='#000001'/></Styles>");

        // Cuts off the folder's name and the slash after it, then sorts by character codes, so the
        // expectation does not depend on the order in which the files are checked.
        string[] found = [.. ContentCheck.Run(Folder, []).Select(fault => fault.ToString()[(Path.GetFileName(Folder).Length + 1)..]).Order(StringComparer.Ordinal)];

        Assert.Equal(
            [
                "clips/all.xml:3: There is a clip 'in' already",
                "plate.xml:2: Rect has no field 'Txt'; did you mean 'Text'?",
                "plate.xml:2: There is no attribute 'activ'; did you mean 'active'?",
                "styles/a.xml:2: There is no style 'gone'",
                "styles/a.xml:3: The style 'round' builds on itself",
                "styles/b.xml:2: There is a style 'lost' already",
                "styles/b.xml:3: There is a colour 'ink' already",
                "torn.svg:2: The 'g' start tag on line 2 position 2 does not match the end tag of 'svg'. Line 2, position 6.",
            ],
            found);
    }
}
