/*
 * Lists the drawn heroes in a scroll view and flips their cards in one by one. Init sets the
 * layout and starts AnimateRoutine, while the view asks for cells through SetCell. The routine
 * waits until the cells in _shown have reported through CellLoaded, then plays them in turn, each
 * card releasing the next. Scrolling stays locked from the finished layout until a rest after the
 * last card.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows all heroes of a draw; their cards flip in one after the other.</summary>
public sealed class GachaMultiSummaryController : SarvikWindowController, IScrollViewDelegate
{
    private const float REST_SECONDS = 1;
    private const int HEROES_IN_LINE = 4;
    private const int ONE_LINE_HEIGHT = 400;

    [Stored] private ScrollView _ScrollView = null!;

    private readonly List<UserMercenary> _mercenaries = [];

    /// <summary>In the order in which they were loaded.</summary>
    private readonly List<GachaMultiContainerController> _containers = [];

    /// <summary>The cards that the list has made. It makes only those in sight.</summary>
    private readonly HashSet<GachaMultiContainerController> _shown = [];
    private Action? _onComplete;
    private bool _shouldAnimate = true;

    [SampleScreen(Player = "Veteran")]
    public static void SummonedHeroes() => WindowsManager.Open<GachaMultiSummaryController>(Const.GACHA_MULTI_SUMMARY_PREFAB, UILayer.POPUP)
        ?.Init([.. ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!.DistinctBy(hero => hero.GID).Take(10)], () => { });

    /// <param name="onComplete">Called once, when the window is gone.</param>
    public void Init(List<UserMercenary> heroes, Action onComplete)
    {
        _containers.Clear();
        _mercenaries.Clear();
        _mercenaries.AddRange(heroes);
        // Four heroes fit in one line, and the window shrinks to match; five make two lines.
        _onComplete = onComplete;
        // A few stand side by side.
        _ScrollView.LineCount = heroes.Count > HEROES_IN_LINE ? 2 : 1;
        if (_ScrollView.LineCount == 1)
            Rect.SizeDelta = new(Rect.SizeDelta.X, ONE_LINE_HEIGHT);
        _ScrollView.Delegate = this;
        Run(AnimateRoutine());
    }

    public int CellCount() => _mercenaries.Count;

    public string GetCellPath(int index) => Const.MULTI_OPEN_CARD_CONTAINER_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var container = cell.Get<GachaMultiContainerController>()!;
        // Cells made once the flips have begun aren't awaited or played; Init gets false and shows
        // them already flipped in.
        if (_shouldAnimate)
            _shown.Add(container);
        container.Init(new() { UserMercenary = _mercenaries[index], IsInteractible = false }, _shouldAnimate, CellLoaded);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _mercenaries.Clear();
        _containers.Clear();
        // Runs on destruction, however the window was closed. Clearing the field afterwards keeps
        // the callback from running twice.
        _onComplete?.Invoke();
        _onComplete = null;
    }

    private void CellLoaded(GachaMultiContainerController container)
    {
        // A cell can report more than once; a duplicate would raise the count early and play its
        // card twice.
        if (_shouldAnimate && !_containers.Contains(container))
            _containers.Add(container);
    }

    private IEnumerator<Wait> AnimateRoutine()
    {
        yield return Wait.Until(() => !_ScrollView.NeedsLayout);
        // Scrolling now could bring in cells that the routine would have to wait for.
        _ScrollView.ScrollArea.Enabled = false;
        yield return Wait.Until(() => _containers.Count >= _shown.Count);
        _shouldAnimate = false;
        UISounds.Play("hub_gacha_multi");
        // Iterates over a copy, because Init and OnDestroy clear the list and the loop spans many
        // frames.
        foreach (var container in _containers.ToArray())
        {
            // Declared inside the loop, so a late call from an earlier card can't release a later
            // one.
            bool isNextDue = false;
            container.PlayAnim(() => isNextDue = true);
            yield return Wait.Until(() => isNextDue);
        }

        yield return Wait.Seconds(REST_SECONDS);
        _ScrollView.ScrollArea.Enabled = true;
    }
}
