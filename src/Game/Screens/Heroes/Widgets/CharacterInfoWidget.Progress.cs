/*
 * Shows level and experience, with a second label and bar for the values an enhancement would
 * bring. ShowProgress sets all of it from the hero and puts the expected values away; the public
 * methods then change single parts, as CharacterInfoLevelUp does while it counts. Level, Xp and
 * Rarity keep what was last shown, so that others can read it.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Level and experience, now and as an enhancement would make them.
public sealed partial class CharacterInfoWidget
{
    public const string ANIM_LEVEL_UP_PULSE = "LevelUpNumberPulse";

    [Stored] private Label? _LevelText = null;
    [Stored] private ClipPlayer? _LevelTextAnimation = null;
    [Stored] private Label? _ExpectedLevelText = null;
    [Stored] private IProgressWidget? _ExperienceBarWidget = null;
    [Stored] private IProgressWidget? _ExpectedExperienceBarWidget = null;

    /// <summary>Says how far the level has come, or that there is none above it.</summary>
    [Stored] private Label? _MaxLevelLabel = null;

    /// <summary>
    /// Also stores the level, which CharacterInfoLevelUp compares with to notice a rise.
    /// </summary>
    public void SetLevelText(int level)
    {
        Level = level;
        _LevelText.SafeSetText(level.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Leaves Level alone, as this is only a preview.
    /// </summary>
    public void SetExpectedLevelText(int level) => _ExpectedLevelText.SafeSetText(level.ToString(CultureInfo.InvariantCulture));

    public void SetExperienceBar(float fraction) => _ExperienceBarWidget?.Set(fraction);

    public void SetExpectedExperienceBar(float fraction) => _ExpectedExperienceBarWidget?.Set(fraction);

    /// <summary>
    /// Writes to the same label as SetLevelPercentageText, so the later call of the two wins.
    /// </summary>
    public void SetMaxLevelText() => _MaxLevelLabel.SafeSetText(LocalizeText("ID_GLOBAL_MAXLEVELREACHED"));

    public void SetLevelPercentageText(string text) => _MaxLevelLabel.SafeSetText(text.WithPercentSpace());

    public void SetMaxLevelLabelActive(bool isShown) => _MaxLevelLabel.SafeSetActive(isShown);

    /// <summary>Shows the expected level in place of the present one, or the reverse.</summary>
    public void ShowExpectedLevelTextActive(bool isShown)
    {
        _ExpectedLevelText.SafeSetActive(isShown);
        _LevelText.SafeSetActive(!isShown);
    }

    /// <summary>
    /// The field is an interface, and being active belongs to Component, hence the cast. A bar that
    /// is no Component becomes null here.
    /// </summary>
    public void ShowExperienceBarActive(bool isShown) => (_ExperienceBarWidget as Component).SafeSetActive(isShown);

    public void ShowExpectedExperienceBarActive(bool isShown) => (_ExpectedExperienceBarWidget as Component).SafeSetActive(isShown);

    /// <param name="timeOverride">Seconds; 0: the usual time.</param>
    public void AnimateExperienceBar(float fraction, Action? onComplete = null, float timeOverride = 0) =>
        Animate(_ExperienceBarWidget, fraction, onComplete, timeOverride);

    public void AnimateExpectedExperienceBar(float fraction) => Animate(_ExpectedExperienceBarWidget, fraction, null, 0);

    /// <summary>
    /// Calls onComplete with or without an animation, so a caller that waits for it can go on.
    /// </summary>
    public void AnimateExperienceLevelText(Action? onComplete)
    {
        if (_LevelTextAnimation == null)
            onComplete?.Invoke();
        else
            _LevelTextAnimation.Play(ANIM_LEVEL_UP_PULSE, _ => onComplete?.Invoke());
    }

    /// <summary>Without a visible bar it completes at once.</summary>
    private static void Animate(IProgressWidget? bar, float fraction, Action? onComplete, float timeOverride)
    {
        // A hidden bar, or one that isn't a ProgressBase, keeps its value; only onComplete is
        // called.
        if (bar is ProgressBase { IsActive: true } progress)
            progress.Animate(fraction, onComplete, timeOverride);
        else
            onComplete?.Invoke();
    }

    private void ShowProgress(UserMercenary hero, Config config, MercenaryData data)
    {
        SetNameText(hero.LocalizedCustomName);
        (Xp, Rarity) = (hero.Xp, hero.Rarity);
        SetLevelText(hero.Level);
        // From here to the expected bar's reset, whatever an earlier preview left is cleared, so
        // the widget can be used again for another hero.
        ShowExpectedLevelTextActive(false);
        ShowExperienceBarActive(true);
        ShowExpectedExperienceBarActive(false);
        SetExpectedExperienceBar(0);
        // Without an evolution the name and level are already set, but stars, bar and percentage
        // stay as they were.
        if (Gamedata.Evolution.FindByPK(hero.EvoId) is not { } evolution)
            return;

        SetEvolution(
            evolution.Level, data.MinEvo, config.EvoWidgetPrefab, config.ShowMaxEvoSlots, data.IsAwakened, data.SacrificeXp == 0,
            RarityHelper.GetMercenaryRarity(hero.Rarity));
        bool isAtMax = hero.Level >= evolution.MaxLevel;
        int need = evolution.GetXpForLevelUp(hero.Level);
        // At the highest level the hero's own experience is replaced by the amount needed, so that
        // Xp agrees with the full bar.
        if (isAtMax)
            Xp = need;
        // 30 of 120 gives 0.25 and later "25%". The cast keeps this from being an integer
        // division, which would give 0, and a need of 0 gives an empty bar without dividing.
        float fraction = isAtMax ? 1 : need > 0 ? (float)Xp / need : 0;
        SetExperienceBar(fraction);
        // The percentage is rounded down, so 99.6 shows as 99% and 100% doesn't appear too early.
        if (isAtMax)
            SetMaxLevelText();
        else
            SetLevelPercentageText(string.Create(CultureInfo.InvariantCulture, $"{(int)MathF.Floor(fraction * 100)}%"));
        // Hidden at zero experience, unless the hero is at the highest level, where the label
        // carries the maximum text.
        SetMaxLevelLabelActive(fraction > 0 || isAtMax);
    }
}
