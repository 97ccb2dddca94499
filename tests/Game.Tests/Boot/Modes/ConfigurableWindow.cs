using Brask.Sarvik.UI;

namespace Brask.Tests.Boot;

public sealed class ConfigurableWindow : WindowController, IWindowConfigurable
{
    public WindowConfig? WinConfig { get; private set; }

    /// <summary>Some windows show nothing before, even without parameters.</summary>
    public bool IsConfigured { get; private set; }

    public void Configure(WindowConfig? config) => (WinConfig, IsConfigured) = (config, true);
}
