/*
 * Runs the screens that stand before, between and after fights. PlayIntro is stepped frame by
 * frame: it picks a screen by combat mode, gets back a test for that screen's end and waits on it,
 * while isPlayingIntro holds back the HUD changes in ApplyVisibility. OnEndMatchResults closes the
 * battle's windows and tries the results screen that fits the mode, or cleans up the battle itself
 * if none opens. OnSiegeRoomComplete shows the summary between siege rooms or, without a screen,
 * moves on at once. A window that can't be opened comes back as null and must not stall the flow.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

// The screens before and after the fight.
public sealed partial class CombatHudManager
{
    private const double ObjectivesSeconds = 2;

    /// <summary>
    /// ApplyVisibility waits while this is true, so a value left at true would keep changes of the
    /// HUD's visibility waiting.
    /// </summary>
    private bool isPlayingIntro;

    /// <summary>Shows the opponent or the room's objectives. Changes of the HUD's visibility wait for its end.</summary>
    /// <param name="hasValidNISIntro">The room has an intro cinematic, which leaves the objectives all the time they want.</param>
    public IEnumerator<Wait> PlayIntro(bool hasValidNISIntro, Action? callback)
    {
        isPlayingIntro = true;
        // The finally clears the flag even if a screen's end test throws or the iterator is
        // disposed halfway. The callback stands after it and doesn't run in those cases.
        try
        {
            var isFinished = battle.GameConfig.CombatModeType switch
            {
                CombatModeTypes.COLISEUM_APVP => OpenVersusScreen(battle.GameConfig.ColiseumInput),
                CombatModeTypes.SIEGE => OpenSiegeIntro(),
                _ => OpenObjectives(hasValidNISIntro),
            };
            // A null test means that no screen opened: null == false is false, so the loop is
            // skipped and the callback follows in the same step.
            while (isFinished?.Invoke() == false)
                yield return Wait.Frame;
        }
        finally
        {
            isPlayingIntro = false;
        }

        callback?.Invoke();
    }

    public void OnEndMatchResults(CompleteBattleResult? battleResult)
    {
        WindowsManager.CloseAllOnLayer(UILayer.BATTLE);
        // Cleanup runs here only when no results screen is up; once one has opened, the battle is
        // left standing behind it.
        if (battleResult == null || !TryOpenResults(battle.GameConfig, battleResult))
            battle.Cleanup(changeMode: true);
    }

    /// <summary>Shows the summary between two rooms of a siege.</summary>
    public void OnSiegeRoomComplete(List<UserMercenary> mercs, List<ProductDrop> drops, string title, Action? onclose)
    {
        HudController?.CloseChat();
        // A replay has nobody to choose between going on and retreating.
        if (IsReplay || WindowsManager.Open<SiegeResultsScreenController>(Const.SIEGE_ROOM_SUMMARY_SCREEN_PREFAB, UILayer.POPUP) is not { } screen)
        {
            // With no screen to close, the caller's onclose and the move to the next room are done
            // here, in that order. Otherwise onclose is handed to the screen.
            onclose?.Invoke();
            battle.DungeonManager.FinishTransitRoom();
            return;
        }

        // The fallen are found by their absence from this set, so a hero whose agent is gone or
        // has no mercenary registers counts as fallen too. With heroes 1, 2 and 3 at health 40, 0
        // and 15, the set is {1, 3} and Fallen holds 2.
        var standing = battle.Sim.AgentController.GetAllAgentsByTeam(SimAgentController.PLAYER_TEAM)
            .Select(agent => agent.Registers)
            .OfType<SimMercAgentRegisters>()
            .Where(hero => hero.Health > 0)
            .Select(hero => hero.InstanceID)
            .ToHashSet();
        screen.Init(new()
        {
            MatchResult = SimSystem.ResultTypes.WIN,
            Party = mercs,
            Fallen = mercs.FindAll(hero => !standing.Contains(hero.ID)),
            Rewards = drops,
        }, onclose, true);
        screen.SetTitle(title);
    }

    // A bench battle has no managers for these two screens, and does without them.
    private static Func<bool>? OpenVersusScreen(ColiseumInput? input)
    {
        // The manager is asked for first, so a battle without it doesn't open the window at all.
        if (ServiceLocator.Get<ColiseumManager>() == null
            || WindowsManager.Open<ColiseumVersusScreenController>(Const.COLISEUM_VERSUS_SCREEN_PREFAB, UILayer.OVERLAY) is not { } screen)
            return null;
        screen.Init(input == null
            ? new ColiseumVersusScreenController.Config()
            : new() { ColiseumId = input.ColiseumId, OpponentId = input.OpponentId, OpponentMercs = input.OpponentMercenaries });
        // Destroyed comes first: a screen closed by other means ends the wait, and IsFinished
        // isn't asked of a dead window.
        return () => screen.Destroyed || screen.IsFinished();
    }

    private Func<bool>? OpenSiegeIntro()
    {
        if (ServiceLocator.Get<SiegeManager>() is not { } sieges
            || WindowsManager.Open<SiegeIntroScreenController>(Const.SIEGE_INTRO_SCREEN_PREFAB, UILayer.OVERLAY) is not { } screen)
            return null;
        // During a test of the player's own castle, the manager may still hold an opponent.
        screen.Init(battle.GameConfig.IsCastleTest ? null : sieges.Siege);
        return () => screen.Destroyed || screen.IsFinished();
    }

    private bool TryOpenSiegeResults(CombatModeConfig config, CompleteSiegeResult result)
    {
        var screen = WindowsManager.Open<SiegeResultsScreenController>(Const.SIEGE_SUMMARY_SCREEN_PREFAB, UILayer.POPUP);
        var summary = new SiegeResultsScreenController.Config
        {
            Party = config.Player.Mercs,
            MatchResult = result.MatchResult,
            TimeTaken = result.MatchDuration,
            TimesUp = battle.Sim.MatchTimedOut,
            DeltaInfluences = result.DeltaInfluences,
            Rewards = result.Rewards,
            OpponentLevel = result.OpponentLevel,
        };
        screen?.Init(summary, null, false);
        // False travels through TryOpenResults to OnEndMatchResults, which must then clean up the
        // battle itself.
        return screen != null;
    }

    private bool TryOpenColiseumResults(CombatModeConfig config, CompleteColiseumResult result)
    {
        var screen = WindowsManager.Open<ColiseumResultsScreenController>(Const.COLISEUM_RESULTS_PREFAB, UILayer.POPUP);
        screen?.Init(new ColiseumResultsScreenController.Config
        {
            MatchResult = result.MatchResult,
            TimeTaken = result.MatchDuration,
            TimesUp = battle.Sim.MatchTimedOut,
            Rewards = result.Rewards,
            DeltaPoints = result.DeltaPoints,
            LostStreak = result.LostStreak,
            ColiseumId = config.ColiseumInput?.ColiseumId ?? "",
        });
        return screen != null;
    }

    private Func<bool>? OpenObjectives(bool waitForItsEnd)
    {
        // The pattern fails, and no popup opens, when there is no room, its data hides the popup,
        // or its mission list is missing or empty.
        if (CurrentBattle.Room is not { RoomData.HideMissionPopup: false, Missions.Count: > 0 } room
            || WindowsManager.Open<MissionObjectivesScreenController>(Const.MISSION_OBJECTIVE_PREBATTLE_SCREEN, UILayer.OVERLAY) is not { } screen)
            return null;
        screen.Init(new MissionObjectivesScreenController.Config { LevelDataID = battle.GameConfig.LevelDataID, Missions = room.Missions });
        double openedAt = Clock.Now;
        // Opened at 10.0 without an intro cinematic, the wait ends once the clock passes 12.0,
        // though the window isn't closed here. With waitForItsEnd, only the screen's finish or
        // destruction ends it.
        return () => screen.Destroyed || screen.IsFinished() || (!waitForItsEnd && Clock.Now - openedAt > ObjectivesSeconds);
    }

    /// <summary>
    /// Pairs a mode with the result type its screen needs. A SIEGE or COLISEUM_APVP battle with a
    /// result of another type drops to the default, which logs an error and returns false.
    /// </summary>
    private bool TryOpenResults(CombatModeConfig config, CompleteBattleResult result)
    {
        switch (config.CombatModeType)
        {
            case CombatModeTypes.NONE or CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON:
                return TryOpenLevelResults(Const.COMBAT_SUMMARY_PREFAB, config, result);
            case CombatModeTypes.TOWERDUNGEON:
                return TryOpenLevelResults(Const.POD_COMBAT_SUMMARY_PREFAB, config, result);
            case CombatModeTypes.SIEGE when result is CompleteSiegeResult siege:
                return TryOpenSiegeResults(config, siege);
            case CombatModeTypes.COLISEUM_APVP when result is CompleteColiseumResult coliseum:
                return TryOpenColiseumResults(config, coliseum);
            default:
                LogManager.LogError("Unknown Type of CombatMode: " + config.CombatModeType);
                return false;
        }
    }

    private bool TryOpenLevelResults(string path, CombatModeConfig config, CompleteBattleResult result)
    {
        // Mode NONE gets the summary with null rewards and no level-up; the other modes that come
        // here pass both.
        bool isRewarded = config.CombatModeType != CombatModeTypes.NONE;
        var summary = new CombatHudResultsController.Config
        {
            CombatMode = config.CombatModeType,
            LevelData = Gamedata.ChapterLevels.FindByPK(config.LevelDataID),
            MatchResult = result.MatchResult,
            TimesUp = battle.Sim.MatchTimedOut,
            FirstTimeCompletetion = result.FirstTimeComplete,
            StarValueResults = CombatStatsManager.Instance?.GetStarResults() ?? [],
            Party = [.. battle.Party],
        };
        var screen = WindowsManager.Open<CombatHudResultsController>(path, UILayer.POPUP);
        screen?.Init(summary, isRewarded ? result.Rewards : null, levelUp: isRewarded);
        return screen != null;
    }
}
