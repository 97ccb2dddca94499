/*
 * Sets the label, frame and overlays of one card icon as its controller asks. It keeps no state
 * beyond its parts, so the last call counts. A part that the template lacks is skipped.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One of the small icons on a card. Every part is optional.</summary>
public sealed class CharacterCardIconWidget : Component
{
    [Stored] private Image? _IconFrame = null;
    [Stored] private Label? _IconLabel = null;
    [Stored] private SceneObject? _DisabledOverlay = null;
    [Stored] private SceneObject? _HealingOverlay = null;
    [Stored] private SceneObject? _SelectedOverlay = null;

    public void SetIconLabel(string label) => _IconLabel.SafeSetText(label);

    /// <summary>
    /// Without a frame the sprite isn't loaded either.
    /// </summary>
    public void SetIconFrame(string spritePath) => _IconFrame?.Sprite = UIPrefabsManager.LoadSprite(spritePath);

    public void SetIconFrameColor(int rarityIndex) => _IconFrame?.Color = UIColorsHelper.GetRarityColor(rarityIndex).MainColor;

    /// <summary>
    /// The three overlays don't exclude each other; each is switched on its own.
    /// </summary>
    public void ShowSelectedOverlay(bool isShown) => _SelectedOverlay.SafeSetActive(isShown);

    public void ShowDisabledOverlay(bool isShown) => _DisabledOverlay.SafeSetActive(isShown);

    public void ShowHealingOverlay(bool isShown) => _HealingOverlay.SafeSetActive(isShown);
}
