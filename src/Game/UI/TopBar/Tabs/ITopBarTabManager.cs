namespace Brask.Sarvik.UI;

/// <summary>The screen that owns the top bar's tab strip.</summary>
public interface ITopBarTabManager
{
    void TabClicked(int tabId, string tabName);
}
