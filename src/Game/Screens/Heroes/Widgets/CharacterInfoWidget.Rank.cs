/*
 * Drives the star row, the awakening look and the rarity tint of the hero card. SetEvolution and
 * the two Animate methods hand their work to the EvoWidgetController. SetAwakenedState picks the
 * set of images that SetRarityColor then tints, so it has to run first. CanLevelUpSkills reads the
 * hero that Init stored; without a hero or a known evolution it counts 0 missing levels.
 */
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

// Stars, rarity and awakening, and what they allow.
public sealed partial class CharacterInfoWidget
{

    [Stored] private EvoWidgetController? _EvolutionWidget = null;
    [Stored] private List<SceneObject> _NonAwakenedState = [];
    [Stored] private List<SceneObject> _AwakenedState = [];
    [Stored] private List<Image> _RarityStateNonAwakened = [];
    [Stored] private List<Image> _RarityStateAwakened = [];
    /// <summary>
    /// One of the two lists above, chosen by SetAwakenedState. Until that runs it is empty and
    /// SetRarityColor tints nothing.
    /// </summary>
    private List<Image> _RarityState = [];

    public void SetEvolution(int stars, int minEvo, string starPrefab, bool showMaxEvoSlots, bool isAwake, bool isShown, ItemRarity rarity)
    {
        // The row is filled even when it is hidden, so showing it later needs no second
        // SetEvolution.
        ShowEvolutionWidgetActive(isShown);
        _EvolutionWidget?.Init(new()
        {
            Evo = stars,
            MinEvo = minEvo,
            MaxEvo = Gamedata.Evolution.GetMaxEvo(),
            EvoPrefab = starPrefab,
            ShowMaxEvoSlots = showMaxEvoSlots,
            IsAwake = isAwake,
            Rarity = rarity,
        });
    }

    public void ShowEvolutionWidgetActive(bool isShown) => _EvolutionWidget.SafeSetActive(isShown);

    public void AnimateEvolution(Action? onComplete)
    {
        // Without a star row the callback still runs, so a caller waiting for it can go on.
        if (_EvolutionWidget == null)
            onComplete?.Invoke();
        else
            _EvolutionWidget.PlayEvolutionAnimation(onComplete);
    }

    public void AnimateAwakening(Action? onComplete)
    {
        // PlayAwakenAnimation is an iterator and does nothing until Run steps it.
        if (_EvolutionWidget == null)
            onComplete?.Invoke();
        else
            Run(_EvolutionWidget.PlayAwakenAnimation(onComplete));
    }

    public void SetAwakenedState(bool isAwakened)
    {
        UIUtility.ToggleObjects(_AwakenedState, isAwakened);
        UIUtility.ToggleObjects(_NonAwakenedState, !isAwakened);
        _RarityState = isAwakened ? _RarityStateAwakened : _RarityStateNonAwakened;
    }

    public void SetRarityColor(ItemRarity rarity)
    {
        var color = UIColorsHelper.GetRarityColor((int)rarity).MainColor;
        // Only the colour changes; an image at alpha 0.5 stays at 0.5.
        foreach (var image in _RarityState)
            image.Color = color.WithAlpha(image.Alpha);
    }

    /// <summary>Whether the hero's skills have room for that many more levels.</summary>
    /// <param name="evoId">The evolution that decides how many skills the hero can use.</param>
    public bool CanLevelUpSkills(int levels, string evoId) =>
        (_userMercenary is { } hero && Gamedata.Evolution.FindByPK(evoId) is { } stage ? HeroSkills.CountMissingLevels(hero, stage) : 0) >= levels;
}
