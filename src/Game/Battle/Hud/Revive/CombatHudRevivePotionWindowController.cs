/*
 * Lists the revive potions, keeps the chosen id and sends the revive. Init builds the items before
 * the scroll view is given its delegate, and the view then asks CellCount, GetCellPath and SetCell
 * for its cells. Each cell reports a click to OnPotionSelected and reads its state back through
 * IsPotionSelected.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose the potion that revives the party.</summary>
public sealed class CombatHudRevivePotionWindowController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    private List<CombatHudRevivePotionCell.Config> _items = [];
    private Config _config = null!;
    private string? selectedPotionId;
    private bool isWaiting;

    /// <summary>The potions that can be offered, and how many of each the player has.</summary>
    public static IEnumerable<(ItemData Item, int Quantity)> GetPotions(GamedataWrapper gamedata) =>
        from potion in gamedata.RevivePotions.Items
        let item = gamedata.Items.FindByPK(potion.Id)
        where item is { IsHidden: false }
        /// <summary>
        /// Without an inventory the quantity is 0. Such potions stay in the result, so callers must
        /// check the quantity themselves.
        /// </summary>
        select (item, ServiceLocator.Get<InventoryManager>()?.GetQuantity(item.ID) ?? 0);

    public void Init(Config config)
    {
        _config = config;
        BuildItemList();
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public void BuildItemList()
    {
        _items = [.. GetPotions(Gamedata).Select(potion => new CombatHudRevivePotionCell.Config(potion.Item, potion.Quantity, this))];
        // Preselects the first potion in stock: with quantities 0, 2 and 5 that is the second. If
        // there is none the id is null, and OnUsePotion does nothing.
        selectedPotionId = _items.Find(potion => potion.Quantity > 0)?.Item.ID;
    }

    public void OnPotionSelected(CombatHudRevivePotionCell cell)
    {
        selectedPotionId = cell.GetPotionId();
        // The overlays are set in the cells' Init, so the list must be refreshed to move the mark
        // from the old cell to the new one.
        _ScrollView.SetDirty();
    }

    public bool IsPotionSelected(string itemId) => itemId == selectedPotionId;

    [Handler]
    public void OnUsePotion()
    {
        if (isWaiting || IsClosing || selectedPotionId is not { } potionId)
            return;
        // Blocks a second request and the back button until the server answers. Only an error
        // clears it.
        isWaiting = true;
        CallServer(
            done => ReviveRequest.Send(_config.CombatType, _config.BattleId, potionId, done),
            onSuccess: () =>
            {
                // The battle is told first, then the whole popup layer is closed, not just this
                // window.
                _config.Revive(potionId);
                WindowsManager.CloseAllOnLayer(UILayer.POPUP);
            },
            onError: _ => isWaiting = false);
    }

    [Handler]
    public void OnBackButtonClicked()
    {
        if (!isWaiting)
            Close();
    }

    public int CellCount() => _items.Count;

    public string GetCellPath(int index) => Const.REVIVE_POTION_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<CombatHudRevivePotionCell>()?.Init(_items[index]);

    public sealed class Config
    {
        public required string? BattleId;
        public required CombatModeTypes CombatType;

        /// <summary>Takes the potion's id.</summary>
        public required Action<string> Revive;
    }
}
