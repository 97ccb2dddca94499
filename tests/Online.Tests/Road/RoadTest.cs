using Brask.Client;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Tests.Boot;
using Engine;

namespace Brask.Tests.Road;

/// <summary>A sensible player without money. He acts only through the buttons of the screens, which he also looks at for his decisions.</summary>
public abstract partial class RoadTest(PlayerPreset player) : NewPlayerTest(player)
{
    // Some notices come a moment after their screen.
    private const int CalmFrames = 40;

    private const int MaxStepsBack = 12;

    /// <summary>Null: nobody keeps one.</summary>
    protected static readonly string? DiaryFile = Environment.GetEnvironmentVariable("ROAD");

    protected static List<UserMercenary> Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!;

    protected static DateTimeOffset Now => EasyTimer.Time.GetUtcNow();

    /// <summary>Adds a line to the diary, with the time of the game and what the player owns.</summary>
    protected static void Note(string text)
    {
        if (DiaryFile == null)
            return;
        string state = $"level {Stat.Level}, might {PartyMight}, {Stat.PVE.EnergyLeft} keys, {Stat.SoftCurrency} coins, {Stat.TotalPremiumCurrency} glass";
        File.AppendAllText(DiaryFile, $"day {(Now - FrameClock.Start).Days + 1} {Now:HH:mm}  {state}: {text}\n");
    }

    /// <summary>Waits until the game asks for nothing any more, and does what it asks for.</summary>
    protected void Settle()
    {
        for (int calm = 0; calm < CalmFrames; calm++)
        {
            if (IsBusy || Answer())
                calm = 0;
            Frame();
            if (IsWaiting)
                Thread.Sleep(1);
        }
    }

    /// <summary>Goes back from wherever he is.</summary>
    protected void GoHome()
    {
        Settle();
        for (int presses = 0; Front is not HubUIController; presses++)
        {
            if (presses > MaxStepsBack)
                throw Failure("There is no way back to the hub.");
            PressKey(Key.Escape);
            Frame(30);
            Settle();
        }
    }

    protected void Visit(string place)
    {
        GoHome();
        Tap(place);
        Settle();
    }

    /// <summary>The game stays open meanwhile.</summary>
    protected void StayInHub(TimeSpan time)
    {
        GoHome();
        Frame(seconds: time.TotalSeconds);
        Frame(30, seconds: 0.25);
        Settle();
    }

    /// <summary>What is still to come may change the screen, however many frames a slow server takes for it.</summary>
    private static bool IsWaiting => ScreenState.IsLoading || ClientManager.Instance?.Client?.GetPendingRequests().Length > 0;

    private static bool IsBusy => IsWaiting
        || Scenes.All<WindowsManager>() is not [{ IsFading: false }]
        || GameModeManager.Instance is not { IsSwitching: false }
        || Front is null or { IsClosing: true };

    /// <returns>Whether the game wanted something.</returns>
    private bool Answer()
    {
        if (Find<PlayerLevelUpNotifier>() != null || Find<RoomUnlockNotifier>() != null)
            return Press("_ContinueButton") || true;
        if (Find<CastleRenameWindowController>() is { IsClosing: false })
        {
            UntilFront<CastleRenameWindowController>();
            Type("_UsernameInputField", "Draughty Hall");
            Tap("_ConfirmButton");
            Note("named the castle");
            return true;
        }

        if (Find<AlertController>() is { IsClosing: false } alert)
            throw Failure("An alert that nobody expected");
        if (Front is DailyLoginWindowController or DailyChallengeEventWindowController && Press("_ClaimButton"))
            return true;
        return Follow();
    }
}
