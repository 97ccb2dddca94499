/*
 * Decides where the player goes after a battle. InitButtons shows the buttons that the level
 * allows and finds NextLevelData, which the next-level path needs. Each button handler first stops
 * the automatic countdown and then does nothing more if isLeaving is set. From there a level is
 * loaded, the battle is cleaned up for a replay, or the hub opens with a configuration that says
 * what to show. SetLeaving locks the buttons on the way out, and a failed load unlocks them.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

// The ways on: the next level, the same level again, or back to the hub.
public sealed partial class CombatHudResultsController
{
    private const string TutorialChapter = "tutorial";
    private const string ContinueToHub = "HUB";

    [Stored] private ButtonBaseController _ContinueButton = null!;
    [Stored] private ButtonBaseController _ReplayButton = null!;
    [Stored] private ButtonBaseController _NextButton = null!;

    /// <summary>
    /// Set from the moment a way on is taken, so that a second press can't start another load.
    /// </summary>
    private bool isLeaving;

    /// <summary>Null if there is none in the same chapter and difficulty.</summary>
    public ChapterLevelData? NextLevelData { get; private set; }

    private bool IsFullAuto => battle?.AutoControl == SimSystem.AutoControlStates.FULL;

    public void StopAutoLoadIfRunning() => Get<AutoContinueCountdown>()?.StopIfRunning();

    [Handler]
    public void OnNextButton() => GoToNextLevel(byItself: false);

    /// <param name="byItself">Nobody has pressed the button after an automatic win.</param>
    private void GoToNextLevel(bool byItself)
    {
        StopAutoLoadIfRunning();
        if (isLeaving || NextLevelData is not { } next)
            return;
        // These levels load without a party and pass by the energy and tower checks below.
        if (SkipsPreBattle(next))
        {
            LoadLevel(next, null);
            return;
        }

        // Energy is checked first and opens its offer when short. Either refusal returns before
        // SetLeaving, so the buttons stay usable.
        if (OffersEnergyFor(next) || (IsTower && !CanLoadNextPODLevel()))
            return;
        var party = ServiceLocator.Get<CharacterCardContextProvider>()?.PartyProvider ?? ServiceLocator.Get<PartyManager>();
        // With a combat mode, only an automatic start with a strong enough party loads directly. A
        // press on the button goes to the level's prebattle screen, and so does an automatic start
        // with a weak party, the one case where byItself is still true in the last branch.
        if (_config.CombatMode == CombatModeTypes.NONE)
            LoadLevel(next, party);
        else if (byItself && IsStrongEnough(party, next))
            LoadLevelWithSupport(next, party);
        else
            GoToHub(new()
            {
                CombatModeType = _config.CombatMode,
                LevelID = next.ID,
                Difficulty = next.Difficulty,
                ShowPrebattleScreen = true,
                IsTooWeakForFullAuto = byItself,
            });
    }

    [Handler]
    public void OnReplayButton()
    {
        StopAutoLoadIfRunning();
        if (isLeaving || _config.LevelData is not { } level)
            return;
        if (SkipsPreBattle(level))
        {
            LoadLevel(level, null);
        }
        else if (NextLevelData == null || !OffersEnergyFor(level))
        {
            // Loads nothing itself: the replay is left to the battle's cleanup with changeMode
            // set, whereas GoToHub passes false and sets the mode on its own.
            SetLeaving(true);
            battle?.Cleanup(changeMode: true);
        }
    }

    [Handler]
    public void OnContinueButton()
    {
        StopAutoLoadIfRunning();
        if (isLeaving)
            return;
        var level = _config.LevelData;
        // The hub marker is tested before the value is looked up as a level ID. If neither
        // matches, the player returns to the level selection.
        if (level?.ContinueLevelLoad == ContinueToHub)
            GoToHub(new());
        else if (Gamedata.ChapterLevels.FindByPK(level?.ContinueLevelLoad) is { } following)
            LoadLevel(following, null);
        else
            ReturnToLevels();
    }

    public void OnLoadLevelFailed()
    {
        // The failure can be reported after this screen is gone, when its buttons must not be
        // touched.
        if (!Destroyed)
            SetLeaving(false);
    }

    private static bool SkipsPreBattle(ChapterLevelData level) => level.ChapterID == TutorialChapter || level.SkipPreBattle;

    private static string GetCostText(ChapterLevelData level)
    {
        string energy = level.Cost < 1 ? "" : $"{Const.INLINE_ICON_ENERGY} {level.Cost}";
        // Trim removes the gap that remains when either the additional cost or the energy cost is
        // missing.
        return $"{GameCurrency.BuildCostString(level.AdditionalCost, 1)} {energy}".Trim();
    }

    /// <summary>Opens the energy offer if the player can't afford the level.</summary>
    private static bool OffersEnergyFor(ChapterLevelData level)
    {
        // True tells the caller to stop, as the offer is now open. Without the window manager the
        // answer is false and the caller goes on.
        if (ServiceLocator.Get<UpsellWindowManager>() is not { } upsell || !upsell.ShouldOpenUpsellWindowForEnergy(level.Cost))
            return false;
        upsell.OpenUpsellWindow(UpsellType.Energy, upsell.GetUpsellWindowHelper().AmountNeeded, false);
        return true;
    }

    private void InitButtons()
    {
        _ReplayButton.Object.Active = _NextButton.Object.Active = false;
        // A level that names its own continuation gets neither replay nor next button, and
        // NextLevelData is not set.
        if (_config.LevelData is not { ContinueLevelLoad: "" } level)
            return;

        if (_config.CombatMode == CombatModeTypes.CAMPAIGN)
            ShowButton(_ReplayButton, "ID_REPLAY_LEVEL", GetCostText(level));
        if (_config.CombatMode != CombatModeTypes.NONE)
            ShowButton(_ContinueButton, IsTower ? "ID_BACK" : "ID_LEVEL_SELECT", "");

        var next = Gamedata.ChapterLevels.FindByPK(level.NextLevelButtonID);
        // At the end of the tutorial, where no level follows, the continue button becomes the last
        // of its siblings.
        if (next == null && level.ChapterID == TutorialChapter)
            _ContinueButton.Object.SiblingIndex = _ContinueButton.Object.Parent!.Children.Count - 1;
        // Found whether or not the battle was won; victory and unlocking only decide if the button
        // is shown.
        NextLevelData = next?.ChapterID == level.ChapterID && next.Difficulty == level.Difficulty ? next : null;
        if (NextLevelData != null && IsWon && HasUnlockedLevelAfter(level))
            ShowButton(_NextButton, "ID_NEXT_LEVEL", GetCostText(NextLevelData));
    }

    /// <summary>
    /// A tower level needs no unlocked successor. Elsewhere one user record among the following
    /// levels or the button's level is enough.
    /// </summary>
    private bool HasUnlockedLevelAfter(ChapterLevelData level) => ServiceLocator.Get<CampaignManager>() is { } campaigns
        && (IsTower || level.NextLevelID.Append(level.NextLevelButtonID).Any(id => campaigns.GetUserCampaignLevel(id) != null));

    private void ShowButton(ButtonBaseController button, string textId, string cost)
    {
        button.Object.Active = true;
        // TrimEnd drops the two separating spaces when there is no cost.
        button.SetText($"{LocalizeText(textId)}  {cost}".TrimEnd());
    }

    private void SetLeaving(bool leaving)
    {
        isLeaving = leaving;
        foreach (var button in (ReadOnlySpan<ButtonBaseController>)[_NextButton, _ReplayButton, _ContinueButton])
            button.SetState(leaving ? ButtonState.DISABLED : ButtonState.ACTIVE);
    }

    private void LoadLevel(ChapterLevelData level, IPartyProvider? party, string? supportId = null)
    {
        // Must precede the load: a failure reported during the call would otherwise unlock the
        // buttons before they are locked.
        SetLeaving(true);
        CombatGameManager.LoadBattleLevel(level, party, supportId, OnLoadLevelFailed);
    }

    /// <summary>Whoever has fought without a support hero does so again.</summary>
    private void LoadLevelWithSupport(ChapterLevelData level, IPartyProvider? party)
    {
        // Also true when there is no battle.
        if (battle?.GameConfig.Player.SupportMerc == null)
        {
            LoadLevel(level, party);
            return;
        }
        // The support hero arrives through a callback, so the buttons are locked for the wait
        // already. If the screen is destroyed meanwhile, nothing is loaded.
        SetLeaving(true);
        SupportMercenaryWidgetController.FindFirstChoice(supportId =>
        {
            if (!Destroyed)
                LoadLevel(level, party, supportId);
        });
    }

    /// <summary>A weaker party sees the level's page first: nobody is led into a fight that he would not have chosen.</summary>
    private static bool IsStrongEnough(IPartyProvider? party, ChapterLevelData level) =>
        MightUtility.GetMight([.. (party?.GetCurrentParty(includeEmpty: false) ?? []).OfType<UserMercenary>()])
            >= MightUtility.CalculateRecommendedMight(level, forceCalc: false);

    private void ReturnToLevels() => GoToHub(new()
    {
        CombatModeType = _config.CombatMode,
        LevelID = _config.LevelData?.ID ?? "",
        Difficulty = _config.LevelData?.Difficulty ?? "",
        Victory = IsWon,
    });

    private void GoToHub(HubMode.HubModeConfig config)
    {
        SetLeaving(true);
        battle?.Cleanup(changeMode: false);
        // ReturnMode is read after the cleanup, so Cleanup has to leave GameConfig readable.
        // Without a battle the hub is the target.
        GameModeManager.Instance?.SetMode(battle?.GameConfig.ReturnMode ?? GameModeManager.GameModeType.HubMode, config);
    }
}
