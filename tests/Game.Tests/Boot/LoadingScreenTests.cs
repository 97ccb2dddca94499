/*
 * Drives the loading screen service through launch and stop, with and without a window that can be
 * shown. Both calls take a callback, and the tests wait for these and then check the fader, since
 * a lost callback would leave the player in the dark.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Boot;

public sealed class LoadingScreenTests : ModeTest
{
    private readonly VimoDefaultLoadScreenService service = new();

    [Theory]
    [InlineData("splash.png", true)]
    [InlineData("text.png", false)]
    [InlineData("missing.png", false)]
    [InlineData("", false)]
    public void The_picture_comes_from_a_file_or_the_window(string file, bool isShown)
    {
        File.WriteAllBytes(Path.Combine(Folder, "splash.png"), new Texture(4, 4).ToPng());
        Write("text.png", "no picture");
        string image = file.Length > 0 ? Path.Combine(Folder, file) : "";
        int calls = 0;
        // Launch adds 1 and stop adds 10, so the sum tells the order: 1 means that only the launch
        // has ended, 11 that both have.
        service.Launch(image.Length > 0 ? new("Sarvik/0.0_Global/0.2_LoadingScreen", image) : null, () => calls++);
        service.Stop(() => calls += 10);
        Until(() => calls == 1);

        // It was dark, and clears because the end was asked for meanwhile.
        Assert.Equal(FaderController.FaderState.FADING_IN, WindowsManager.Instance!.GetFaderState());
        Assert.Equal("Sarvik/0.0_Global/0.2_LoadingScreen", Assert.Single(ShownViews));
        var picture = Scenes.All<LoadingScreenController>()[0].Object.FindDescendant("brandImage")!.Get<Image>()!;
        Assert.Equal(isShown, picture.Sprite!.Name == image);

        Until(() => calls == 11);
        Assert.True(IsClear);
    }

    /// <summary>
    /// The window cannot be found, yet both callbacks must run and the screen must clear; the error
    /// names the view.
    /// </summary>
    [Fact]
    public void A_missing_window_holds_up_nobody()
    {
        bool done = false;
        service.Launch(new("Sarvik/Nowhere"), () => service.Stop(() => done = true));
        Until(() => done);
        Assert.True(IsClear);
        Assert.Contains(Errors, error => error.Contains("Sarvik/Nowhere"));
    }
}
