/*
 * Shows a daily dungeon's level in one of two states, which follow from the player's record alone.
 * Init picks the visible group and the might text by IsPlayed, and OnClickCell asks IsPlayed
 * again, so a played level answers with a callout instead of the base class's selection.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A level of a daily dungeon. It can be played once.</summary>
public sealed class DailyLevelCellController : LevelCellController
{
    [Stored] private SceneObject? CompletedGroup = null;

    /// <summary>The price and the way in.</summary>
    [Stored] private SceneObject? StartGroup = null;

    /// <summary>
    /// Without a level or a record the pattern does not match, so the level counts as not played.
    /// </summary>
    private bool IsPlayed => LevelConfig?.CampaignLevel is { HasBeenPlayed: true };

    public override void Init(Config cellConfig, Action<LevelCellController>? onLevelSelected)
    {
        Keep(cellConfig, onLevelSelected);
        _LockedOverlay.SafeSetActive(!cellConfig.Unlocked);
        _Stars.SafeSetActive(cellConfig.Unlocked);
        _LevelModelView?.ShowMightText(!IsPlayed);
        StartGroup.SafeSetActive(!IsPlayed);
        CompletedGroup.SafeSetActive(IsPlayed);
    }

    [Handler]
    public override void OnClickCell()
    {
        if (IsPlayed)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_CAMPAIGN_ALREADY_COMPLETED_CALLOUT"));
        else
            base.OnClickCell();
    }
}
