/*
 * Shows or hides the single icons of a hero's card. Each public method passes its own field by
 * reference to ShowMarker, which loads a missing icon on first need and stores it there for the
 * next call. Icons with a label go through Show, which also colours the frame. Rarity and overlays
 * come from _config, so Init has to set it first.
 */
using System.Globalization;
using Brask.Simulation;

namespace Brask.Sarvik.UI;

// Each icon: made once, then labelled and shown.
public sealed partial class CharacterCardIconController
{
    public void ShowLevelWidget(bool isShown, int level)
    {
        // Show returns isShown, so a hidden icon keeps its old label. The icon can still be null
        // after true, if its prefab didn't load.
        if (Show(ref _LevelObject, isShown))
            _LevelObject?.SetIconLabel(level.ToString(CultureInfo.InvariantCulture));
    }

    public void ShowAffinityWidget(bool isShown, SimMercenaryData.AffinityTypes affinity)
    {
        if (Show(ref _AffinityWidget, isShown))
            _AffinityWidget?.SetIconLabel(AffinityInfoWidget.GetIconString(affinity));
    }

    public void ShowClassWidget(bool isShown, SimMercenaryData.ClassTypes type)
    {
        if (Show(ref _ClassWidget, isShown))
            _ClassWidget?.SetIconLabel(ClassInfoWidget.GetIconStringForClass(type.ToString().ToLowerInvariant()));
    }

    public void ShowEvoWidget(bool isShown)
    {
        if (Show(ref _EvoIdolObject, isShown))
            _EvoIdolObject?.SetIconLabel(Const.INLINE_ICON_STARRATING);
    }

    public void ShowSkillWidget(bool isShown)
    {
        if (Show(ref _SkillIdolObject, isShown))
            _SkillIdolObject?.SetIconLabel(Const.INLINE_ICON_SKILL);
    }

    public void ShowAwokenWidget(bool isShown)
    {
        if (Show(ref _AwokenObject, isShown))
            _AwokenObject?.SetIconLabel(Const.INLINE_ICON_AWOKEN);
    }

    /// <summary>
    /// The three markers have prefabs of their own and get neither label nor frame colour.
    /// </summary>
    public void ShowEquippedWidget(bool isShown) => ShowMarker(ref _IsEquippedObject, isShown, Const.CARD_EQUIPPED_WIDGET_PREFAB);

    public void ShowLockedWidget(bool isShown) => ShowMarker(ref _IsLockedObject, isShown, Const.CARD_LOCKED_WIDGET_PREFAB);

    public void ShowCastleEquippedWidget(bool isShown) => ShowMarker(ref _IsCastleEquippedObject, isShown, Const.CARD_CASTLE_EQUIPPED_WIDGET_PREFAB);

    private bool Show(ref CharacterCardIconWidget? icon, bool isShown)
    {
        ShowMarker(ref icon, isShown, Const.CARD_ICON_WIDGET_PREFAB);
        // The frame takes the rarity of the hero, whatever the icon stands for.
        if (isShown)
            icon?.SetIconFrameColor((int)_config.Rarity);
        return isShown;
    }

    private void ShowMarker(ref CharacterCardIconWidget? icon, bool isShown, string path)
    {
        // An icon that is never shown is never loaded. One that failed to load stays null and is
        // tried again at the next call.
        if (icon == null && isShown)
        {
            icon = UIPrefabsManager.Load<CharacterCardIconWidget>(path);
            icon?.Object.SetParent(_Container);
        }

        icon.SafeSetActive(isShown);
        icon?.ShowDisabledOverlay(_config.IsDisabled);
        // Invalid and resting heroes share one overlay; either flag is enough.
        icon?.ShowHealingOverlay(_config.IsInvalid || _config.IsResting);
    }
}
