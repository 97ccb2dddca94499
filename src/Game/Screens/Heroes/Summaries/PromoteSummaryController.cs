/*
 * Puts a row with the old and the new rarity badge before the base class's comparison. In sequence
 * the base animations start when that row has come in, otherwise both start together. If the row
 * can't be loaded, the base animations start at once.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a promotion: the rarity comes before the other values.</summary>
public sealed class PromoteSummaryController : BaseSummaryController
{
    [Stored] private SceneObject? _RarityComparisonContainer = null;

    private SummaryComparisonWidget? _rarityComparisonWidget;

    public override void StartAnimations(Action? onComplete, bool sequence)
    {
        LoadRarityComparisonWidget(_oldMercenary.Rarity, _currentMercenary.Rarity);
        _rarityComparisonWidget?.SetContainerActive(true);
        if (sequence && _rarityComparisonWidget != null)
        {
            _rarityComparisonWidget.PickAndPlayAnimation(() => base.StartAnimations(onComplete, sequence));
            return;
        }

        _rarityComparisonWidget?.PickAndPlayAnimation(null);
        base.StartAnimations(onComplete, sequence);
    }

    private void LoadRarityComparisonWidget(int oldRarity, int newRarity)
    {
        if (_RarityComparisonContainer == null || LoadComparisonWidget(_RarityComparisonContainer) is not { } row)
            return;
        row.Rect.StretchOverParent();
        // The row is marked as changed without comparing the rarities, which picks the clip for a
        // change.
        row.Init(new() { DidChange = true });
        RarityBadge.Load(oldRarity, row._PreviousObjectContainer);
        RarityBadge.Load(newRarity, row._CurrentObjectContainer);
        // Hidden until StartAnimations shows it, just before its clip plays.
        row.SetContainerActive(false);
        _rarityComparisonWidget = row;
    }
}
