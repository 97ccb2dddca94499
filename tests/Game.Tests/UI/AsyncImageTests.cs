/*
 * Checks that a UIImage loading its sprite in the background shows the right one, answers once and
 * ends up visible. The constructor counts the answers, and the tests run frames until one has
 * come.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

public sealed class AsyncImageTests : UITest
{
    private const string WIFI = Const.UI_BUNDLE + Alert.ALERT_WIFI_ICON, WARNING = Const.UI_BUNDLE + Alert.ALERT_WARNING_ICON;

    private readonly UIImage image = new SceneObject("Icon", rect: true).Add<UIImage>();
    private int answers;

    public AsyncImageTests() => image.RegisterOnAsyncSpriteLoaded(() => answers++);

    [Fact]
    public void A_picture_shows_only_the_last_sprite_it_asked_for()
    {
        Frame();
        Assert.Equal(0, image.Color.A);
        image.asyncSprite = WIFI;
        // The second request comes before any frame could finish the first, whose sprite must then
        // neither show nor answer.
        image.asyncSprite = WARNING;
        Until(() => answers > 0);
        Assert.EndsWith("alert-warning", image.Sprite!.Name);
        Until(() => image.Color.A == 1);
        // Gives the overtaken sprite time for a late answer, which would raise the count to 2.
        Frame(5);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void A_hidden_picture_does_not_stay_invisible()
    {
        Frame();
        image.asyncSprite = WIFI;
        // Hidden while it loads, the picture has to be fully opaque as soon as the sprite is
        // there.
        image.Object.Active = false;
        Until(() => answers > 0);
        Assert.Equal(1, image.Color.A);
        image.asyncController.Reset();
        Assert.Equal(1, image.Color.A);
    }
}
