namespace Brask.Sarvik.UI;

/// <summary>Shows the player that something takes a while.</summary>
public interface IWindowsManager
{
    void ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow);

    void HideLoading(LoadingViewType type);
}
