using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether the chosen items shall be sold. The opener sells them.</summary>
public sealed class SellMultipleItemsController : SarvikWindowController
{
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _SellValue = null;

    /// <summary>Names the pieces that a player would miss.</summary>
    [Stored] private Label? _RareItems = null;

    private Action? _onSell;

    [SampleScreen(Player = "Veteran")]
    public static void SellTalismans() => WindowsManager.Open<SellMultipleItemsController>(Const.INVENTORY_SELL_MULTIPLE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(ServiceLocator.Require<TalismanManager>().GetAllTalismansAsInventoryItem(), null);

    public void Init(List<IInventoryItem> items, Action? onSell)
    {
        _onSell = onSell;
        _HeaderText.SafeSetText(LocalizeText("ID_MULTI_SELL_POPUP_HEADER", items.Count));
        _SellValue.SafeSetText(GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, items.Sum(item => item.GetSellValue())));
        List<string> rare = [.. items.OfType<Talisman>().Where(piece => RarityHelper.GetItemRarity(piece.Rarity) >= RarityHelper.ItemRarity.Epic).Select(piece => piece.GetLocalizedName())];
        _RareItems.SafeSetText(rare.Count == 0 ? "" : LocalizeText("ID_MULTI_SELL_POPUP_RARE", string.Join(", ", rare)));
    }

    [Handler]
    public void OnClickSell()
    {
        Close();
        _onSell?.Invoke();
    }
}
