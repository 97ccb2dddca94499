/*
 * Puts a selection button into each of the first containers, as many as the evolution needs, and
 * shows heroes in them by index. Init fills the button list without clearing it, so it is meant to
 * run once for each widget; SetMercenary and ClearMercenaryButtons work on that list.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The places for the heroes that an evolution uses up.</summary>
public sealed class EvolutionLayoutWidget : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>Gets the card in the place, or null, and the place's index.</summary>
        public Func<UICharacterCardView?, int, bool>? OnSelect;
        public int RequiredMercenaries;
    }

    [Stored] private List<SceneObject> _CardSelectionButtonContainers = [];

    private readonly List<CardSelectionButton> _cardSelectionButtons = [];
    private int _requiredMercenaries;

    public void Init(Config config)
    {
        _requiredMercenaries = config.RequiredMercenaries;
        foreach (var (index, container) in _CardSelectionButtonContainers.Take(_requiredMercenaries).Index())
        {
            // Stopping, not skipping, keeps a button's position in the list equal to its index, by
            // which SetMercenary finds it. An index past the end is ignored there.
            if (UIPrefabsManager.Load<CardSelectionButton>(Const.CHARACTER_CARD_SELECTION_BUTTON_PREFAB) is not { } button)
                return;
            UIUtility.ExpandToParent(container.Transform, button.Rect);
            button.Init(new() { OnClicked = config.OnSelect, ButtonIndex = index });
            _cardSelectionButtons.Add(button);
        }
    }

    public int GetRequiredMercenaryAmount() => _requiredMercenaries;

    /// <param name="isPerfect">The hero makes the evolution perfect.</param>
    public void SetMercenary(int index, UserMercenary hero, bool isPerfect) =>
        _cardSelectionButtons.ElementAtOrDefault(index)?.InitCard(hero, isPerfect, isCardInteractible: true);

    public void ClearMercenaryButtons() => _cardSelectionButtons.ForEach(button => button.InitCard(null, isPerfect: false, isCardInteractible: false));
}
