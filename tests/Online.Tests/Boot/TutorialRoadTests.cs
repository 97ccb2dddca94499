using Brask.Client;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>A new player who does only what the game shows him, from the first start to the end of the tutorial.</summary>
public sealed class TutorialRoadTests : NewPlayerTest
{
    [Fact]
    public void Doing_only_what_is_shown_leads_from_the_first_start_to_the_road()
    {
        PlayTutorial();
        Assert.Empty(Errors);
        Assert.Equal("Wilma", ServiceLocator.Require<IUserProvider>().User!.Nickname!.Split('#')[0]);
        Assert.Contains(ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!, hero => hero.Level > 1);

        // What the tutorial can do without comes at its end.
        Until(() => Find<DLCLoadingScreenController>() == null);
        DLCManager.Instance!.BuildDLCRequest((missing, _) => Assert.Equal(0, missing), null, null);

        // The hub shows that gifts are waiting, although the tutorial has taken the login flow's place.
        Until(() => NotificationsMultipleTypesController.GetCountForMail() > 0);
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.DAILY_REWARDS));

        // He has left the second battle at once, and then the tutorial led him.
        Until(() => Find<PlayerLevelUpNotifier>() != null);
        Tap("_ContinueButton");
        Until(() => Find<PlayerLevelUpNotifier>() == null);

        // Nothing that the tutorial has put on the screen is left.
        Tap("Chapter1");
    }

    [Fact]
    public void Who_switches_the_player_while_the_book_of_the_story_opens_is_asked_again()
    {
        Scenes.Load(VimoBoot.SCENE);
        Until(() => AuthenticationManager.Instance is { AuthState: AuthenticationManager.AuthenticationState.AUTHENTICATION_COMPLETE }
            && GameModeManager.Instance is { IsSwitching: false, CurrentModeType: GameModeManager.GameModeType.TransitionMode }
            && WindowsManager.Instance?.GetFaderState() == FaderController.FaderState.FADE_IDLE);
        LoginMethodController.AskAgain();
        Until(() => Find<LoginMethodController>() != null);
        Tap("Guest");
    }

    [Fact]
    public void A_game_that_ends_at_any_step_goes_on_at_the_next_start()
    {
        PlayTutorial(onNewStep: () =>
        {
            ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
            Until(() => Find<AlertController>() != null);
            Frame(60);
            Tap("Continue");
            Until(() => !ClientErrorManager.FatalErrorActive);
        });
        _ = Errors;
        Tap("Chapter1");
    }
}
