/*
 * Shows 500 made-up heroes in a scroll view, which asks this window as its delegate for the count,
 * the path and the content of its cells. The list is made once in OnStart and stays unchanged, so
 * cell indices run from 0, the best hero, to 499.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A grid of 500 heroes to try lists with.</summary>
internal sealed class SampleGrid : SarvikWindowController, IScrollViewDelegate
{
    public const string PATH = "Samples/SampleGrid";

    private const string CELL = "Samples/SampleHeroCell";
    private const int HEROES = 500;

    [Stored] private ScrollView _Heroes = null!;
    [Stored] private Label _Count = null!;

    private List<SampleHero> heroes = [];

    [SampleScreen]
    public static void Grid() => WindowsManager.Open(PATH, UILayer.SCREEN);

    public int CellCount() => heroes.Count;

    public string GetCellPath(int index) => CELL;

    public void SetCell(int index, ScrollViewCell cell) => ((SampleHeroCell)cell).Show(heroes[index]);

    protected override void OnStart()
    {
        base.OnStart();
        heroes = SampleHeroes.Make(HEROES);
        _Count.Text = $"{HEROES} / {HEROES}";
        // Set after the heroes are made, since CellCount would be 0 before.
        _Heroes.Delegate = this;
    }

    [Handler]
    private void ShowBest() => _Heroes.ScrollToIndex(0, immediate: false);

    [Handler]
    private void ShowLast() => _Heroes.ScrollToIndex(HEROES - 1, immediate: false);
}
