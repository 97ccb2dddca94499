/*
 * Fills a talent card with name, level, description, might and a picture slot for either defence
 * or attack. Init keeps the config and the preview flag and draws both parts; RefreshWidget, which
 * also runs when attack talents are updated, brings the config up to date and goes through Init
 * again.
 */
using Brask.Events;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The card of a talent.</summary>
public sealed class TalentInfoWidget : UIComponentBase
{
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private AttackTalentSlotController? _AttackTalent = null;
    [Stored] private DefenseTalentSlotController? _DefenseTalent = null;

    private TalentWidgetConfig? _Config;
    private bool _isUpgradeScreen;

    /// <param name="isUpgradeScreen">The card is a preview of the next level.</param>
    public void Init(TalentWidgetConfig? config, bool isUpgradeScreen)
    {
        // Null leaves the card and the remembered config as they were.
        if (config == null)
            return;
        (_Config, _isUpgradeScreen) = (config, isUpgradeScreen);
        SetTalentInfo();
        RefreshTalentSlot();
    }

    public void RefreshWidget()
    {
        if (_Config is not { } config)
            return;
        // A preview holds a level that the castle has not reached yet, and Update would overwrite
        // it with the castle's own, so a preview is redrawn from what it has.
        if (!_isUpgradeScreen)
            config.Update();
        Init(config, _isUpgradeScreen);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED, RefreshWidget);
    }

    private void SetTalentInfo()
    {
        // For an empty slot the texts keep what they had; the picture slots are still switched
        // afterwards.
        if (_Config?.TalentData is not { } state || state.GetGamedata() is not { } talent)
            return;
        _NameText.SafeSetText(LocalizeText(talent.LocName));
        _DescriptionText.SafeSetText(LocalizeText(talent.LocDesc, talent.GetFigure(state.Level)));
        _LevelText.SafeSetText(LocalizeText(_isUpgradeScreen ? "ID_TALISMAN_LEVEL_UPGRADE_PREFIX" : "ID_TALISMAN_LEVEL_PREFIX", state.Level));
        string might = $"{Const.INLINE_ICON_MIGHT} {MightUtility.GetMight(talent, state.Level)}";
        _MightText.SafeSetText(_isUpgradeScreen ? $"<color=green>{might}</color>" : might);
    }

    private void RefreshTalentSlot()
    {
        // Init sets _Config before it calls this, hence the null-forgiving mark.
        bool isDefense = _Config!.IsDefenseTalent;
        _DefenseTalent.SafeSetActive(isDefense);
        _AttackTalent.SafeSetActive(!isDefense);
        if (isDefense)
            _DefenseTalent.Live()?.Init(_Config.TalentData);
        else if (_Config.AttackConfig is { } attack)
            _AttackTalent.Live()?.Init(attack, isEquipped: true, null, isInteractable: false);
    }
}
