namespace Brask.Sarvik.UI;

/// <summary>Shows and hides loading views.</summary>
public interface IWindowsManager
{
    void ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow);

    void HideLoading(LoadingViewType type);
}
