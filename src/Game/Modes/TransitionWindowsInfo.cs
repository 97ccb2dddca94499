using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The windows that were open when a game mode was left, the lowest first.</summary>
public sealed class TransitionWindowsInfo
{
    /// <param name="config">What the window was opened with; null for windows that take no parameters.</param>
    public sealed record WindowInfo(string templatePath, UILayer layer, WindowConfig? config);

    public List<WindowInfo> windowsInfo { get; } = [];

    public void AddWindowInfo(string path, UILayer layer, WindowConfig? config) => AddWindowInfo(new(path, layer, config));

    public void AddWindowInfo(WindowInfo windowInfo) => windowsInfo.Add(windowInfo);

    /// <summary>Adds the windows that are open now and stay, but not what a dialogue, the tutorial or a loading view has laid over them.</summary>
    public void BuildWindowsInfo()
    {
        foreach (var open in WindowsManager.Instance?.OrderedConfigs ?? [])
        {
            if (!open.Layer.TakesTop() || open.winController.Live() is not { IsClosing: false } window)
                continue;
            var config = (window as IWindowConfigurable)?.WinConfig;
            config?.ClearCallback();
            AddWindowInfo(open.LayerObject.Name, open.Layer, config);
        }
    }

    /// <summary>Reopens the windows. One that fails to open doesn't stop the rest.</summary>
    public void OpenWindows()
    {
        foreach (var window in windowsInfo)
            OpenWindow(window);
    }

    public bool OpenWindow(WindowInfo windowInfo)
    {
        if (WindowsManager.Open(windowInfo.templatePath, windowInfo.layer) is not { } opened)
            return false;
        if (opened.Get<IWindowConfigurable>() is { } window)
        {
            windowInfo.config?.AssignCallback();
            window.Configure(windowInfo.config);
        }
        return true;
    }
}
