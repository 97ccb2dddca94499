using Brask.Pellam;
using Brask.Sarvik;
using Engine;

namespace Brask.Gameplay.Combat;

// Leaving a battle, for the hub or for the next one.
public sealed partial class CombatGameManager
{
    // A battle can be left while it loads; the managers that never started have nothing to release.
    private readonly List<GameManager> initialisedManagers = [];
    private bool isCleanedUp;
    private bool isReplayDamaged;

    /// <summary>From a battle's loading until its results are left. It needs the server only for revives and its result.</summary>
    public static bool IsUnderWay =>
        GameModeManager.Instance is { CurrentModeType: GameModeManager.GameModeType.CombatMode } && Instance is null or { isCleanedUp: false };

    /// <summary>The fight is over, and its results haven't been left yet.</summary>
    public bool ShowsEnding => GameState == GameStates.ENDING && !isCleanedUp;

    /// <summary>Tears the battle down. May be called again, and then only changes the mode.</summary>
    /// <param name="changeMode">Also returns to the hub, which reopens the screen that the battle came from.</param>
    public void Cleanup(bool changeMode)
    {
        if (!isCleanedUp)
            TearDown();
        if (changeMode && _gameConfig != null)
            GameModeManager.Instance?.SetMode(GameConfig.ReturnMode, CreateHubConfig());
    }

    /// <summary>Ends a replay that can't be played, and tells the player. Others may have sent it, so it can hold anything.</summary>
    public void GiveUpReplay()
    {
        isReplayDamaged = true;
        Cleanup(changeMode: false);
        // Its first tick can fail while the battle mode is still being entered.
        GameModeManager.Instance?.SetMode(GameConfig.ReturnMode, CreateHubConfig(), forceLoad: true);
    }

    private void TearDown()
    {
        CleanupTimeScale();
        isCleanedUp = true;
        StopAllSteps();
        Notifier?.Unpause();
        EnableBackButton(true);
        CleanUpManagers();
        Utils.PurgeFindCache();
        EventReceiver?.UnregisterFromAllEventTypes(this);
        // Back in the current scene, the object is destroyed at the next scene change.
        Object.SetParent(new SceneObject("Clean Up CombatGameManager"));
        CleanUpSubSystems();
    }

    private void CleanUpManagers()
    {
        if (initialisedManagers.Contains(ActorManager))
            ActorManager.PauseAnimations(false);
        foreach (var manager in initialisedManagers)
        {
            if (manager.Enabled)
                manager.CleanUp();
        }
    }

    private void CleanUpSubSystems()
    {
        simManager?.CleanUp();
        StopResponses();
        NISManager?.Cleanup();
        LootManager?.Cleanup(Sim.EventReceiver);
        FXManager.Instance.Freeze(false);
        FXManager.Instance.Resume();
        FXManager.Instance.Clear();
    }

    private HubMode.HubModeConfig CreateHubConfig()
    {
        var kind = GameConfig.CombatModeType;
        var hub = new HubMode.HubModeConfig
        {
            CombatModeType = kind,
            IsSiegeTest = GameConfig.IsCastleTest,
            WindowsInfo = GameConfig.WayBack,
            IsReplayDamaged = isReplayDamaged,
        };
        if (kind is CombatModeTypes.NONE or CombatModeTypes.SIEGE)
            return hub;
        hub.LevelID = GameConfig.LevelDataID;
        hub.Difficulty = GameConfig.Difficulty;
        hub.ShowPrebattleScreen = kind is CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON;
        if (kind == CombatModeTypes.COLISEUM_APVP)
        {
            hub.ColiseumID = GameConfig.ColiseumInput?.ColiseumId ?? "";
            if (hub.ColiseumID == "")
                hub.CombatModeType = CombatModeTypes.NONE;
        }
        return hub;
    }
}
