/*
 * Writes texts and an icon that the caller has prepared; Init goes through the same setters that
 * can later change a single part.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A skill and its level, on one side of a comparison.</summary>
public sealed class SummarySkillWidget : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>The sprite's full path.</summary>
        public string SkillIcon = "";
        public string SkillName = "";
        public string SkillLevel = "";
    }

    [Stored] private Image? _IconImage = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;

    public void Init(Config config)
    {
        SetSkillName(config.SkillName);
        SetSkillLevel(config.SkillLevel);
        SetSkillIcon(config.SkillIcon);
    }

    public void SetSkillName(string name) => _NameText.SafeSetText(name);

    public void SetSkillLevel(string level) => _LevelText.SafeSetText(level);

    /// <summary>
    /// Without an image the sprite isn't loaded either, since the right side of a null-conditional
    /// assignment is then not evaluated.
    /// </summary>
    public void SetSkillIcon(string path) => _IconImage?.Sprite = UIPrefabsManager.LoadSprite(path);

    public void SetNameActive(bool isActive) => _NameText.SafeSetActive(isActive);

    /// <summary>
    /// Colours the level only; the name keeps its colour.
    /// </summary>
    public void SetValueTextColor(Color color) => _LevelText?.Color = color;
}
