namespace Brask.Sarvik.UI;

/// <summary>Asks how a list of heroes is to be searched, filtered and sorted.</summary>
public sealed partial class MercenaryFilterScreenController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>"collection" or "codex": decides which filters and sort keys there are.</summary>
        public string Screen = "";
        public FilterConfig PreviousConfig = new();
        public Action<FilterConfig>? OnConfirm;
    }

    private Config _config = new();

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        if (config is Config filter)
            Init(filter);
    }

    public void Init(Config config) => _config = config;
}
