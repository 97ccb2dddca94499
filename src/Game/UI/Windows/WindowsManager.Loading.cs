using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Loading views.
public sealed partial class WindowsManager : IWindowsManager
{
    [Stored] private LoadingLayerController? LoadingLayerController = null;

    /// <summary>A loading view lets no press through.</summary>
    public static bool IsInputBlocked => _instance.Live()?.LoadingLayerController.Live() is { BlocksInput: true };

    /// <param name="blockInput">Whether input is blocked meanwhile.</param>
    /// <param name="alwaysShow">It stays when another view is shown after it.</param>
    public static void ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow = false) =>
        GetLoadingLayer()?.ShowLoading(type, blockInput, alwaysShow);

    public static void HideLoading(LoadingViewType type) => GetLoadingLayer()?.HideLoading(type);

    /// <summary>Shows a blocking loading view until the hold is disposed. Of overlapping holds, the last one hides it.</summary>
    public static LoadingHold HoldLoading(LoadingViewType type)
    {
        ShowLoading(type, blockInput: true);
        return new(FindLoading(type), type);
    }

    internal static LoadingViewController? FindLoading(LoadingViewType type) => GetLoadingLayer()?.Find(type);

    public static void HideAllLoading() => GetLoadingLayer()?.HideAllLoading();

    void IWindowsManager.ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow) =>
        ShowLoading(type, blockInput, alwaysShow);

    void IWindowsManager.HideLoading(LoadingViewType type) => HideLoading(type);

    private static LoadingLayerController? GetLoadingLayer()
    {
        if (InstanceOrError() is not { } manager)
            return null;
        if (manager.LoadingLayerController == null)
            LogManager.LogError("LoadingLayerController is null.");
        return manager.LoadingLayerController;
    }
}
