/*
 * Runs the level-up celebration as one coroutine, Show, which PlayNotification hands to the base
 * class. Show stores its config in a field first, because Fill and the clip's level event read the
 * levels from there. Fill compares the old and new level in the game data and hides the sections
 * that have nothing to tell. The clips and rows then play in turn, after which the coroutine waits
 * for the flag that ClickedContinue sets. Wherever gains are collected here by level, the old
 * level is excluded and the new one included.
 */
using System.Globalization;
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Celebrates the player's new level with all that it unlocks. The server has granted the rewards already.</summary>
public sealed class PlayerLevelUpNotifier : BaseNotifier, ISkippable
{
    public sealed class Config : BaseConfig
    {
        public int OldLevel;
        public int NewLevel;

        /// <summary>
        /// Stays true until Show sees the click on the continue button and clears it, before the
        /// outro plays.
        /// </summary>
        public Config() => AwaitsAnswer = true;
    }

    public const string COMP_WIDGET_LEVEL_FORMAT = "ID_PLAYER_LEVELUP_LEVEL_FORMAT";
    public const string COMP_WIDGET_PVE_FORMAT = "ID_PLAYER_LEVELUP_PVE_FORMAT";
    public const string ANIM_IN = "PlayerLevelUpIntro";
    public const string ANIM_SIDE = "PlayerLevelUpSide";
    public const string ANIM_OUT = "PlayerLevelUpOutro";

    private const string SHIELD_PREFIX = "castle_shield_";

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private Label _LevelText = null!;
    [Stored] private ScrollArea _Scroll = null!;
    [Stored] private ButtonBaseController _ContinueButton = null!;
    [Stored] private UIRect _Board = null!;
    [Stored] private SceneObject? _ComparisonContainer = null;
    [Stored] private UIItemRewardListView? _Rewards = null;
    [Stored] private UILevelUpSoldierUpgradesView? SoldierUpgradesView = null;
    [Stored] private UILevelUpCastleUnlocksView? CastleUnlocksView = null;
    [Stored] private UILevelUpCastleUpgradesView? CastleUpgradesView = null;
    [Stored] private UILevelUpUnlocksView? FeatureUnlockView = null;

    private readonly ComparisonRows rows = new();
    private Config config = new();
    /// <summary>
    /// Set by the button's handler and polled by Show, so the handler itself needn't touch the
    /// coroutine.
    /// </summary>
    private bool clickedContinue;

    public string SkipId => Object.Name;

    public override void PlayNotification(BaseConfig config) => Play<Config>(config, Show);

    public bool IsPlaying() => rows.IsPlaying;

    public void Skip() => rows.Skip();

    [Handler]
    public void DoSkip()
    {
        if (!IsPlaying())
            return;

        Skip();
        SoldierUpgradesView?.Skip();
    }

    /// <summary>The intro clip calls this at the moment when the number flips.</summary>
    [Handler]
    public void IncreaseLevelEvent() => _LevelText.Text = config.NewLevel.ToString(CultureInfo.InvariantCulture);

    [Handler]
    public void ClickedContinue() => clickedContinue = true;

    private static void Broadcast(string eventId) => GameEventsManager.Instance.BroadcastMessage(eventId);

    private IEnumerator<Wait> Show(Config levels)
    {
        // Must come before the intro: the clip's event has no parameter and takes the new level
        // from this field.
        config = levels;
        Broadcast(GameEventsConstants.ON_LEVEL_UP_NOTIFIER_LOADING);
        HubMode.ToggleHubCam(false);
        Fill();

        yield return Wait.For(_Anim.Play(ANIM_IN, null));
        // The cells load asynchronously, so the content is measured after the intro, which gives
        // them time to arrive and count towards its height.
        FitBoard();
        yield return Wait.For(_Anim.Play(ANIM_SIDE, null));
        yield return Wait.For(rows.AnimateIn());
        // ShowSoldierUpgrades leaves the view inactive when nothing has changed, and then it has
        // no rows to animate.
        if (SoldierUpgradesView is { Object.Active: true })
            yield return Wait.For(SoldierUpgradesView.AnimateWidgetsInRoutine());

        SetReady(true);
        Broadcast(GameEventsConstants.ON_LEVEL_UP_NOTIFIER_LOADED);
        yield return Wait.Until(() => clickedContinue);
        levels.AwaitsAnswer = false;
        yield return Wait.For(_Anim.Play(ANIM_OUT, null));
        HubMode.ToggleHubCam(true);
        Broadcast(GameEventsConstants.ON_LEVEL_UP_NOTIFIER_CLOSED);
    }

