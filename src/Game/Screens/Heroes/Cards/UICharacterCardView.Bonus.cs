/*
 * Drives one label that can tell either of two bonuses. Init calls ShowBonus with the config,
 * which picks the setter by BonusType. The setters can also be called directly; they store their
 * value in the config, so a later Init with the matching type shows it again.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The label that tells what the hero adds to an enhancement or in the arena.
public partial class UICharacterCardView
{
    private const float DEFAULT_AFFINITY_BONUS = 0.25f;

    [Stored] private SceneObject? _BonusLabel = null;
    [Stored] private Label? _BonusText = null;

    public void SetAffinityBonusOverlay(bool hasBonus)
    {
        // The constant is a fraction, the text wants percent: the default 0.25 becomes 25.
        float percent = Gamedata.Constants.GetFloatConstant("enhance_affinity_bonus", DEFAULT_AFFINITY_BONUS) * 100;
        ShowBonus(hasBonus, "ID_CARD_ENHANCE_AFFINITY_BONUS", percent);
        _config?.IsAffinityBonusEnabled = hasBonus;
    }

    /// <param name="bonus">In percent.</param>
    public void SetColiseumBonusOverlay(float bonus)
    {
        ShowBonus(bonus > 0, "ID_CARD_COLISEUM_BONUS", bonus);
        _config?.ColiseumBonus = bonus;
    }

    private void ShowBonus(Config config)
    {
        if (config.BonusType == BonusType.Coliseum)
            SetColiseumBonusOverlay(config.ColiseumBonus);
        else if (config.BonusType == BonusType.Enhance)
            SetAffinityBonusOverlay(config.IsAffinityBonusEnabled);
    }

    private void ShowBonus(bool isShown, string text, float percent)
    {
        _BonusLabel.SafeSetActive(isShown);
        if (isShown)
            _BonusText.SafeSetText(LocalizeText(text, percent));
    }
}
