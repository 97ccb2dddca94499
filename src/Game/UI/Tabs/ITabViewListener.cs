namespace Brask.Sarvik.UI;

/// <summary>Notified of a tab view's pages.</summary>
public interface ITabViewListener
{
    /// <summary>Called when the pages are set up and none is shown yet. The listener selects one.</summary>
    void OnTabsSetup();

    /// <param name="previousTab">−1 before the first.</param>
    void OnTabChange(int previousTab, int currentTab);
}
