/*
 * Fills a level's card and handles its two clicks, one for the level and one for a raid. Init
 * stores the config through Keep and then chooses between key, stars and raid. A click on an open
 * level goes to the callback of the list that owns the cell, while the raid opens its own window
 * directly.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A level in its chapter's list. With all its stars it offers a raid in place of the battle's price.</summary>
public class LevelCellController : UIComponentBase
{
    public sealed class Config
    {
        public required ChapterLevelData LevelModel;

        /// <summary>The player's record; null while the level is locked.</summary>
        public CampaignLevel? CampaignLevel;

        /// <summary>The level that comes next.</summary>
        public bool IsHighlighted;

        public bool Unlocked => CampaignLevel != null;
    }

    [Stored] protected UILevelDataView? _LevelModelView = null;
    [Stored] protected SceneObject? _LockedOverlay = null;
    [Stored] protected SceneObject? _Highlight = null;
    [Stored] protected SceneObject? _Stars = null;
    [Stored] private SceneObject? _KeyGroup = null;
    [Stored] private SceneObject? _RaidGroup = null;
    [Stored] private ButtonBaseController? _RaidButton = null;

    private Action<LevelCellController>? _onLevelSelected;

    public Config? LevelConfig { get; private set; }

    public virtual void Init(Config cellConfig, Action<LevelCellController>? onLevelSelected)
    {
        Keep(cellConfig, onLevelSelected);
        var level = cellConfig.LevelModel;
        // A locked level has no record, so the comparison with true yields false. Levels marked
        // NoRaid keep their key and stars even when all stars are won.
        bool isRepeated = cellConfig.CampaignLevel?.HasAllStars() == true && !level.NoRaid;

        _LockedOverlay.SafeSetActive(!cellConfig.Unlocked);
        _KeyGroup.SafeSetActive(!isRepeated);
        _Stars.SafeSetActive(cellConfig.Unlocked && !isRepeated);
        // Raids are offered only in the campaign mode; elsewhere the group stays hidden.
        _RaidGroup.SafeSetActive(isRepeated && BattleManager.ConvertStringToCombatModeTypes(level.GameMode) == CombatModeTypes.CAMPAIGN);
        _RaidButton.Live()?.SetText(CampaignRaidWindowController.GetPriceText(level, 1));
    }

    [Handler]
    public virtual void OnClickCell()
    {
        if (LevelConfig is { Unlocked: true })
            _onLevelSelected?.Invoke(this);
        else
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_CAMPAIGN_LOCKED"));
    }

    /// <summary>
    /// Uses the same highlight as Keep, so a list that selects by id must call this after Init, or
    /// Init overwrites it.
    /// </summary>
    public void SetSelectedState(string id) => _Highlight.SafeSetActive(LevelConfig?.LevelModel.ID == id);

    [Handler]
    public void OnClickRaid()
    {
        if (LevelConfig is { } config)
            CampaignRaidWindowController.Open(config.LevelModel, config.CampaignLevel);
    }

    /// <summary>
    /// Stores what the click handlers read and shows what doesn't depend on the raid. An Init that
    /// overrides the one here needs this call, or clicks find no level.
    /// </summary>
    protected void Keep(Config config, Action<LevelCellController>? onLevelSelected)
    {
        (LevelConfig, _onLevelSelected) = (config, onLevelSelected);
        _Highlight.SafeSetActive(config.IsHighlighted);
        _LevelModelView?.Init(new() { LevelData = config.LevelModel, CampaignLevel = config.CampaignLevel });
    }
}
