/*
 * Mirrors the page count and current page of a ScrollView as a row of checkboxes. OnStart reads
 * both values once and then subscribes to their change events, and OnDestroy unsubscribes. Either
 * event ends in SelectPip; a new count first rebuilds the pips if their number changes.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A mark for each page of a list; that of the current page is lit.</summary>
public sealed class PagedScrollViewPips : Component
{
    [Stored] private ScrollView? _PagedScrollView = null;
    [Stored] private CheckboxWidgetController? _PipPrefab = null;

    private readonly List<CheckboxWidgetController> _pips = [];

    public int PageCount { get; private set; }

    public int CurrentPage { get; private set; }

    protected override void OnStart()
    {
        if (_PagedScrollView.Live() is not { } view)
            return;
        // Set before the call below, which ends by selecting the pip of this page.
        CurrentPage = view.CurrentPage;
        OnPageCountChange(view.PageCount);
        view.OnPageCountChangeEvent += OnPageCountChange;
        view.OnCurrentPageChangeEvent += OnCurrentPageChange;
    }

    protected override void OnDestroy()
    {
        if (_PagedScrollView == null)
            return;
        _PagedScrollView.OnPageCountChangeEvent -= OnPageCountChange;
        _PagedScrollView.OnCurrentPageChangeEvent -= OnCurrentPageChange;
    }

    private void OnPageCountChange(int pageCount)
    {
        PageCount = pageCount;
        // A single page needs no mark.
        int wanted = pageCount > 1 ? pageCount : 0;
        // Compares pips, not pages: going from 1 page to 0 needs none either way, so nothing is
        // rebuilt.
        if (_pips.Count != wanted)
            MakePips(wanted);
        SelectPip(CurrentPage);
    }

    private void OnCurrentPageChange(int currentPage)
    {
        CurrentPage = currentPage;
        SelectPip(currentPage);
    }

    private void MakePips(int count)
    {
        foreach (var pip in _pips)
            pip.Object.Destroy();
        _pips.Clear();
        for (int i = 0; i < count && _PipPrefab != null; i++)
        {
            var pip = _PipPrefab.Object.Copy(Object).Get<CheckboxWidgetController>()!;
            // Switched on explicitly, so the copy shows even if its prefab is inactive.
            pip.Object.Active = true;
            pip.SetCheck(false);
            _pips.Add(pip);
        }
    }

    private void SelectPip(int page)
    {
        // A page without a pip leaves the marks as they are. This also covers the single page,
        // which has no pips.
        if (page < 0 || page >= _pips.Count)
            return;
        for (int i = 0; i < _pips.Count; i++)
            _pips[i].SetCheck(i == page);
    }
}
