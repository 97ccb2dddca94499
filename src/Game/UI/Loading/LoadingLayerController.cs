using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows and hides the loading views. There is one of each type: they are not counted.</summary>
public sealed class LoadingLayerController : Component
{
    private readonly SortedDictionary<LoadingViewType, LoadingViewController> _loadingDict = [];
    private double? blockedSince;

    /// <summary>Whether a loading view is shown. The back key is ignored meanwhile.</summary>
    public bool Showing => _loadingDict.Values.Any(static view => view.Live() != null);

    public bool BlocksInput => blockedSince != null;

    /// <param name="alwaysShow">It stays when another view is shown after it.</param>
    public void ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow)
    {
        if (_loadingDict.GetValueOrDefault(type).Live() is { } open)
        {
            open.BlocksInput = blockInput || open.HoldCount > 0;
            BlockInput();
            return;
        }
        // One that can't be opened leaves the others as they are.
        if (OpenLoadingWindow(type, alwaysShow) is not { } view)
            return;
        view.BlocksInput = blockInput;
        if (type == LoadingViewType.COMBAT_MODE)
            view.SetTooltip();
        foreach (var other in _loadingDict.Values.ToArray())
            if (other != view && !other.AlwaysShow)
                other.Object.Active = false;
        BlockInput();
    }

    /// <summary>Hides the view and restores the first one that it had hidden. While somebody holds it, it stays.</summary>
    public void HideLoading(LoadingViewType type)
    {
        if (Find(type) is { HoldCount: > 0 } || !_loadingDict.Remove(type, out var view))
            return;
        WindowsManager.RemoveFromCanvas(view.Object, delete: true, changeParent: true);
        _loadingDict.Values.FirstOrDefault().SafeSetActive(true);
        BlockInput();
    }

    public LoadingViewController? Find(LoadingViewType type) => _loadingDict.GetValueOrDefault(type).Live();

    public void HideAllLoading()
    {
        var views = _loadingDict.Values.ToArray();
        _loadingDict.Clear();
        foreach (var view in views)
            WindowsManager.RemoveFromCanvas(view.Object, delete: true, changeParent: true);
        BlockInput();
    }

    public LoadingViewController? OpenLoadingWindow(LoadingViewType type, bool alwaysShow)
    {
        if (FindTemplate(type) is not { } path)
        {
            LogManager.LogError("Unhandled loading view type: " + type);
            return null;
        }
        if (UIPrefabsManager.Load<LoadingViewController>(path) is not { } view)
            return null;
        WindowsManager.AddToCanvas(view.Object, UILayer.LOADING, view);
        bool hasPicture = type is LoadingViewType.MODE_CHANGE or LoadingViewType.COMBAT_MODE;
        view.AlwaysShow = alwaysShow || hasPicture;
        if (hasPicture)
            view.Run(AppearWhole(view.GetOrAdd<OpacityGroup>()));
        return _loadingDict[type] = view;
    }

    /// <summary>A view also blocks for those that it hides: what they wait for still isn't done.</summary>
    private void BlockInput()
    {
        bool blocks = _loadingDict.Values.Any(static view => view.Live() is { BlocksInput: true });
        foreach (var view in _loadingDict.Values)
            view.ToggleInputBlock(blocks);
        if (!blocks && blockedSince is { } since)
            Pointer.Waited(since);
        blockedSince = blocks ? blockedSince ?? Clock.RealNow : null;
    }

    /// <summary>Until its picture is drawn, the view blocks input but leaves what was there in sight.</summary>
    private static IEnumerator<Wait> AppearWhole(OpacityGroup view)
    {
        // Quite invisible, it would neither be drawn nor block anything.
        view.Alpha = 0.02f;
        yield return Wait.For(Screen.WaitForSprites());
        view.Alpha = 1;
    }

    private static string? FindTemplate(LoadingViewType type) => type switch
    {
        LoadingViewType.GENERIC => CoreConst.GENERIC_LOADING_TEMPLATE,
        LoadingViewType.SERVER => CoreConst.SERVER_LOADING_TEMPLATE,
        LoadingViewType.UI => CoreConst.UI_LOADING_TEMPLATE,
        LoadingViewType.DESYNC => CoreConst.DESYNC_LOADING_TEMPLATE,
        LoadingViewType.INVISIBLE => CoreConst.INVISIBLE_LOADING_TEMPLATE,
        LoadingViewType.DIMMER => CoreConst.DIMMER_LOADING_TEMPLATE,
        LoadingViewType.FTE => CoreConst.FTE_LOADING_TEMPLATE,
        LoadingViewType.IAP => CoreConst.IAP_LOADING_TEMPLATE,
        LoadingViewType.BLOCKING_THROBBER => CoreConst.GAMEPLAY_BLOCKING_THROBBER_TEMPLATE,
        LoadingViewType.MODE_CHANGE => CoreConst.MODE_CHANGE_TEMPLATE,
        LoadingViewType.BLACK_BLOCKER => CoreConst.BLACK_LOADING_TEMPLATE,
        LoadingViewType.COMBAT_MODE => CoreConst.COMBAT_MODE_TEMPLATE,
        _ => null,
    };
}
