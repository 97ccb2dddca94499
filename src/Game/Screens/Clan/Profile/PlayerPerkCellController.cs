/*
 * Shows one perk as unlocked or locked, judged by the achievements it requires. Init works out the
 * level still needed and keeps it in _requiredLevel, which decides the check mark, the lock and
 * its text. A later click reads the same field, so both agree until the next Init.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A perk, and the level that unlocks it. A perk without requirements is unlocked.</summary>
public sealed class PlayerPerkCellController : UIComponentBase
{
    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;
    [Stored] private Label _LockLevel = null!;
    [Stored] private SceneObject _LockedMarker = null!;
    [Stored] private SceneObject _CheckMark = null!;

    /// <summary>Null once the perk is unlocked.</summary>
    private int? _requiredLevel;

    private static IAchievementProvider Achievements => ServiceLocator.Require<IAchievementProvider>();

    public void Init(PlayerPerkWindowController.Config config)
    {
        var perk = config.CastlePerkData;
        (_Title.Text, _Description.Text) = (LocalizeText(perk.LocID), LocalizeText(perk.LocDescription));
        _requiredLevel = FindRequiredLevel(perk);
        _CheckMark.Active = _requiredLevel == null;
        _LockedMarker.Active = _requiredLevel != null;
        _LockLevel.Text = _requiredLevel is { } level ? LocalizeText("ID_PERK_LEVEL", level) : "";
    }

    [Handler]
    public void OnClick()
    {
        // Only a locked perk answers a click, by naming the level it needs.
        if (_requiredLevel is { } level)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_FEATURE_LOCKED_CALLOUT", level));
    }

    /// <summary>
    /// Takes the first requirement in the perk's order that isn't unlocked and returns its
    /// achievement's Counter. With A unlocked and B locked at Counter 12 the result is 12; with
    /// both unlocked it is null. An achievement without data gives 0, which is not null, so the
    /// perk still counts as locked.
    /// </summary>
    private static int? FindRequiredLevel(CastlePerkData perk) =>
        perk.Requirements.Find(id => !Achievements.IsAchievementUnlocked(id)) is { } locked
            ? Achievements.GetAchievementById(locked).GetAchievementData()?.Counter ?? 0
            : null;
}
