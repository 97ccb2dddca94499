/*
 * Fills the backstory text from the hero's game data and puts a small badge into the container for
 * each rarity between its lowest and highest. Without game data Init leaves everything as it was.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's background, and the rarities that it can have.</summary>
public sealed class CharacterAdditionalInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
    }

    [Stored] private Label? _BackstoryText = null;
    [Stored] private Transform? _RarityContainer = null;

    public void Init(Config config)
    {
        if (config.UserMercenary?.GetGameData() is not { } hero)
            return;
        SetBackstoryText(LocalizeText(hero.LocalizationDescription));
        SetRarities(hero.MinRarity, hero.MaxRarity);
    }

    public void SetBackstoryText(string text) => _BackstoryText.SafeSetText(text);

    /// <summary>
    /// Both ends count: 2 to 4 gives three badges, and a minimum above the maximum gives none.
    /// </summary>
    public void SetRarities(int minRarity, int maxRarity)
    {
        if (_RarityContainer == null)
            return;
        // Clearing first makes a repeated call replace the badges, not add to them.
        DestroyChildren();
        for (int rarity = minRarity; rarity <= maxRarity; rarity++)
            UIPrefabsManager.Load(RarityHelper.RaritySmallInfoPaths[RarityHelper.GetMercenaryRarity(rarity)])?.SetParent(_RarityContainer.Object);
    }

    public void DestroyChildren() => UIUtility.ClearChildren(_RarityContainer);
}
