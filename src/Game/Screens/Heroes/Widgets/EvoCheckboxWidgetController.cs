/*
 * Adds a rarity-dependent star image and animations to a checkbox. Init picks only the image;
 * whether the star counts as earned is set through SetCheck, as EvoWidgetController does for each
 * star of its row.
 */
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>One evolution star, earned or not.</summary>
public sealed class EvoCheckboxWidgetController : CheckboxWidgetController
{
    /// <summary>
    /// Clip names to pass to PlayAnimation.
    /// </summary>
    public const string ANIM_EVO_IN = "EvoIn";
    public const string ANIM_EVO_AWAKEN = "EvoAwaken";
    public const string ANIM_GACHA_EVO_IN = "GachaEvoAnimationIn";
    public const string ANIM_GACHA_NAT_EVO_IN = "GachaNaturalEvoAnimationIn";

    [Stored] private ClipPlayer? _Anim = null;
    [Stored] private Image? _StarImage = null;

    /// <summary>
    /// The rarity needs an entry in RarityEvoStarPaths.
    /// </summary>
    public void Init(ItemRarity rarity) => SetStarImage(RarityHelper.RarityEvoStarPaths[rarity]);

    public void SetStarImage(string path) => _StarImage?.Sprite = UIPrefabsManager.LoadSprite(path);

    /// <param name="onComplete">Called at once if nothing can be played.</param>
    public void PlayAnimation(string clip, Action? onComplete)
    {
        // EvoWidgetController counts these callbacks to know when its stars are done, so a star
        // without a player must report back too.
        if (_Anim == null)
            onComplete?.Invoke();
        else
            _Anim.Play(clip, _ => onComplete?.Invoke());
    }
}
