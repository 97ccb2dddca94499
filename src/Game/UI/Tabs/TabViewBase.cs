using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows one of several pages.</summary>
public abstract class TabViewBase : Component
{
    protected int _previousTab = -1;
    protected int _currentTab = -1;

    /// <summary>The page that was last given focus.</summary>
    protected int _focusedTab = -1;

    protected Vector2 _viewSize;

    private readonly List<ITabViewListener> _tabViewListeners = [];

    public int PreviousTab => _previousTab;

    public int CurrentTab => _currentTab;

    /// <summary>How many pages are there.</summary>
    public abstract int TabCount { get; }

    public void AddListener(ITabViewListener listener) => _tabViewListeners.Add(listener);

    public void RemoveListener(ITabViewListener listener) => _tabViewListeners.Remove(listener);

    /// <summary>Asks for the pages. It shows none yet.</summary>
    public abstract void Init();

    /// <summary>Hides the current page and shows that one.</summary>
    public virtual void SelectTab(int index)
    {
        if (!ValidIndex(index) || index == _currentTab)
            return;
        DeactivateTab(_currentTab);
        (_previousTab, _currentTab) = (_currentTab, index);
        ActivateTab(index);
    }

    public abstract void ActivateTab(int index);

    public virtual void DeactivateTab(int index)
    {
        if (GetTab(index) is not { Object.Active: true } page)
            return;
        page.OnTabWillBecomeInactive();
        InternalDeactivateTab(index);
    }

    /// <summary>Gives focus to the page that came to rest in view, and takes it from the previous one.</summary>
    public void FocusTab(int index)
    {
        GetTab(_focusedTab)?.OnTabDidBecomeInactive();
        GetTab(index)?.OnTabDidBecomeActive();
        _focusedTab = index;
    }

    /// <returns>Null for a page that isn't there.</returns>
    public abstract TabViewCell? GetTab(int index);

    /// <param name="index">Ignored.</param>
    public int GetCount(int index = 0) => TabCount;

    public abstract bool ValidIndex(int index);

    public static void AlignTransformTopLeft(UIRect rect) => rect.Pivot = rect.AnchorMin = rect.AnchorMax = new(0, 1);

    protected abstract void InternalDeactivateTab(int index);

    /// <summary>For views whose pages need room.</summary>
    protected virtual void Resize()
    {
    }

    protected void ForgetSelection() => _previousTab = _currentTab = _focusedTab = -1;

    protected void NotifySetup()
    {
        foreach (var listener in _tabViewListeners.ToArray())
            listener.Live()?.OnTabsSetup();
    }

    protected void TabChanged(int previous, int current)
    {
        foreach (var listener in _tabViewListeners.ToArray())
            listener.Live()?.OnTabChange(previous, current);
    }
}
