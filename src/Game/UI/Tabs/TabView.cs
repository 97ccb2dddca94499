/*
 * Holds a ready list of pages and shows the selected one by switching its object on. Init takes
 * the list from the delegate; CreateTabs then sizes the view, hides the pages and tells the
 * listeners, which can select one. SelectTab lets the base class swap the old page for the new and
 * then reports the change.
 */
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A tab view whose pages all exist from the start and are activated in turn.</summary>
public class TabView : TabViewBase
{
    [Stored] protected UIRect? _TabsContainer;
    [Stored] protected bool _InitOnStart = true;

    protected List<TabViewCell> _tabViewCells = [];
    protected Vector2 _contentSize;

    public ITabViewDelegate? TabViewDelegate { get; set; }

    public override int TabCount => _tabViewCells.Count;

    public override void Init()
    {
        if (TabViewDelegate.Live() is { } pages)
            CreateTabs(pages.GetTabs());
        else
            LogManager.LogError("TabViewDelegate not set", LogChannel.UI);
    }

    /// <summary>Takes these pages in place of the delegate's.</summary>
    public void CreateTabs(List<TabViewCell> pages)
    {
        // The delegate may already be gathering the next ones in its list.
        _tabViewCells = [.. pages];
        Resize();
        SetupTabs();
        // Comes last because a listener may select a page at once, which SetupTabs would hide and
        // forget.
        NotifySetup();
    }

    public override TabViewCell? GetTab(int index) => ValidIndex(index) ? _tabViewCells[index] : null;

    public override void SelectTab(int index)
    {
        int previous = _currentTab;
        base.SelectTab(index);
        // An invalid or unchanged index reports nothing, nor does a selection that a page's
        // callback has already replaced.
        if (_currentTab == index && index != previous)
            TabChanged(previous, index);
    }

    public override void ActivateTab(int index)
    {
        if (GetTab(index) is not { Object.Active: false } page)
            return;
        page.OnTabWillBecomeActive();
        InternalActivateTab(index);
    }

    public override bool ValidIndex(int index) => index >= 0 && index < _tabViewCells.Count;

    protected override void OnStart()
    {
        _viewSize = Rect.Size;
        if (_InitOnStart)
            Init();
    }

    /// <summary>Afterwards no page is shown.</summary>
    protected virtual void SetupTabs()
    {
        for (int i = 0; i < TabCount; i++)
        {
            _tabViewCells[i].Object.SetParent(_TabsContainer?.Object ?? Object);
            DeactivateTab(i);
        }
        // With the index back at -1, selecting the same page as before the setup counts as a
        // change.
        ForgetSelection();
    }

    protected virtual void InternalActivateTab(int index) => _tabViewCells[index].Object.Active = true;

    protected override void InternalDeactivateTab(int index) => _tabViewCells[index].Object.Active = false;
}
