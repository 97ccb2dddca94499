/*
 * Shows one skill with its icon, name, level and description, and opens a tooltip on a tap. Init
 * takes either a hero's own skill, whose data it looks up, or plain skill data. It keeps the name
 * and description it has written, because OnClick passes them to the tooltip.
 */
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A skill of an awakened hero. A tap tells more about it.</summary>
public sealed class SummarySkillCell : UIComponentBase
{
    public sealed class Config
    {
        public MercenarySkill? MercenarySkill;

        /// <summary>Shown when there is no <see cref="MercenarySkill"/>.</summary>
        public SimSkillData? SkillData;

        /// <summary>The hero's evolution doesn't allow it yet.</summary>
        public bool Locked;
    }

    [Stored] private Image? _Icon = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private SceneObject? _Lock = null;

    private string _name = "";
    private string _description = "";

    public void Init(Config config)
    {
        var data = config.SkillData;
        // The hero's skill wins over SkillData, even if its id isn't found. With SkillData alone
        // the level label is left untouched and the description is made for level 1.
        if (config.MercenarySkill is { } skill)
        {
            _LevelText.SafeSetText(LocalizeText(BaseSummaryController.LEVEL_FORMAT, skill.Level));
            data = Gamedata.Skills.FindByPK(skill.Id);
        }

        if (data != null)
        {
            (_name, _description) = (LocalizeText(data.LocalizationName), HeroSkills.Describe(data, config.MercenarySkill?.Level ?? 1));
            _Icon?.Sprite = UIPrefabsManager.LoadSprite(Const.SKILL_ICONS_DIR + data.Icon);
            _NameText.SafeSetText(_name);
            _DescriptionText.SafeSetText(_description);
        }

        // The lock doesn't depend on the data, so it is also set when no skill was found.
        _Lock.SafeSetActive(config.Locked);
    }

    [Handler]
    public void OnClick()
    {
        UISounds.Play(UISounds.SELECT_CARD);
        RewardItemTooltipWidget.Open(Transform.WorldPosition, _name, _description);
    }
}
