/*
 * Shows a stat as a name and a value, both given as finished text. Init leaves the icon alone; a
 * caller that wants one calls SetStatIcon, or puts an inline icon into the value as
 * CharacterStatWidgetController does.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One stat of a hero or party.</summary>
public sealed class CharacterStatWidget : Component
{
    public sealed class Config
    {
        public string StatName = "";
        public string StatValue = "";
    }

    [Stored] private Image? _IconImage = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _ValueText = null;

    public void Init(Config config)
    {
        SetStatName(config.StatName);
        SetStatValue(config.StatValue);
    }

    public void SetStatName(string name) => _NameText.SafeSetText(name);

    public void SetStatValue(string value) => _ValueText.SafeSetText(value);

    /// <summary>
    /// Without an image the right side isn't evaluated, so no sprite is loaded.
    /// </summary>
    public void SetStatIcon(string path) => _IconImage?.Sprite = UIPrefabsManager.LoadSprite(path);

    public void SetNameActive(bool active) => _NameText.SafeSetActive(active);
}
