/*
 * Loads the default font before each test and clears the static sprite lookup afterwards, so none
 * leaks onward.
 */
namespace Engine.Tests.Text;

/// <summary>Texts in the game's own fonts.</summary>
public abstract class TextTest : HeadlessTest
{
    protected TextTest()
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        Font.Default = Engine.Assets.Load<Font>("fonts/medium");
    }

    public override void Dispose()
    {
        RichText.FindSprite = null;
        base.Dispose();
    }
}
