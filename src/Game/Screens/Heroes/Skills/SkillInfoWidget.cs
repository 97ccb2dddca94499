/*
 * Draws one skill from a config, either a hero's own skill with its level or bare skill data. Init
 * resolves the data and fills the parts through the setters, then sets the lock if an evolution is
 * known. A tap runs the config's callback or, failing that, opens a tooltip, which needs both the
 * hero and the hero's skill. The setters are public, so other code can change single parts without
 * a new Init.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a skill: its icon, texts, mana cost and lock. Every part is optional.</summary>
public sealed class SkillInfoWidget : ScrollViewCell
{
    public sealed class Config
    {
        /// <summary>
        /// Used only for the tooltip, whose lock depends on this hero's evolution.
        /// </summary>
        public UserMercenary? Mercenary;
        /// <summary>
        /// The position used for the tooltip's lock; the widget's own lock goes by Slot.
        /// </summary>
        public int SkillIndex;
        public MercenarySkill? MercenarySkill;

        /// <summary>Shown when there is no <see cref="MercenarySkill"/>.</summary>
        public SimSkillData? SkillData;

        /// <summary>Replaces the tooltip.</summary>
        public Action<MercenarySkill?>? OnClick;

        /// <summary>The id of the evolution that decides the lock; it overrides <see cref="EvoData"/>.</summary>
        public string? MercenaryEvo;
        public EvolutionData? EvoData;
        public int Slot;
    }

    private const string TOOLTIP_PATH = Const.GLOBAL_DIR + "SkillTooltip";

    [Stored] private Image? _Icon = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _ManaText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private Label? _CombatDescriptionText = null;
    [Stored] private CheckboxWidgetController? _CheckBoxWidget = null;
    [Stored] private SkillTypeInfoWidget? _SkillTypeWidget = null;
    [Stored] private ButtonBaseController? _SkillButton = null;
    [Stored] private SceneObject? _LockedObject = null;
    [Stored] private Label? _LockedText = null;
    private Config? _config;

    public void Init(Config config)
    {
        _config = config;
        var data = config.SkillData;
        // The hero's skill takes precedence: its id replaces SkillData, even when no row is found
        // and nothing is left to show.
        if (config.MercenarySkill is { } skill)
        {
            SetLevelText(LocalizeText("ID_LEVEL_PROGRESS_STATS", skill.Level, HeroSkills.MaxLevel));
            ToggleCheckbox(skill.Equipped);
            data = Gamedata.Skills.FindByPK(skill.Id);
        }

        // Bare skill data is described as on level 1.
        if (data != null)
            ShowSkill(data, config.MercenarySkill?.Level ?? 1);
        // An evolution id that isn't in the tables doesn't fall back to EvoData. Without an
        // evolution the lock, the level's visibility and the button stay as they were, which
        // matters when a cell is used again.
        if ((string.IsNullOrEmpty(config.MercenaryEvo) ? config.EvoData : Gamedata.Evolution.FindByPK(config.MercenaryEvo)) is { } evolution)
            ShowLock(evolution, config.Slot);
    }

    [Handler]
    public void OnClick()
    {
        if (_config?.OnClick is { } onClick)
            onClick(_config.MercenarySkill);
        else if (_config is { Mercenary: { } hero, MercenarySkill: { } skill } && Gamedata.Skills.FindByPK(skill.Id) is { } data)
            OpenTooltip(hero, data, skill.Level, _config.SkillIndex);
    }

    public Image? GetIcon() => _Icon;

    public void ToggleCheckbox(bool check) => _CheckBoxWidget?.SetCheck(check);

    public void SetLevelText(string text) => _LevelText.SafeSetText(text);

    public void SetManaText(string text) => _ManaText.SafeSetText(text);

    public void SetNameText(string text) => _NameText.SafeSetText(text);

    public void SetDescriptionText(string text) => _DescriptionText.SafeSetText(text);

    public void SetCombatDescriptionText(string text) => _CombatDescriptionText.SafeSetText(text);

    public void SetIcon(string icon) => _Icon?.Sprite = UIPrefabsManager.LoadSprite(Const.SKILL_ICONS_DIR + icon);

    public void SetSkillTypeWidget(SimSkillData.SkillTypes type) => _SkillTypeWidget?.Init(new() { SkillType = type });

    private void ShowSkill(SimSkillData data, int level)
    {
        SetIcon(data.Icon);
        SetNameText(LocalizeText(data.LocalizationName));
        SetDescriptionText(HeroSkills.Describe(data, level));
        SetCombatDescriptionText(LocalizeText(data.CombatDescription));
        SetSkillTypeWidget(data.SkillType);
        SetManaText(data.ManaCost.ToString());
    }

    private void ShowLock(EvolutionData evolution, int slot)
    {
        // An evolution without a list of skills leaves every slot locked.
        bool available = evolution.SkillsAvailable?.Contains(slot) == true;
        _LockedObject.SafeSetActive(!available);
        // What a locked skill takes stands in the place of its level.
        _LevelText.SafeSetActive(available);
        _SkillButton?.Interactable = available;
        _LockedText?.Text = LocalizeText("ID_REQUIRED_EVO", Gamedata.Evolution.GetRequiredEvolutionLevelForSkill(slot));
    }

    /// <summary>
    /// The level to unlock is the place, counted from 1, of the first evolution in the table that
    /// grants the skill. If the third row is the first to do so, FindIndex gives 2 and the tooltip
    /// shows 3. If none does, -1 is raised to 0 and 1 is shown.
    /// </summary>
    private void OpenTooltip(UserMercenary hero, SimSkillData data, int level, int skillIndex)
    {
        UISounds.Play(UISounds.SELECT_CARD);
        var texts = new RewardItemTooltipWidget.Config
        {
            HeaderText = LocalizeText(data.LocalizationName),
            BodyText = HeroSkills.Describe(data, level),
            ManaText = data.ManaCost.ToString(),
            Locked = !Grants(Gamedata.Evolution.FindByPK(hero.EvoId)),
            UnlockLevel = Math.Max(0, Gamedata.Evolution.Items.ToList().FindIndex(Grants)) + 1,
            ZeroOutAfterLoad = true,
        };
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(new() { ObjPrefab = TOOLTIP_PATH, ObjConfig = texts }, Transform.WorldPosition);

        // Compares the number of granted skills with the index, not the listed slots: index 2
        // needs at least three entries. A missing evolution or list compares as false and so
        // counts as locked.
        bool Grants(EvolutionData? evolution) => evolution?.SkillsAvailable?.Count > skillIndex;
    }
}
