using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Client;

// The forced disconnect and the soft restart.
public sealed partial class ClientErrorManager
{
    public static void ForceDisconnect()
    {
        CleanUpBattle();
        if (ClientManager.Instance is { } connection)
        {
            connection.Disconnect(reconnect: false);
            connection.StopHeartbeat();
        }
        AuthenticationManager.Instance?.initialized = false;
        FtueManager.ForceCleanUp();
    }

    /// <summary>The soft restart: drops the session, leaves the current mode and runs the boot again from the game's initialisation.</summary>
    public static void OnConfirmQuit()
    {
        CloseScreens();
        ForceDisconnect();
        FatalErrorActive = false;
        SettingsManager.Instance?.Clear();
        EnterTransitionMode();
        ClientManager.Instance?.RequestRestart();
    }

    /// <summary>Open windows would go on without a player.</summary>
    private static void CloseScreens()
    {
        CloseBattleWindows();
        GameModeManager.Instance?.GameModeObject?.Get<HubMode>()?.CloseWindows();
        CloseStories();
    }

    private static void CloseBattleWindows()
    {
        if (CombatGameManager.Instance is not { HasSim: true })
            return;
        foreach (var layer in (UILayer[])[UILayer.DIALOGUE, UILayer.POPUP, UILayer.OVERLAY, UILayer.BATTLE])
            WindowsManager.CloseAllOnLayer(layer);
    }

    /// <summary>They would play on over the restarting game, and their end may start a battle.</summary>
    private static void CloseStories()
    {
        WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        foreach (var story in Scenes.All<FtuePlayAnimationController>())
            story.Close();
    }

    private static void CleanUpBattle()
    {
        try
        {
            CombatGameManager.Instance?.Cleanup(false);
        }
        catch (Exception failure)
        {
            LogManager.LogError("Error cleaning up combat game manager: " + failure.Message);
        }
    }

    private static void EnterTransitionMode()
    {
        if (GameModeManager.Instance is not { } modes)
            return;
        if (modes.CurrentModeType == GameModeManager.GameModeType.TransitionMode)
        {
            modes.GameModeObject?.Send("Refresh");
            return;
        }
        WindowsManager.CloseAllOnLayer(UILayer.LOADING);
        modes.SetMode(GameModeManager.GameModeType.TransitionMode, forceLoad: true);
    }
}
