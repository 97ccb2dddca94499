using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A possible reward of a level. Items of different kinds have different cards, which the widget keeps for reuse.</summary>
public sealed class LevelRewardWidget : Component
{
    public sealed class Config
    {
        public IConsumable? Item;
        public Action<IConsumable?>? OnClick;
        public bool IsFirstTimeReward;
        public bool HasBeenPlayed;
    }

    [Stored] private SceneObject _CardContainer = null!;

    /// <summary>Marks what the first victory will give.</summary>
    [Stored] private SceneObject? _FirstTimeIncompleteObject = null;

    /// <summary>Marks what the first victory has given.</summary>
    [Stored] private SceneObject? _FirstTimeCompleteObject = null;

    private readonly Dictionary<string, SceneObject> _cards = [];
    private Config _config = new();
    private string _currentCard = "";

    public void Init(Config config)
    {
        _config = config;
        _FirstTimeIncompleteObject.SafeSetActive(config is { IsFirstTimeReward: true, HasBeenPlayed: false });
        _FirstTimeCompleteObject.SafeSetActive(config is { IsFirstTimeReward: true, HasBeenPlayed: true });
        SetCard();
    }

    public void SetCard()
    {
        if (_config.Item is not { } item)
            return;
        _cards.GetValueOrDefault(_currentCard).SafeSetActive(false);
        _currentCard = item.GetCardPath(fullPath: true);
        if (!_cards.TryGetValue(_currentCard, out var card))
        {
            if (UIPrefabsManager.Load(_currentCard) is not { } loaded)
                return;
            UIUtility.ExpandToParent(_CardContainer.Transform, loaded.Rect!);
            _cards[_currentCard] = card = loaded;
        }
        card.Get<InventoryTabsController.IConsumableCard>()?.SetItem(item, _config.OnClick);
        card.Active = true;
    }
}
