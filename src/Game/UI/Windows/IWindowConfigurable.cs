namespace Brask.Sarvik.UI;

/// <summary>A window that takes parameters.</summary>
public interface IWindowConfigurable
{
    WindowConfig? WinConfig { get; }

    void Configure(WindowConfig config);
}
