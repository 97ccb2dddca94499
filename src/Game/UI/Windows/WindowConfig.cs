namespace Brask.Sarvik.UI;

/// <summary>What a window is opened with. It is kept while the game mode changes, to open the window again.</summary>
public class WindowConfig
{
    private Type? sourceWindowType;

    /// <summary>Recreates its callbacks when the window is reopened.</summary>
    public virtual void AssignCallback()
    {
    }

    /// <summary>Clears its callbacks, whose targets don't outlive the game mode.</summary>
    public virtual void ClearCallback()
    {
    }

    public void SetSource(WindowController window) => sourceWindowType = window.GetType();

    /// <summary>The window that asked for this one. It may have been closed and opened again since.</summary>
    public WindowController? FindWindow()
    {
        if (sourceWindowType == null || WindowsManager.Instance is not { } manager)
            return null;
        var windows = new List<WindowController>();
        manager.Object.GetAllInChildren(windows, inactive: true);
        return windows.Find(window => !window.IsClosing && sourceWindowType.IsInstanceOfType(window));
    }
}
