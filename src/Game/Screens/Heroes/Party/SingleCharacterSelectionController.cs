namespace Brask.Sarvik.UI;

/// <summary>Picks one hero from a list.</summary>
public partial class SingleCharacterSelectionController : SarvikWindowController, IWindowConfigurable
{
    private Config _config = new();

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        if (config is Config selection)
            _config = selection;
    }
}
