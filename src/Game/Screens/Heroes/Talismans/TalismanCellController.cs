/*
 * Fills one cell of a scroll list with a talisman as one hero sees it: card, stat lines, wearer,
 * set progress and buttons. Initialize is the entry point: it first removes what the previous
 * talisman left, then runs one step for each part of the cell. The stat lines are created at run
 * time and kept in a list, so that both the next Initialize and OnRelease can destroy them.
 * Changes to the talisman are left to the owner, through the callbacks in Config.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talisman for one hero, with all its stats and what can be done with it. Its owner does it.</summary>
public sealed partial class TalismanCellController : ScrollViewCell
{
    private const float DISABLED_ALPHA = 0.7f;

    [Stored] private Label? _TalismanNameLabel = null;
    [Stored] private UITalismanCardView? _TalismanCardView = null;
    [Stored] private SceneObject _StatsParent = null!;
    [Stored] private SceneObject? _EquippedTextWrapper = null;
    [Stored] private Label? _EquippedText = null;

    /// <summary>Shown while a hero wears it.</summary>
    [Stored] private SceneObject? _BlockedState = null;

    [Stored] private Label _SetName = null!;
    [Stored] private Label _SetBonuses = null!;
    [Stored] private SceneObject _CheckIcon = null!;
    [Stored] private SceneObject _LockIcon = null!;
    [Stored] private OpacityGroup _SetBonusGroup = null!;

    /// <summary>
    /// The stat lines created under _StatsParent. Clear destroys just these and leaves other
    /// children of the parent alone.
    /// </summary>
    private readonly List<SceneObject> _AttributeTexts = [];
    private Config? _config;

    public void Initialize(Config config)
    {
        _config = config;
        if (config.UserTalisman is not { } talisman)
            return;
        // The cell can be initialised again, so the old stat lines must go first, or the new ones
        // would be added to them.
        Clear();
        _TalismanNameLabel.SafeSetText(talisman.GetLocalizedName());
        _TalismanNameLabel?.Color = UIColorsHelper.GetRarityColor((int)RarityHelper.GetItemRarity(talisman.Rarity)).MainColor;
        _TalismanCardView?.Init(
            new() { UserTalisman = talisman, IsInteractible = config.IsInteractible, ShowMaxEvoSlots = config.ShowMaxEvoSlots }, useDisabled: false);
        ShowStats(talisman);
        ShowWearer(talisman);
        ShowSet(talisman, config.UserMercenary);
        InitializeEquipButton(talisman, config.UserMercenary);
        InitializeUpgradeButton(talisman);
    }

    /// <returns>The stat with its icon; empty if it has no format.</returns>
    public string SetStatsText(string propertyName, int value) => TalismanSecondaryData.FormatStat(propertyName, value) ?? "";

    public override void OnRelease()
    {
        Clear();
        base.OnRelease();
    }

    private void Clear()
    {
        _AttributeTexts.ForEach(text => text.Destroy());
        _AttributeTexts.Clear();
        ClearButtons();
    }

    private void ShowStats(Talisman talisman)
    {
        foreach (var effect in Talisman.GetTalismanEffects(talisman))
        {
            string text = SetStatsText(effect.ProperyEffectName, effect.Value);
            // A stat without a format gives an empty text and is skipped before a label is loaded
            // for it. A label that fails to load costs only its own line.
            if (text.Length == 0 || UIPrefabsManager.Load<Label>(Const.TEXT_NUMBER_PREFAB) is not { } line)
                continue;
            line.Object.SetParent(_StatsParent);
            (line.Markup, line.Text) = (true, text);
            _AttributeTexts.Add(line.Object);
        }
    }

    private void ShowWearer(Talisman talisman)
    {
        var wearer = WornTalismans.FindWearer(talisman);
        _EquippedText.SafeSetText(wearer?.LocalizedCustomName ?? "");
        _EquippedTextWrapper.SafeSetActive(wearer != null);
        _BlockedState.SafeSetActive(wearer != null);
    }

    private void ShowSet(Talisman talisman, UserMercenary hero)
    {
        // The last entry of SetBonusCount is the number of pieces needed. A talisman without a
        // known set, or a set with an empty list, ends here.
        if (Gamedata.TalismanSets.GetTalismanSetDataByID(talisman.GetGameData()?.SetId) is not { SetBonusCount: [.., var needed] } set)
            return;
        int count = WornTalismans.CountSet(hero, talisman);
        _SetName.Text = string.Format(Const.TALISMAN_SET_FORMAT, LocalizeText(set.GetLocalizedName()), count, needed);
        _SetBonuses.Text = set.SetBonuses is [var bonus, ..] ? SetStatsText(bonus.Key, bonus.GetValue()) : "";
        // With 4 needed, 3 worn pieces show the lock and fade the group to 0.7; the fourth brings
        // the check mark and full opacity.
        _CheckIcon.Active = count >= needed;
        _LockIcon.Active = count < needed;
        _SetBonusGroup.Alpha = count < needed ? DISABLED_ALPHA : 1;
    }
}
