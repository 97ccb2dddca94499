using Brask.Client;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

// A player who lets the game finish what it has begun, and finds his way home.
public abstract partial class OnlineTest
{
    // Some notices come a moment after their screen.
    private const int CalmFrames = 40;

    private const int MaxBusyFrames = 20_000;

    private const int MaxStepsBack = 14;

    private static bool IsBusy => IsWaiting
        || Scenes.All<WindowsManager>() is not [{ IsFading: false }]
        || GameModeManager.Instance is not { IsSwitching: false }
        || Front is null or { IsClosing: true };

    /// <summary>Waits until the game asks for nothing any more, and does what it asks for.</summary>
    protected void Settle()
    {
        int frames = 0;
        for (int calm = 0; calm < CalmFrames; calm++)
        {
            if (frames++ > MaxBusyFrames)
                throw Failure("The game never comes to rest.");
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

    /// <summary>An alert that nobody expected.</summary>
    protected virtual void OnAlert(AlertController alert) => throw Failure("An alert that nobody expected");

    /// <returns>Whether the game wanted something.</returns>
    private bool Answer()
    {
        // It lies over everything else.
        if (Find<AlertController>() is { IsClosing: false } alert)
        {
            OnAlert(alert);
            return true;
        }

        if (Find<PlayerLevelUpNotifier>() != null || Find<RoomUnlockNotifier>() != null)
            return Press("_ContinueButton") || true;
        if (Find<CastleRenameWindowController>() is { IsClosing: false })
        {
            UntilFront<CastleRenameWindowController>();
            Type("_UsernameInputField", "Draughty Hall");
            Tap("_ConfirmButton");
            return true;
        }

        if (Front is DailyLoginWindowController or DailyChallengeEventWindowController && Press("_ClaimButton"))
            return true;
        return Follow();
    }
}
