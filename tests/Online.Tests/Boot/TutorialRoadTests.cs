using Brask.Client;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Tests.UI;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>A new player who does only what the game shows him, from the first start to the end of the tutorial.</summary>
public sealed class TutorialRoadTests : UITest
{
    private readonly GameServer server;
    private readonly HashSet<string> seen = [];
    private readonly Hand hand;

    public TutorialRoadTests()
        : base(ScreenBoot.CreateBootObject)
    {
        FrameClock.Install();
        hand = new(frames => Frame(frames));
        server = GameServer.Start(new() { NewPlayers = PlayerPreset.New, Clock = EasyTimer.Time });
        ClientManager.ContentNetworkURI = server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
    }

    public override void Dispose()
    {
        using (server)
            base.Dispose();
    }

    [Fact]
    public void Doing_only_what_is_shown_leads_from_the_first_start_to_the_road()
    {
        Scenes.Load(VimoBoot.SCENE);
        Play(onNewStep: null);
        Assert.Empty(Errors);
        Assert.Contains(ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!, hero => hero.Level > 1);
        Assert.Equal("Wilma", ServiceLocator.Require<IUserProvider>().User!.Nickname!.Split('#')[0]);

        // Nothing that the tutorial has put on the screen is left.
        Tap("Chapter1");
    }

    [Fact]
    public void A_game_that_ends_at_any_step_goes_on_at_the_next_start()
    {
        Scenes.Load(VimoBoot.SCENE);
        Play(onNewStep: () =>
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

    private static bool IsDone() => SettingsManager.Instance?.HasCompletedFTE() == true && !FtueManager.InTutorial;

    private void Play(Action? onNewStep)
    {
        while (!IsDone())
        {
            string step = FtueManager.GetCurrentStepId();
            if (step != "" && seen.Add(step))
                onNewStep?.Invoke();
            Until(() => IsDone() || FtueManager.GetCurrentStepId() != step || Act(), $"something to do at '{step}'");
            Frame(10);
        }

        UntilLoaded();
        Frame(60);
    }

    /// <returns>Whether there was something to do.</returns>
    private bool Act()
    {
        if (ScreenState.IsLoading || Scenes.All<WindowsManager>() is not [{ IsFading: false }])
            return false;
        if (Find<EditAccountNameController>() is { IsClosing: false })
        {
            Type("_UsernameInputField", "Wilma");
            Tap("Confirm");
            Tap("Yes");
            return true;
        }

        if (Find<FtuePlayAnimationController>() != null && Scenes.Find("Skip") is { } skip)
        {
            // The way out can be pressed only after a click has shown it.
            hand.Tap(skip.Rect!);
            return true;
        }

        if (Scenes.All<FtueComponent>() is [var shown, ..])
            return Use(shown.Object);
        return Press("Skip") || (Find<CombatHudResultsController>() != null && Press("_ContinueButton"));
    }

    /// <summary>Buttons are clicked, all else is rubbed or dragged.</summary>
    private bool Use(SceneObject target)
    {
        Frame(30);
        if (target.Destroyed || !target.ActiveInTree || target.Get<FtueComponent>() == null)
            return false;
        if (target.Get<ButtonBaseController>() != null)
            hand.Tap(target.Rect!);
        else
            hand.Fling(target.Rect!, new(90, 60));
        return true;
    }

    private bool Press(string name)
    {
        var found = Scenes.All<Control>().FindLast(control =>
            (control.Object.Name == name || control.GetInChildren<Label>()?.Text == name) && ScreenState.FindObstacle(control) == null);
        if (found is not { } button)
            return false;
        hand.Tap(button.Rect);
        return true;
    }
}
