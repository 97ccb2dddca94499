using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The lamps that can be lit. During a reveal it shows only the way to skip it and the number of the hero.</summary>
public sealed partial class GachaListController : SarvikWindowController, IScrollViewDelegate
{
    private const string ANIM_IN = "GachaListIn";
    private const string ANIM_OUT = "GachaListOut";
    private const double STORE_TIMEOUT_SECONDS = 15;

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private ClipPlayer _Animation = null!;
    [Stored] private SceneObject _Body = null!;

    private readonly List<GachaWidgetController> _widgets = [];
    private List<UserProduct> _gachaProducts = [];
    private GachaMainController? _mainController;
    private UserProduct? _selectedProduct;
    private int _lastSelectedIndex;

    /// <summary>Stands while the store or a purchase is waited for.</summary>
    private LoadingHold? _waiting;

    private static IStoreManager Store => ServiceLocator.Require<IStoreManager>();

    [SampleScreen(Player = "Veteran")]
    public static void Summons() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Gacha);

    public void Init(GachaMainController mainController) => _mainController = mainController;

    public int CellCount() => _gachaProducts.Count;

    public string GetCellPath(int index) => Const.GACHA_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var widget = cell.Get<GachaWidgetController>()!;
        var product = _gachaProducts[index];
        cell.Object.Name = "cell_" + product.Product!.ID;
        widget.Init(product, OnCellClicked);
        widget.SetSelected(product == _selectedProduct);
        if (!_widgets.Contains(widget))
            _widgets.Add(widget);
    }

    /// <summary>Shows what the store sells now, and keeps the selection's place.</summary>
    public void RefreshList()
    {
        _widgets.Clear();
        _gachaProducts = Store.GetGachaProducts();
        _ScrollView.SetDirty();
        if (_lastSelectedIndex >= _gachaProducts.Count)
            _lastSelectedIndex = 0;
        OnClickProduct(_gachaProducts.ElementAtOrDefault(_lastSelectedIndex));
        _ScrollView.ScrollToIndex(_lastSelectedIndex, immediate: true);
        SetCapacity();
    }

    public void OnCellClicked(UserProduct? product)
    {
        if (product != _selectedProduct)
            OnClickProduct(product);
    }

    public void RefreshWidgets() => _widgets.ForEach(widget => widget.SetSelected(widget.GetUserProduct() == _selectedProduct));

    public void DisableWidgets() => _widgets.ForEach(widget => widget.SetSelected(false));

    public override void OnReturn()
    {
        base.OnReturn();
        SetCapacity();
    }

    /// <summary>A lamp that was sold out for the day can be lit again. After a reveal the list is refreshed anyway.</summary>
    [Handler]
    public void OnNewDay() => Store.GetUserStore(_ =>
    {
        if (!Destroyed && _Body.Active && !_isRevealing)
            RefreshList();
    });

    /// <summary>A reveal can only be skipped, not left.</summary>
    public override void OnBackButton()
    {
        if (_isRevealing)
            return;
        SetMultiPurchaseText(0, 0);
        SetSkipButtonEnabled(false);
        base.OnBackButton();
        HubMode.ShowHubMode(new());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetMultiPurchaseText(0, 0);
        SetSkipButtonEnabled(false);
        _Body.Active = false;
        _TimeToWaitToAutoStart = Gamedata.Constants.GetFloatConstant(Const.AUTO_GACHA_OPEN_TIME, 0);
        ServiceLocator.Get<GlobalNotifierManager>()?.Pause();
    }

    // The window comes in when it knows what the store sells.
    protected override void OnStart()
    {
        _VideoButton.ExternalConditionCheck = CheckIfShouldShowVideo;
        Listen(GameEventsConstants.ON_WATCH_VIDEO_PRODUCT_RECEIVED, OnWatchVideoProductReceived);
        Listen(GameEventsConstants.BACK_BUTTON_PRESSED, SkipByKey);
        SetCapacity();
        Run(LoadStore());
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EndWaiting();
        DisableWidgets();
        ResetCapacity();
        foreach (var lamp in _gemsDict.Values)
            lamp.Live()?.Destroy();
        _gemsDict.Clear();
        ServiceLocator.Get<GlobalNotifierManager>()?.Unpause();
    }

    /// <summary>If the store doesn't answer, the products that are known have to do.</summary>
    private IEnumerator<Wait> LoadStore()
    {
        _waiting = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        bool hasAnswered = false;
        Store.GetUserStore(_ => hasAnswered = true);
        double end = Clock.RealNow + STORE_TIMEOUT_SECONDS;
        yield return Wait.Until(() => hasAnswered || Clock.RealNow > end);
        EndWaiting();
        _Body.Active = true;
        base.OnStart();
        _ScrollView.Delegate = this;
        RefreshList();
    }

    private void EndWaiting()
    {
        _waiting?.Dispose();
        StoreManager.AudioEnabled = true;
    }
}
