/*
 * Packs the special offers into rows of tiles, so the scroll view's cells are rows and not
 * products. The base page fetches the products and has SortProducts put the largest tiles first.
 * RefreshView then compares them with what is shown and rebuilds the rows only if something
 * differs. A purchase goes to the special checkout.
 */
using Brask.Sarvik.UI;
using Newtonsoft.Json;

namespace Brask.Pellam.UI.Store;

/// <summary>The special offers, in rows of tiles.</summary>
public sealed class StoreTabSpecialsController : StoreTabController
{
    /// <summary>How many cells of the grid a row has.</summary>
    private const int ROW_SIZE = 8;

    private List<StoreSpecialsLayoutCell.Config> rows = [];
    private string shownOffers = "";

    public override int CellCount() => rows.Count;

    public override string GetCellPath(int index) => StoreHelper.STORE_PRODUCT_SPECIALS_LAYOUT_CELL;

    public override void SetCell(int index, ScrollViewCell cell) => cell.Get<StoreSpecialsLayoutCell>()?.Init(rows[index], this);

    protected override List<StoreProduct> SortProducts(List<StoreProduct> products) =>
        [.. products.OrderByDescending(product => product.SpecialCellSize).ThenByDescending(product => product.Priority).ThenBy(product => product.Price)];

    protected override void RefreshView()
    {
        // The store mostly answers what is shown already. Tiles that are filled anew load their pictures again and fade in.
        string offers = JsonConvert.SerializeObject(Products.Select(product => new { product.Product, product.IsExpired }));
        if (offers == shownOffers)
            return;
        shownOffers = offers;
        rows = MakeRows(Products);
        base.RefreshView();
    }

    protected override void OnBuyProduct(StoreProduct product)
    {
        KeepScrollPosition();
        StoreSpecialCheckoutController.Open(product, Store, isContextualPopup: false);
    }

    /// <summary>
    /// Fills one row at a time and starts another when the next product doesn't fit; earlier rows
    /// are not looked at again. Sizes 6, 4, 4, 2 give the rows 6, then 4 and 4, then 2, although
    /// the 2 would have fitted beside the 6.
    /// </summary>
    private static List<StoreSpecialsLayoutCell.Config> MakeRows(List<StoreProduct> products)
    {
        var rows = new List<StoreSpecialsLayoutCell.Config>();
        int room = 0;
        foreach (var product in products)
        {
            if (rows.Count == 0 || room == 0 || product.SpecialCellSize > room)
            {
                rows.Add(new([]));
                room = ROW_SIZE;
            }

            rows[^1].StoreProducts.Add(product);
            room -= product.SpecialCellSize;
        }

        return rows;
    }
}
