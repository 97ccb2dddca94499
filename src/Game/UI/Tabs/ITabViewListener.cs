namespace Brask.Sarvik.UI;

/// <summary>Hears of a tab view's pages.</summary>
public interface ITabViewListener
{
    /// <summary>The pages are known and none is shown: now somebody selects one.</summary>
    void OnTabsSetup();

    /// <param name="previousTab">−1 before the first.</param>
    void OnTabChange(int previousTab, int currentTab);
}
