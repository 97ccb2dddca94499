using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether the player really wants to give up or retreat.</summary>
public sealed class ForfeitScreen : SarvikWindowController
{
    [Stored] private Label _TitleText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private ButtonBaseController _ReconsiderButton = null!;
    [Stored] private ButtonBaseController _QuitButton = null!;
    private Action? _onQuit;

    public void Init(Config config)
    {
        _onQuit = config.OnQuit;
        _TitleText.TextKey = config.Title ?? "ID_FORFEIT_WARNING_HEADER";
        _DescriptionText.TextKey = config.Description ?? "ID_FORFEIT_WARNING_DESC";
        _QuitButton.SetText(LocalizeText(config.ForfeitButtonText ?? "ID_FORFEIT"));
    }

    [Handler]
    public new void OnQuit()
    {
        if (IsClosing)
            return;
        OnReconsider();
        _onQuit?.Invoke();
    }

    [Handler]
    public void OnReconsider()
    {
        _ReconsiderButton.Interactable = _QuitButton.Interactable = false;
        Close();
    }

    /// <summary>The texts are ids; those left out ask about giving up.</summary>
    public sealed class Config
    {
        public Action? OnQuit;
        public string? Title;
        public string? Description;
        public string? ForfeitButtonText;
    }
}
