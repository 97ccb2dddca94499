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

/// <summary>The whole game from its first start, on a local server of its own, and a player who does what the game shows him.</summary>
public abstract class NewPlayerTest : UITest
{
    private readonly HashSet<string> seen = [];

    protected NewPlayerTest(PlayerPreset player = PlayerPreset.New)
        : base(ScreenBoot.CreateBootObject)
    {
        FrameClock.Install();
        Hand = new(frames => Frame(frames));
        Server = GameServer.Start(new() { NewPlayers = player, Clock = EasyTimer.Time, Seed = 1 });
        ClientManager.ContentNetworkURI = Server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
    }

    protected GameServer Server { get; }

    protected Hand Hand { get; }

    public override void Dispose()
    {
        using (Server)
            base.Dispose();
    }

    /// <summary>Starts the game and does only what is shown, until the tutorial leaves the player alone.</summary>
    protected void PlayTutorial(Action? onNewStep = null)
    {
        Scenes.Load(VimoBoot.SCENE);
        while (!IsDone())
        {
            string step = FtueManager.GetCurrentStepId();
            if (step != "" && seen.Add(step))
                onNewStep?.Invoke();
            Until(() => IsDone() || FtueManager.GetCurrentStepId() != step || Follow(), $"something to do at '{step}'");
            Frame(10);
        }

        UntilLoaded();
        Frame(60);
    }

    /// <summary>Does what the tutorial, a story or the end of a battle asks for.</summary>
    /// <returns>Whether there was something to do.</returns>
    protected bool Follow()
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
            Hand.Tap(skip.Rect!);
            return true;
        }

        if (Scenes.All<FtueComponent>() is [var shown, ..])
            return Use(shown.Object);
        return Press("Skip") || (Find<CombatHudResultsController>() != null && Press("_ContinueButton"));
    }

    /// <returns>Whether such a button could be reached.</returns>
    protected bool Press(string name)
    {
        if (FindControls<Control>(name).FindLast(control => ScreenState.FindObstacle(control) == null) is not { } button)
            return false;
        Hand.Tap(button.Rect);
        return true;
    }

    private static bool IsDone() => SettingsManager.Instance?.HasCompletedFTE() == true && !FtueManager.InTutorial;

    /// <summary>Buttons are clicked, all else is rubbed or dragged.</summary>
    private bool Use(SceneObject target)
    {
        Frame(30);
        if (target.Destroyed || !target.ActiveInTree || target.Get<FtueComponent>() == null)
            return false;
        if (target.Get<ButtonBaseController>() != null)
            Hand.Tap(target.Rect!);
        else
            Hand.Fling(target.Rect!, new(90, 60));
        return true;
    }
}
