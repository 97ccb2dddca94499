using Brask.Client.Model;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The hero's skills. A tap on one equips it; the hero details save that when they close.
/// </summary>
public sealed class SkillTab : CharacterInfoTabViewCell, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    /// <summary>How the skills rise, or that they can't any more.</summary>
    [Stored] private Label? _HowToRise = null;

    /// <summary>The cells by the ids of the skills that they show.</summary>
    private readonly Dictionary<string, SkillInfoWidget> _skillWidgets = [];

    /// <summary>In the order of the hero's game data.</summary>
    private readonly List<MercenarySkill> _mercenarySkills = [];

    private MercenarySkill? _equippedSkill;

    public override void Init(Config config)
    {
        base.Init(config);
        BuildSkillList();
        if (_ScrollView.Delegate == null)
            _ScrollView.Delegate = this;
        else
            _ScrollView.SetDirty();
        ShowHowToRise();
    }

    public void BuildSkillList()
    {
        _mercenarySkills.Clear();
        _equippedSkill = null;
        if (_userMercenary is not { } hero)
            return;
        var equipped = hero.Skills.FindAll(skill => skill.Equipped);
        if (equipped.Count == 0)
            LogManager.LogError("Mercenary does not have an equipped skill.");
        foreach (var extra in equipped.Skip(1))
            LogManager.LogError("Mercenary cannot have more than one equipped skill: " + extra.Id);
        _equippedSkill = equipped.LastOrDefault();
        foreach (string id in hero.GetGameData()?.SkillIDs ?? [])
            if (hero.Skills.FindLast(skill => skill.Id == id) is { } owned)
                _mercenarySkills.Add(owned);
    }

    /// <summary>Equips the skill.</summary>
    public void OnClickSkill(MercenarySkill? skill)
    {
        // The hero has new records of its skills since a change was last saved.
        BuildSkillList();
        if (_mercenarySkills.Find(one => one.Id == skill?.Id) is not { Equipped: false } chosen || _equippedSkill is not { } previous || _userMercenary == null)
            return;
        if (Gamedata.Skills.FindByPK(chosen.Id) is { Activation: not SimSkillData.ActivationTypes.USE } passive)
        {
            // It works by itself; the text says when.
            GlobalCalloutsController.ShowCallout(LocalizeText(passive.CombatDescription));
            return;
        }
        Equip(previous, false);
        Equip(chosen, true);
        _equippedSkill = chosen;
        _userMercenary.HasChanged = true;
    }

    public int CellCount() => _mercenarySkills.Count;

    public string GetCellPath(int index) => Const.CHARACTER_SKILL_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell is not SkillInfoWidget widget)
            return;
        var skill = _mercenarySkills[index];
        widget.Init(new() { MercenarySkill = skill, OnClick = OnClickSkill, Slot = index, MercenaryEvo = _userMercenary?.EvoId });
        _skillWidgets[skill.Id] = widget;
    }

    private void ShowHowToRise()
    {
        _HowToRise.SafeSetActive(false);
        if (_userMercenary is not { } hero || Gamedata.Evolution.FindByPK(hero.EvoId) is not { } stage || HeroSkills.CountMissingLevels(hero, stage) == 0)
            return;
        _HowToRise.SafeSetActive(true);
        _HowToRise?.TextKey = HeroSkills.CanLearn(hero, stage) ? "ID_HERO_SKILLS_RISE" : "ID_HERO_SKILLS_STAY";
    }

    private void Equip(MercenarySkill skill, bool isEquipped)
    {
        skill.Equipped = isEquipped;
        _skillWidgets.GetValueOrDefault(skill.Id).Live()?.ToggleCheckbox(isEquipped);
    }
}
