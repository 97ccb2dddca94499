/*
 * Fills a popup with the name, level, description, mana cost and icon of one skill, and tells the
 * opener once when the player is done. Init finds the skill by its id and keeps the callback.
 * OnClick and OnDestroy both end in Complete, which lets only the first of them through.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvec.UI;

/// <summary>Presents the skill that an evolution has unlocked.</summary>
public sealed class SkillUnlockWindowController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>The id of the skill.</summary>
        public string SkillName = "";
        public int Level;
    }

    [Stored] private Label? _SkillName = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _SkillDescription = null;
    [Stored] private Label? _ManaCost = null;
    [Stored] private Image? _SkillIcon = null;

    private Action? _onComplete;

    [SampleScreen(Player = "Veteran")]
    public static void SkillUnlocked() => WindowsManager.Open<SkillUnlockWindowController>(Const.CHARACTER_SKILL_UNLOCK_WINDOW_PREFAB, UILayer.POPUP)
        ?.Init(new() { SkillName = "ember_slash", Level = 1 }, null);

    /// <param name="onComplete">Called when the player has closed the window.</param>
    public void Init(Config? config, Action? onComplete)
    {
        if (config == null)
            return;
        // Kept before the lookup, so closing still reports back to the opener when the id is
        // unknown and the labels were left unfilled.
        _onComplete = onComplete;
        if (Gamedata.Skills.FindByPK(config.SkillName) is not { } skill)
            return;
        _SkillName.SafeSetText(LocalizeText(skill.LocalizationName));
        _LevelText.SafeSetText(LocalizeText("ID_TALISMAN_LEVEL_PREFIX", config.Level));
        _SkillDescription.SafeSetText(HeroSkills.Describe(skill, config.Level));
        _ManaCost.SafeSetText(skill.ManaCost.ToString());
        if (UIPrefabsManager.LoadSprite(Const.SKILL_ICONS_DIR + skill.Icon) is { } icon)
            _SkillIcon?.Sprite = icon;
    }

    [Handler]
    public void OnClick()
    {
        Close();
        Complete();
    }

    /// <summary>The player can also leave by the back key.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        Complete();
    }

    private void Complete()
    {
        // The field is emptied before the call, so the OnDestroy that follows a click, or a
        // callback that leads back here, finds null and does nothing.
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