    /// <summary>
    /// Scrolling and the continue button are switched together: Fill locks them, and Show frees
    /// them once the rows have come in.
    /// </summary>
    private void SetReady(bool isReady)
    {
        _Scroll.Enabled = isReady;
        _ContinueButton.SetState(isReady ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    private void Fill()
    {
        _LevelText.Text = config.OldLevel.ToString(CultureInfo.InvariantCulture);
        SetReady(false);
        ShowComparisons();
        ShowCastleGains();
        ShowSoldierUpgrades();
        ShowFeatureUnlocks();
        ShowRewards();
    }

    /// <summary>A level that brings little has a small board.</summary>
    private void FitBoard()
    {
        // Negative when the content is shorter than its window. Content of 300 in a window of 500
        // gives -200, and the board loses 200 of its height; content of 700 gives 200, which the
        // cap at 0 turns into no change, and the player scrolls instead.
        float missing = _Scroll.Content!.Size.Y - _Scroll.Rect.Size.Y;
        _Board.SizeDelta += new Vector2(0, Math.Min(0, missing));
    }

    private void ShowComparisons()
    {
        if (_ComparisonContainer == null)
            return;

        rows.Add(_ComparisonContainer, config.OldLevel, config.NewLevel, COMP_WIDGET_LEVEL_FORMAT);
        rows.Add(_ComparisonContainer, GetEnergy(config.OldLevel), GetEnergy(config.NewLevel), COMP_WIDGET_PVE_FORMAT);

        // A level without a record counts as 0 energy rather than stopping the celebration.
        int GetEnergy(int level) => Gamedata.PlayerExperience.FindByPK(level)?.PveEnergy ?? 0;
    }

    private void ShowCastleGains()
    {
        var gains = new LevelUpCastleGains(Gamedata, ServiceLocator.Get<IAchievementProvider>(), config.OldLevel, config.NewLevel);
        if (gains.Unlocks.Cells.Count > 0 || gains.Upgrades.Upgrades.Count > 0)
        {
            // The castle's badge counts the new talents and places.
            ServiceLocator.Require<ICastleManager>().CheckNotifications();
            Broadcast(GameEventsConstants.ON_CASTLE_UPDATED);
        }

        // The views are initialized even when hidden; their lists are empty then, so no cells are
        // loaded.
        CastleUnlocksView?.Object.Active = gains.Unlocks.Cells.Count > 0;
        CastleUnlocksView?.Initialize(gains.Unlocks);
        CastleUpgradesView?.Object.Active = gains.Upgrades.Upgrades.Count > 0;
        CastleUpgradesView?.Initialize(gains.Upgrades);
    }

    private void ShowSoldierUpgrades()
    {
        if (SoldierUpgradesView == null)
            return;

        // Without a record for the new level the old one stands in for it, so nothing differs and
        // the view stays hidden. A missing old record is replaced by one with default values.
        var before = Gamedata.SimCastleLevels.FindByPK(config.OldLevel) ?? new();
        var after = Gamedata.SimCastleLevels.FindByPK(config.NewLevel) ?? before;
        SoldierUpgradesView.Object.Active = before.AddLevel != after.AddLevel || before.AddEvo != after.AddEvo;
        // The shown numbers are the table's values plus 1: an AddLevel that goes from 4 to 5
        // appears as 5 to 6. The arguments follow the order of the view's Config, evolution before
        // level.
        if (SoldierUpgradesView.Object.Active)
            SoldierUpgradesView.Initialize(new(before.AddEvo + 1, after.AddEvo + 1, before.AddLevel + 1, after.AddLevel + 1));
    }

    private void ShowFeatureUnlocks()
    {
        // Going from level 10 to 12 lists the features that require 11 or 12. Those that require
        // 10 were open already.
        List<string> names = [.. Gamedata.FeatureUnlock.Items
            .Where(feature => feature.LevelRequirement > config.OldLevel && feature.LevelRequirement <= config.NewLevel)
            .Select(feature => LocalizeText(feature.LocName))];
        FeatureUnlockView?.Object.Active = names.Count > 0;
        FeatureUnlockView?.Initialize(new(names));
    }

    private void ShowRewards()
    {
        if (_Rewards == null)
            return;

        List<GamedataKeyValueStringInteger> rewards = [];
        // A jump over several levels gathers the rewards of all the levels passed: 10 to 12 reads
        // the records of 11 and 12. A missing record adds nothing, and equal keys from different
        // levels stay separate entries.
        for (int level = config.OldLevel + 1; level <= config.NewLevel; level++)
            rewards.AddRange(Gamedata.PlayerExperience.FindByPK(level)?.LevelUpRewardItems ?? []);

        // A shield is part of the castle's record.
        foreach (var _ in rewards.Where(reward => reward.Key.StartsWith(SHIELD_PREFIX, StringComparison.OrdinalIgnoreCase)))
            ServiceLocator.Require<ICastleManager>().GetCastle(null);
        _Rewards.Object.Active = rewards.Count > 0;
        _Rewards.Init(rewards);
    }
}
