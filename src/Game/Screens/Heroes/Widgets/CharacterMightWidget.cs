/*
 * Puts a ready-made text into a value label and lets the caller switch its colour, highlight and
 * background separately. Init sets only the text, so the other settings keep their state.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows one might or stat value.</summary>
public sealed class CharacterMightWidget : Component
{
    public sealed class Config
    {
        public string StatValue = "";
    }

    /// <summary>
    /// Must be assigned in the scene: it is used without a null check, unlike the optional objects
    /// below.
    /// </summary>
    [Stored] private Label _ValueText = null!;
    [Stored] private SceneObject? _Background = null;
    [Stored] private SceneObject? _Pattern = null;
    [Stored] private SceneObject? _Highlight = null;

    public void Init(Config config) => SetStatValue(config.StatValue);

    public void SetStatValue(string value) => _ValueText.Text = value;

    public void SetValueTextColor(Color color) => _ValueText.Color = color;

    public void SetHighlightActive(bool isActive) => _Highlight.SafeSetActive(isActive);

    public void SetBackgroungActive(bool isActive)
    {
        // The pattern belongs to the background, so both switch together.
        _Background.SafeSetActive(isActive);
        _Pattern.SafeSetActive(isActive);
    }
}
