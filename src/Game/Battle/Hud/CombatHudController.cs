/*
 * Sets up the battle's HUD window and keeps it current until the fight is over. Init must come
 * first, since the simulation is reached through the battle it stores. From then on Update does
 * the work of each frame, such as markers and arrows, and OnSimTick that of each simulation step,
 * such as timers, skills, health bars and portraits. CleanUp ends the frame work and releases the
 * indicators, while the window itself goes only with Close or CloseImmediately. The mission line
 * and the auto mode buttons change only when their update methods are called.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>The battle's HUD window. This file has its set-up, the menu buttons and the mission line.</summary>
public sealed partial class CombatHudController : WindowController
{
    private const float OutroSeconds = 0.3f;
    /// <summary>
    /// The label is on for the first 2 seconds of each 3, then off for 1.
    /// </summary>
    private const float ReplayLabelOnSeconds = 2, ReplayLabelCycleSeconds = 3;

    /// <summary>
    /// Indexed by the value of the battle's AutoControl, like AutoStatesList, so both must keep the
    /// same order.
    /// </summary>
    private static readonly string[] autoModeNames = ["ID_CONTROL_AUTOMATIC", "ID_CONTROL_MANUAL", "ID_CONTROL_AUTOMOVE"];

    public CombatHudSkillController SkillController = null!;
    public CombatHudMoveController MoveController = null!;
    public CombatHudActorSelectController ActorSelectController = null!;
    public CombatPlayerSkillController? PlayerSkillController;
    public SceneObject? AutoButton;

    /// <summary>One object for each auto-control state, by its value.</summary>
    public List<SceneObject> AutoStatesList = [];
    public Transform? AutoCalloutContainer;
    public SceneObject? BasicAttackButton;
    public SceneObject? ControlTypeButton;
    public ButtonBaseController? ControlTypeButtonController;
    public SceneObject? ChatButton;
    public SceneObject? SettingsButton;
    public SceneObject? SkillBG;
    public SceneObject? HeaderLeftBG;
    public ClipPlayer? MissionInfoCallout;
    public Label? MissionInfoCalloutText;
    public SceneObject? CurrentMissionContainer;
    public MissionObjectiveInfoView? CurrentMissionInfo;
    public SceneObject? ReplayLabel;

    private CombatGameManager battle = null!;
    private float currentReplayHUDTime;
    /// <summary>
    /// Set once by CleanUp and not taken back, so a window serves for one battle.
    /// </summary>
    private bool isCleanedUp;

    private SimSystem Sim => battle.Sim;

    public void Init(CombatModeConfig config)
    {
        // Everything below needs the battle, because Sim goes through it.
        battle = CombatGameManager.Instance!;
        InitIndicators();
        // Stands for no limit, and stays so unless a branch below finds one. A siege or coliseum
        // constant that is missing gives 0, which shows no timer either.
        MatchTickTimeout = -1;
        if (config.SimInputSiegeV3 is { } siege)
            InitSiege(siege);
        else if (config.SimInputColiseum is not null)
            MatchTickTimeout = Sim.SecondsToTicks(Gamedata.Constants.GetIntConstant("coliseum_time_limit", 0));
        else if (Gamedata.ChapterLevels.FindByPK(config.LevelDataID) is { } level)
            InitLevel(level);
        // Shows the full time before the first tick, or hides the timer if there is no limit.
        UpdateMatchTimer(totalTicks: 0);
        MissionInfoCallout?.Play(Const.COMBAT_MISSION_HUD_ANIM_IDLE);
        AffinityInfoWidget.PreloadIcons();
        // Comes after InitLevel, which may have forced another control type.
        UpdateAutoModeButtons();
        SetSkillsInteractivity(true);
    }

    /// <summary>Called by the HUD manager in every frame.</summary>
    public void Update()
    {
        // The window outlives CleanUp by the length of the outro, and the markers have been
        // released by then.
        if (isCleanedUp)
            return;
        UpdateTargetReticle();
        UpdateBossMarkers();
        UpdateObjectiveMarkers();
        UpdateEnemyArrows();
        UpdateReplayLabel();
    }

    /// <summary>
    /// Nothing here runs between ticks, so the flee countdown stands still when the simulation
    /// does.
    /// </summary>
    public void OnSimTick(int totalTicks)
    {
        UpdateMatchTimer(totalTicks);
        UpdateBossTimer();
        SkillController.OnSimTick();
        PlayerSkillController?.OnSimTick();
        foreach (var bar in _activeHealthBars.Values)
            bar.OnSimTick();
        foreach (var portrait in _portraits.Values)
            portrait.OnSimTick();
    }

    /// <summary>The chat would lie between what ends the fight: the last talk and the results.</summary>
    public void CloseChat() => ChatButton?.GetInChildren<FooterChatWidgetController>(inactive: true)?.CloseInBattle();

    public void CleanUp()
    {
        // Set before the release, so that no later frame works on released indicators.
        isCleanedUp = true;
        ReleaseIndicators();
        SkillController.CleanUp();
    }

    public void EndMatch() => CleanUp();

    /// <summary>Waits for the outro, which the HUD manager starts at the same time.</summary>
    public override void Close() => Later(OutroSeconds, CloseImmediately);

    /// <summary>
    /// Skips the wait for the outro, for when the window has to go at once.
    /// </summary>
    public void CloseImmediately() => base.Close();

    public void UpdateAutoModeButtons()
    {
        for (int i = 0; i < AutoStatesList.Count; i++)
        {
            bool isCurrent = i == (int)battle.AutoControl;
            // Announces only a real change: the new state's object is still off at this point. It
            // must be read before the assignment below, which would make every mode look as if it
            // had been on already.
            if (isCurrent && !AutoStatesList[i].Active && AutoCalloutContainer != null && CanAnnounceAutoMode())
                GlobalCalloutsController.ShowCallout(LocalizeText(autoModeNames[i]), AutoCalloutContainer.WorldPosition, CombatHudManager.ModeNameCallout);
            AutoStatesList[i].Active = isCurrent;
        }
    }

    [Handler]
    public void OnAutoClicked()
    {
        // The fight is decided, so a new mode would only surprise the player in the next one.
        if (battle.HasMatchEnded)
            return;
        // The battle picks the next mode; the buttons then read it back from there, so the HUD
        // keeps no mode of its own.
        battle.CycleAutoControl();
        UpdateAutoModeButtons();
    }

    [Handler]
    public void OnSettingsClick() => BattleMenuPause.Open<CombatSettingsController>(battle, Const.COMBAT_SETTINGS_PREFAB);

    [Handler]
    public void OnMissionObjectiveClick() => BattleMenuPause.Open<MissionObjectivesScreenController>(battle, Const.MISSION_OBJECTIVE_SCREEN)
        ?.Init(new MissionObjectivesScreenController.Config { Missions = CurrentBattle.Room?.Missions ?? [] });

    public void UpdateCurrentMissionObjective(SimMission? mission)
    {
        // Without a mission the line stays as it is; it isn't hidden.
        if (mission == null)
            return;
        // Must be set before the panel is updated, which reads it.
        hasMission = true;
        UpdateMissionPanel();
        CurrentMissionInfo?.MissionUpdate(mission);
    }

    public void MissionObjectiveComplete(SimMission? mission)
    {
        if (mission == null)
            return;
        // A mission may be complete before any progress was shown, so the line has to be opened
        // here too.
        hasMission = true;
        UpdateMissionPanel();
        CurrentMissionInfo?.MissionComplete(mission);
    }

    public void SetMissionInfoCallout(string locID)
    {
        MissionInfoCalloutText.SafeSetText(LocalizeText(locID));
        MissionInfoCallout?.Play(Const.COMBAT_MISSION_HUD_ANIM_INTRO);
    }

    public void UpdateSiegeSectionLocation(string location) => PlayerSkillController?.UpdateLocationAllowance(location);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Both start hidden: the portrait until SetSupportPortraitEnabled finds it set up, the
        // mission line until there is a mission.
        SupportMercPortraitContainer.SafeSetActive(false);
        CurrentMissionContainer.SafeSetActive(false);
    }

    /// <summary>
    /// Runs on pausing and on resuming alike, as the argument isn't looked at.
    /// </summary>
    protected override void OnPause(bool paused) => SkillController.OnHidden();

    /// <summary>
    /// Keeps the callout away while the HUD is being set up or hidden, and before or after the
    /// running fight, when buttons are updated without a click by the player.
    /// </summary>
    private bool CanAnnounceAutoMode() =>
        CombatHudManager.Instance is { Initialized: true, HudVisible: true } && AutoButton?.ActiveInTree == true
        && battle.GameState == CombatGameManager.GameStates.RUNNING;

    private void InitSiege(SimInputCreator.SiegeV3Input siege)
    {
        MatchTickTimeout = Sim.SecondsToTicks(Gamedata.Constants.GetIntConstant("siege_time_limit", 0));
        PlayerSkillController?.Init(siege.PlayerTalents);
    }

    private void InitLevel(ChapterLevelData level)
    {
        // A level without a time limit keeps the -1 from Init and shows no timer.
        if (level.TimeLimit > 0)
            MatchTickTimeout = Sim.SecondsToTicks(level.TimeLimit);
        if (!level.OverrideControlType)
            return;
        // Saving goes off before the level's control type is applied, so that the forced mode
        // isn't kept as the player's own choice. The button is then locked, as the player can't
        // change the mode here.
        battle.SetShouldSaveControlType(false);
        battle.SetAutoControls(level.LockedControlType);
        ControlTypeButtonController?.SetState(ButtonState.DISABLED);
    }

    /// <summary>The mission line and the boss bar share one place.</summary>
    private void UpdateMissionPanel() => CurrentMissionContainer.SafeSetActive(hasMission && !BossHealthBar.Object.Active);

    private void UpdateReplayLabel()
    {
        // The remainder keeps the time below 3: 2.99 plus 0.02 becomes 0.01, and the label comes
        // on again.
        currentReplayHUDTime = (currentReplayHUDTime + Clock.RealDelta) % ReplayLabelCycleSeconds;
        ReplayLabel?.Active = Sim.IsReplayPlayback && currentReplayHUDTime < ReplayLabelOnSeconds;
    }
}
