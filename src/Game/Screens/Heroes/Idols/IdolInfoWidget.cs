/*
 * Shows an idol's name, picture and description and turns on the symbols that fit its use. Init
 * reads the hero's game data and decides each part from its flags, id and affinity, then passes
 * the results to the small setters, which can also be called one by one. The parts are decided
 * independently, so several symbols can show at once.
 */
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells what an idol is for. The hero details show it in place of stats.</summary>
public sealed class IdolInfoWidget : FadingWidget
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
    }

    /// <summary>How the ids of experience idols begin.</summary>
    public string XpIdol = "idol_xp";

    [Stored] private Label? _IdolNameText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private Image? _Picture = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private SceneObject? _SkillIdolObject = null;
    [Stored] private SceneObject? _EvoIdolObject = null;
    [Stored] private SceneObject? _IdolXpGroup = null;
    [Stored] private SceneObject? _AwakenedEmptyIcon = null;
    [Stored] private SceneObject? _AwakenedIcon = null;

    public void Init(Config config)
    {
        // Without a hero or its game data nothing is touched, and the previous content stays.
        if (config.UserMercenary?.GetGameData() is not { } idol)
            return;
        SetNameText(LocalizeText(idol.GetLocalizedName()));
        _Picture?.Sprite = UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + idol.Icon);
        // Shown for any idol that can evolve, including one that also raises skills; this test
        // does not exclude the next.
        ShowEvoIdolObject(idol is { IsIdol: true, NoEvo: false });
        ShowSkillIdolObject(idol is { IsIdol: true, LevelSkill: true });
        // The comparison is ordinal, so case counts: an id such as idol_xp_2 matches and Idol_XP_2
        // does not.
        ShowIdolXpGroup(idol.IsIdol && idol.ID.StartsWith(XpIdol, StringComparison.Ordinal));
        ShowClassWidgetActive(false);
        // The negation covers the whole pattern, so the empty icon is hidden only for idols that
        // raise skills. An awakened idol of another kind has both this icon and the awakened one
        // turned on.
        ShowAwakenedEmptyIcon(!(idol is { IsIdol: true, LevelSkill: true }));
        ShowAwakenedIcon(idol.IsAwakened);
        ShowAffinityWidgetActive(idol.Affinity != SimMercenaryData.AffinityTypes.NEUTRAL);
        SetAffinity(idol.Affinity);
        // The first match wins: an idol with both LevelSkill and PerfectEvo gets the skill text.
        // The idol's own description is used when neither is set.
        SetDescriptionText(LocalizeText(
            idol.LevelSkill ? "ID_MERCENARY_IDOL_SKILL_DESC"
            : idol.PerfectEvo ? "ID_MERCENARY_IDOL_STAR_PERFECT_DESC"
            : idol.LocalizationDescription));
    }

    public void SetNameText(string text) => _IdolNameText.SafeSetText(text);

    public void SetDescriptionText(string text) => _DescriptionText.SafeSetText(text);

    public void ShowEvoIdolObject(bool isShown) => _EvoIdolObject.SafeSetActive(isShown);

    public void ShowSkillIdolObject(bool isShown) => _SkillIdolObject.SafeSetActive(isShown);

    public void ShowIdolXpGroup(bool isShown) => _IdolXpGroup.SafeSetActive(isShown);

    public void ShowClassWidgetActive(bool isShown) => _ClassWidget.SafeSetActive(isShown);

    public void ShowAffinityWidgetActive(bool isShown) => _AffinityWidget.SafeSetActive(isShown);

    public void ShowAwakenedEmptyIcon(bool isShown) => _AwakenedEmptyIcon.SafeSetActive(isShown);

    public void ShowAwakenedIcon(bool isShown) => _AwakenedIcon.SafeSetActive(isShown);

    public void SetAffinity(SimMercenaryData.AffinityTypes affinity)
    {
        // Neutral has no symbol to set up. Init hides the widget in that case, so what it held
        // before is not seen.
        if (affinity != SimMercenaryData.AffinityTypes.NEUTRAL)
            _AffinityWidget?.Init(new() { Affinity = affinity });
    }

    public void SetClass(SimMercenaryData.ClassTypes type) => _ClassWidget?.Init(new() { Class = type });
}
