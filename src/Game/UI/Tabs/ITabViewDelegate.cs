namespace Brask.Sarvik.UI;

/// <summary>Supplies the pages of a tab view.</summary>
public interface ITabViewDelegate
{
    List<TabViewCell> GetTabs();

    int GetDefaultTab();
}
