namespace Brask.Sarvik.UI;

/// <summary>A window that takes parameters.</summary>
public interface IWindowConfigurable
{
    WindowConfig? WinConfig { get; }

    /// <param name="config">If it is null or of another window's type, the window shows its default content.</param>
    void Configure(WindowConfig? config);
}
