/*
 * Collects the bars in a set as they report, so a repeated report counts once, and slides them all
 * in when the set reaches NumberOfSideBars.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Slides both side bars in together, once both are set up.</summary>
public sealed class SideBarManager : Component
{
    public const int NumberOfSideBars = 2;

    private readonly HashSet<SideBarListController> _sideBars = [];

    public void SideBarFinishedLoading(SideBarListController sideBar)
    {
        if (_sideBars.Add(sideBar) && _sideBars.Count >= NumberOfSideBars)
            MoveSideBarsOnScreen();
    }

    public void MoveSideBarsOnScreen()
    {
        foreach (var sideBar in _sideBars)
            sideBar.MoveSideBarOnScreen();
    }
}
