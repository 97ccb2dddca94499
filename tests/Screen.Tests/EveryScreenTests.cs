/*
 * Opens each preview screen by itself in English and German and checks its windows, texts and back
 * buttons; two more cases check that a closed error stays closed. The test methods only choose a
 * screen and a language, while the nested Preview is the running game and does the work. It is
 * disposed at the end of each case, so no screen inherits the state of another.
 */
using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests;

public sealed class EveryScreenTests
{
    /// <summary>
    /// Passes only the names, which are looked up again in PreviewScreen.All, so a screen added
    /// there is tested without a change here.
    /// </summary>
    public static IEnumerable<object[]> Screens => PreviewScreen.All.Keys.Select(name => new object[] { name });

    // A method for each language, because ./test runs each in a process of its own.
    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_alone_with_readable_texts_in_English(string name) => OpenAndCheck(name, "en");

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_alone_with_readable_texts_in_German(string name) => OpenAndCheck(name, "de");

    /// <summary>Whoever closes it is back on the screen, which mustn't ask for the same again.</summary>
    [Theory]
    [InlineData("Hub", "/modifier")]
    [InlineData("JoinClan", "/guild/SearchGuild")]
    public void An_error_does_not_come_back_when_it_is_closed(string name, string refusedRoute)
    {
        using var game = new Preview(PreviewScreen.All[name], "en");
        game.CloseErrors(refusedRoute);
    }

    private static void OpenAndCheck(string name, string language)
    {
        using var game = new Preview(PreviewScreen.All[name], language);
        game.OpenAndCheck();
    }

    private sealed class Preview(PreviewScreen screen, string language) : UITest(screen.Player, language)
    {
        /// <summary>
        /// Hides the constructor's parameter of the same name, so the methods below use this field.
        /// </summary>
        private readonly PreviewScreen screen = screen;

        public void OpenAndCheck()
        {
            screen.Open();
            Frame(30);
            // Some screens have no player, and for those the thirty frames above have to do.
            if (screen.Player != null)
                UntilLoaded();
            // Comes first because an empty scene would pass the two checks below.
            Assert.NotEmpty(ScreenState.Windows);
            Assert.True(!ScreenState.FindBrokenTexts().Any(), string.Join('\n', ScreenState.FindBrokenTexts()));
            Assert.Equal([], FindDeadBackButtons());
        }

        public void CloseErrors(string refusedRoute)
        {
            _ = Errors;
            // Replaced before the screen opens, so that its very first request is already refused.
            Boot.Get<PreparedSession>()!.Server.Routes.Replace(refusedRoute, object (PlayerCall _) => throw Refusal.NotAllowed());
            screen.Open();
            UntilLoaded();
            Frame(60);
            if (Front is not AlertController)
                Alert.ShowGenericErrorAlert("ID_ERROR_NOT_ENOUGH_FUNDS", UILayer.POPUP);
            // After each closing the screen gets 60 frames to ask again. When no alert is in
            // front, the cast gives null and the round only waits.
            for (int closed = 0; closed < 3; closed++)
            {
                (Front as AlertController)?.Close();
                Frame(60);
            }
            Assert.IsNotType<AlertController>(Front);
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
