using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks by what a list is to be sorted.</summary>
public sealed class UISortController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public int Option;

        /// <summary>Gets the number of the option.</summary>
        public Action<int>? OnConfirm;
    }

    [Stored] private List<CheckboxWidgetController> Options = [];

    private Config _config = new();
    private int _option;

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        if (config is Config sort)
            Init(sort);
    }

    public void Init(Config config)
    {
        _config = config;
        SetOption(config.Option);
    }

    /// <summary>The boxes call it with their numbers.</summary>
    [Handler]
    public void SetOption(int option)
    {
        _option = option;
        for (int i = 0; i < Options.Count; i++)
            Options[i].SetCheck(i == option);
    }

    [Handler]
    public void OnComfirmed()
    {
        if (IsClosing)
            return;
        _config.OnConfirm?.Invoke(_option);
        Close();
    }
}
