/*
 * Shows the products of one store category as a scrolling list, and is the base of pages with
 * their own layout, order or checkout. Init binds the page to a category and to a store it is
 * given. From then on, store updates and tab activation lead to RefreshProducts, which fetches,
 * sorts and marks the products and lets the overridable RefreshView draw them. A page below its
 * unlock level fetches nothing until a later check finds it open.
 */
using System.Numerics;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A page of the store: the products of one category.</summary>
public class StoreTabController : AsyncTabViewCell, IStoreProductCellListener, IScrollViewDelegate
{
    public sealed record Config(string Category, StoreController StoreController);

    [Stored] private string _CellPrefab = "StoreCell";
    [Stored] private SceneObject? _ListEmpty = null;
    [Stored] private SceneObject? _LockedObject = null;
    [Stored] private StoreTabTimerController? _TabTimer = null;
    [Stored] private ScrollView _ScrollView = null!;

    /// <summary>A row of the table of feature unlocks; empty for a page that is always open.</summary>
    [Stored] private string _LockedFeature = "";

    private Config? config;
    private Vector2 scrollPosition;
    /// <summary>
    /// Set by a store update and cleared by a refresh, so an update that comes while the page is
    /// out of view or locked is made up for when the tab is next shown.
    /// </summary>
    private bool needsRefresh;
    private bool isLocked;

    public bool IsInitialized => config != null;

    protected List<StoreProduct> Products { get; private set; } = [];

    protected SceneObject? EmptyNote => _ListEmpty;

    protected virtual bool ShowsList => !isLocked;

    protected StoreController Store => config!.StoreController;

    protected string Category => config!.Category;

    /// <summary>
    /// A feature without a row in the table leaves the page open, and so does a missing user stat,
    /// because a comparison with null is false.
    /// </summary>
    private bool IsBelowUnlockLevel => Gamedata.FeatureUnlock.FindByPK(_LockedFeature) is { } feature
        && ServiceLocator.Require<IUserStatProvider>().UserStat?.Level < feature.LevelRequirement;

    public void Init(Config config)
    {
        this.config = config;
        Store.OnStoreUpdated.Add(OnStoreUpdated);
        CheckLock();
        if (!isLocked)
            RefreshProducts();
    }

    public override void OnTabDidBecomeActive()
    {
        base.OnTabDidBecomeActive();
        if (!IsInitialized)
            return;
        // Init skips the products of a locked page, so one that has been unlocked since the last
        // check is filled even if no store update is waiting.
        bool wasLocked = isLocked;
        CheckLock();
        if (!isLocked && (needsRefresh || wasLocked))
            RefreshProducts();
    }

    /// <summary>Opens the product's checkout.</summary>
    public void ShowProduct(string productId)
    {
        if (isLocked)
            return;
        if (Store.GetStoreProductById(productId) is { } product)
            OnBuyProduct(product);
        else
            CrashReporter.RecordCustomException("Bad product ID", "Product not found for ID " + productId, "");
    }

    public void OnClickBuy(IStoreProductCell cell) => OnBuyProduct(cell.StoreProduct!);

    public virtual int CellCount() => Products.Count;

    public virtual string GetCellPath(int index) => StoreHelper.STORE_PRODUCT_CELL_DIR + _CellPrefab;

    public virtual void SetCell(int index, ScrollViewCell cell) => cell.Get<IStoreProductCell>()?.Init(Products[index], this);

    protected override void OnCreate() => _ScrollView.Delegate = this;

    protected virtual void RefreshView()
    {
        _ScrollView.InitialPosition = new(scrollPosition, 0);
        _ScrollView.SetDirty();
    }

    protected virtual List<StoreProduct> SortProducts(List<StoreProduct> products) =>
        [.. products.OrderByDescending(product => product.Priority).ThenBy(product => product.Price)];

    protected virtual void OnBuyProduct(StoreProduct product)
    {
        KeepScrollPosition();
        StoreGenericCheckoutController.Open(product, Store);
    }

    /// <summary>For the next refresh, which may follow from the purchase.</summary>
    protected void KeepScrollPosition() => scrollPosition = _ScrollView.ScrollArea.Content!.Position;

    private void CheckLock()
    {
        isLocked = IsBelowUnlockLevel;
        _LockedObject.SafeSetActive(isLocked);
        _ScrollView.Object.Active = ShowsList;
    }

    private void OnStoreUpdated()
    {
        needsRefresh = true;
        if (InView && !isLocked)
            RefreshProducts();
    }

    private void RefreshProducts()
    {
        needsRefresh = false;
        Products = SortProducts(Store.GetStoreProductsForCategory(Category));
        // Just the first product in sorted order that has a tag and is below its purchase limit
        // becomes the main offer. Find gives null if there is none, and the assignment is then
        // skipped.
        Products.Find(product => product.ShowTag && !product.PurchaseLimitReached)?.IsMainOffer = true;
        _ListEmpty.SafeSetActive(Products.Count == 0);
        RefreshView();
        // The player's paid refresh concerns this timed store alone, while the end of the
        // countdown refreshes the store as a whole.
        if (Store.GetStoreTimerForCategory(Category) is { } timed)
            _TabTimer?.Init(timed, () => Store.RefreshTimedStore(timed), Store.RefreshStore);
    }
}
