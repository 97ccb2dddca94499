/*
 * Builds a row of widgets under one container, in the order of the hero's skill list. Init hands
 * over to SetupSkillWidgets, which empties the container and passes each loaded widget to
 * SetSkillWidget.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a hero's skills in a row. A tap explains one.</summary>
public sealed class SkillWidgetController : Component
{
    public sealed class Config
    {
        public UserMercenary? Mercenary;
        public string SkillPrefab = Const.CHARACTER_SKILL_WIDGET_PREFAB;
    }

    [Stored] private Transform _SkillsContainer = null!;

    public void Init(Config config) => SetupSkillWidgets(config.Mercenary, config.SkillPrefab);

    /// <summary>Replaces the skills that were shown before.</summary>
    public void SetupSkillWidgets(UserMercenary? hero, string skillPrefab)
    {
        // Without a hero the former row stays, as this returns before clearing; a hero with no
        // skills empties it.
        if (hero == null)
            return;
        UIUtility.ClearChildren(_SkillsContainer);
        foreach (var (i, skill) in hero.Skills.Index())
            SetSkillWidget(UIPrefabsManager.Load<SkillInfoWidget>(skillPrefab), new() { Mercenary = hero, MercenarySkill = skill, SkillIndex = i, MercenaryEvo = hero.EvoId, Slot = i });
    }

    public void SetSkillWidget(SkillInfoWidget? widget, SkillInfoWidget.Config cellConfig)
    {
        // A widget that could not be loaded arrives as null and is skipped; later ones keep their
        // index, which counts skills.
        widget?.Object.SetParent(_SkillsContainer.Object);
        widget?.Init(cellConfig);
    }
}
