/*
 * Borrows one cell per product from the pools, puts it in the row and fills it. The borrowed cells
 * are remembered until the next Init or the row's own release, which give them back.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A row of special offers, which its <see cref="StoreGrid"/> places.</summary>
public sealed class StoreSpecialsLayoutCell : ScrollViewCell
{
    public sealed record Config(List<StoreProduct> StoreProducts);

    [Stored] private SceneObject? _Container = null;

    private readonly List<StoreProductCellController> cells = [];

    private static IStorePoolProvider Pools => ServiceLocator.Require<IStorePoolProvider>();

    public void Init(Config config, IStoreProductCellListener listener)
    {
        ReleaseCells();
        foreach (var product in config.StoreProducts)
        {
            // A product whose cell can't be borrowed is left out, so the row may hold fewer cells
            // than the config has products.
            if (Pools.GetObject<StoreProductCellController>(StoreHelper.GetSpecialCellPathForStoreProduct(product)) is not { } cell)
                continue;
            cells.Add(cell);
            // Templates without a container take the cells directly.
            cell.Object.SetParent(_Container ?? Object);
            cell.Init(product, listener);
        }
    }

    public override void OnRelease()
    {
        ReleaseCells();
        base.OnRelease();
    }

    private void ReleaseCells()
    {
        foreach (var cell in cells)
            Pools.ReleaseObject(cell);
        cells.Clear();
    }
}
