namespace Brask.Sarvik.UI;

/// <summary>Knows the pages of a tab view that loads them when they are first shown.</summary>
public interface IAsyncTabViewDelegate
{
    /// <returns>The pages' asset paths.</returns>
    List<string> GetTabs();

    int GetDefaultTab();
}
