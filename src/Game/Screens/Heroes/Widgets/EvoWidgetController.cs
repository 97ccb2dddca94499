/*
 * Builds a row of star checkboxes and animates it. Init replaces the row from a Config, with the
 * first Evo stars checked and the rest empty. Both animations rely on that Config and on the order
 * of the row: evolution plays the first empty star, awakening plays all earned ones together.
 */
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>A row of evolution stars.</summary>
public sealed class EvoWidgetController : Component
{
    public sealed class Config
    {
        /// <summary>The stars earned.</summary>
        public int Evo;
        public int MinEvo;

        /// <summary>The stars shown.</summary>
        public int MaxEvo;
        public string EvoPrefab = Const.CHARACTER_EVO_WIDGET_PREFAB;

        /// <summary>False shows only the earned ones.</summary>
        public bool ShowMaxEvoSlots = true;
        public bool IsAwake;
        public ItemRarity Rarity = ItemRarity.Common;
    }

    private readonly List<EvoCheckboxWidgetController> _evoWidgets = [];
    private Config _config = new();

    /// <summary>Whether all stars are there.</summary>
    public bool IsReady { get; private set; }

    public void Init(Config config)
    {
        _config = config;
        // Writes to the caller's Config. With Evo 3 and MaxEvo 6, MaxEvo becomes 3 and no empty
        // star is built.
        if (!config.ShowMaxEvoSlots)
            config.MaxEvo = config.Evo;
        ClearWidgets();
        // With more stars earned than the maximum, the row stays empty.
        if (config.MaxEvo >= config.Evo)
        {
            for (int i = 0; i < config.MaxEvo; i++)
                AddStar(isEarned: i < config.Evo);
        }

        // A star whose prefab didn't load is missing from the list, which makes this false.
        IsReady = _evoWidgets.Count == config.MaxEvo;
    }

    /// <summary>Plays the star that the next evolution brings. The row must show the hero as it was before.</summary>
    public void PlayEvolutionAnimation(Action? onComplete)
    {
        // There is no empty star left to fill, as when ShowMaxEvoSlots is false.
        if (_config.Evo >= _evoWidgets.Count)
        {
            onComplete?.Invoke();
            return;
        }

        // Indexes start at 0, so with 3 stars earned, index 3 is the fourth star, the one to be
        // gained.
        var earned = _evoWidgets[_config.Evo];
        earned.SetCheck(true);
        earned.PlayAnimation(EvoCheckboxWidgetController.ANIM_EVO_IN, onComplete);
    }

    public IEnumerator<Wait> PlayAwakenAnimation(Action? onComplete)
    {
        int playing = 0;
        UISounds.Play("hub_gacha_star");
        foreach (var star in _evoWidgets.Take(_config.Evo))
        {
            // Counted before playing, because a star that can't play calls back at once.
            playing++;
            star.PlayAnimation(EvoCheckboxWidgetController.ANIM_EVO_AWAKEN, () => playing--);
        }

        // With no earned stars the count is 0 and the callback follows without a wait.
        while (playing > 0)
            yield return Wait.Frame;
        onComplete?.Invoke();
    }

    private void AddStar(bool isEarned)
    {
        if (UIPrefabsManager.Load<EvoCheckboxWidgetController>(_config.EvoPrefab) is not { } star)
            return;
        star.Object.SetParent(Object);
        star.Init(_config.Rarity);
        star.SetCheck(isEarned);
        _evoWidgets.Add(star);
    }

    private void ClearWidgets()
    {
        _evoWidgets.ForEach(star => star.Object.Destroy());
        _evoWidgets.Clear();
    }
}
