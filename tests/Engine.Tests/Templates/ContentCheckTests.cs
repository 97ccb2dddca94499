using Engine.Tests.Assets;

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
        Write("clips/all.xml", """
            <Clips>
              <Clip name="in"><Track path="_Might" field="Offset.x" keys="0:0 1:1"/><Track path="Away" field="Alpha" keys="0:0"/><Event at="1" call="OnPick"/><Event at="1" call="Gone"/></Clip>
            </Clips>
            """);
        Write("cards/a.xml", """<Node><Use template="cards/b"/></Node>""");
        Write("cards/b.xml", """<Node><Use template="cards/a"/></Node>""");
        Write("bundles/ui_bundle/screen.xml", """<Node class="None"/>""");

        var faults = ContentCheck.Run(Folder, [Path.Combine(Folder, "bundles/ui_bundle")], [("Const.CARD", "cards/card"), ("Const.GONE", "cards/cart")]);

        string root = Path.GetFileName(Folder);
        Assert.Equal(
            [
                $"{root}/cards/b.xml:1: 'cards/a' contains itself: cards/a → cards/b → cards/a",
                $"{root}/cards/card.xml:1: The clip 'in' moves 'Alpha' of 'Away', and card has no such thing",
                $"{root}/cards/card.xml:1: The clip 'in' calls 'Gone', and card has no such handler",
                $"{root}/cards/card.xml:1: HeroCard._Portrait must be filled, with a Mark",
                $"{root}/bundles/ui_bundle/screen.xml:1: There is no class 'None'",
                "Const.GONE: There is no asset 'cards/cart'; did you mean 'cards/card'?",
            ],
            faults.Select(fault => fault.ToString()));
        Assert.Empty(Errors);
    }
}
