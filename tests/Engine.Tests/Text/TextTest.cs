namespace Engine.Tests.Text;

/// <summary>Texts in the game's own fonts.</summary>
public abstract class TextTest : HeadlessTest
{
    private static readonly Font font = new(
        "medium", RepositoryFiles.Content("fonts/MPLUSRounded1c_500Medium.ttf"), RepositoryFiles.Content("fonts/NotoSansJP_500Medium.ttf"));

    protected TextTest() => Font.Default = font;

    public override void Dispose()
    {
        RichText.FindSprite = null;
        base.Dispose();
    }
}
