/*
 * Shows one reward as an item card and marks it if it belongs to the first victory. Init keeps the
 * config and sets the marks, and SetCard then fills the card from the kept config.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A possible reward of a level.</summary>
public sealed class LevelRewardWidget : Component
{
    public sealed class Config
    {
        public IConsumable? Item;
        public Action<IConsumable?>? OnClick;
        public bool IsFirstTimeReward;
        public bool HasBeenPlayed;
    }

    [Stored] private ItemInfoWidget _Card = null!;

    /// <summary>Marks what the first victory will give.</summary>
    [Stored] private SceneObject? _FirstTimeIncompleteObject = null;

    /// <summary>Marks what the first victory has given.</summary>
    [Stored] private SceneObject? _FirstTimeCompleteObject = null;

    private Config _config = new();

    public void Init(Config config)
    {
        _config = config;
        // At most one of the two marks is on, and an ordinary reward has neither.
        _FirstTimeIncompleteObject.SafeSetActive(config is { IsFirstTimeReward: true, HasBeenPlayed: false });
        _FirstTimeCompleteObject.SafeSetActive(config is { IsFirstTimeReward: true, HasBeenPlayed: true });
        SetCard();
    }

    public void SetCard()
    {
        // Without an item the card keeps what it showed before.
        if (_config.Item is { } item)
            _Card.SetItem(item, _config.OnClick);
    }
}
