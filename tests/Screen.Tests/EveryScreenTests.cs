using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

public sealed class EveryScreenTests
{
    public static IEnumerable<object[]> Screens => PreviewScreen.All.Keys.Select(name => new object[] { name });

    // A method for each language, because ./test runs each in a process of its own.
    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_alone_with_readable_texts_in_English(string name) => OpenAndCheck(name, "en");

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_alone_with_readable_texts_in_German(string name) => OpenAndCheck(name, "de");

    private static void OpenAndCheck(string name, string language)
    {
        using var game = new Preview(PreviewScreen.All[name], language);
        game.OpenAndCheck();
    }

    private sealed class Preview(PreviewScreen screen, string language) : UITest(screen.Player, language)
    {
        private readonly PreviewScreen screen = screen;

        public void OpenAndCheck()
        {
            screen.Open();
            Frame(30);
            if (screen.Player != null)
                UntilLoaded();
            Assert.NotEmpty(ScreenState.Windows);
            Assert.True(!ScreenState.FindBrokenTexts().Any(), string.Join('\n', ScreenState.FindBrokenTexts()));
            Assert.Equal([], FindDeadBackButtons());
        }

        /// <summary>Escape would do nothing, though the screen in front has a button for it.</summary>
        private static IEnumerable<string> FindDeadBackButtons() =>
            from key in Scenes.All<BackButtonEventController>()
            let button = key.Get<ButtonBaseController>()!
            where button.CanInteract && button.GetInParents<WindowController>() is { TopMostWindow: true }
            let obstacle = ScreenState.FindObstacle(button)
            where obstacle != null
            select $"{button.Object.Path} {obstacle}";
    }
}
