namespace Brask.Sarvik.UI;

/// <summary>A window that takes parameters.</summary>
public interface IWindowConfigurable
{
    WindowConfig? WinConfig { get; }

    /// <param name="config">Nothing, or another window's: the window shows what it shows by itself.</param>
    void Configure(WindowConfig? config);
}
