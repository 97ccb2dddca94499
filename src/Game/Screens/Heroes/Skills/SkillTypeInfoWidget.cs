/*
 * Shows a skill's type in two optional ways: one image whose sprite is loaded by type, and a list
 * of ready images of which one is enabled. Init sets both from the config's type.
 */
using Engine;
using static Brask.Simulation.SimSkillData;

namespace Brask.Sarvik.UI;

/// <summary>Shows whether a skill attacks, heals or supports.</summary>
public sealed class SkillTypeInfoWidget : Component
{
    public sealed class Config
    {
        public SkillTypes SkillType;
    }

    private static readonly Dictionary<SkillTypes, string> SkillTypesIconPaths = new()
    {
        [SkillTypes.ATTACK] = Const.SKILL_TYPE_ICONS_DIR + "icon_skill_type_attack",
        [SkillTypes.HEAL] = Const.SKILL_TYPE_ICONS_DIR + "icon_skill_type_heal",
        [SkillTypes.SUPPORT] = Const.SKILL_TYPE_ICONS_DIR + "icon_skill_type_support",
    };

    [Stored] private Image? _Image = null;

    /// <summary>One image for each skill type.</summary>
    [Stored] private List<Image?> _AllImages = [];

    public static string? GetIconPathForSkillType(SkillTypes type) => SkillTypesIconPaths.GetValueOrDefault(type);

    public void Init(Config config)
    {
        // The list is matched by the numeric value of the type, so its images must stand in the
        // order of the enum; a value beyond the list disables them all.
        SetIcon(GetIconPathForSkillType(config.SkillType));
        for (int i = 0; i < _AllImages.Count; i++)
            _AllImages[i]?.Enabled = i == (int)config.SkillType;
    }

    public void SetIcon(string? path)
    {
        // Without a path the sprite is cleared and the image disabled, so no earlier icon stays in
        // sight.
        _Image?.Sprite = path == null ? null : UIPrefabsManager.LoadSprite(path);
        _Image?.Enabled = path != null;
    }
}
