/*
 * Fills a tooltip with one row per set in its config and tells the caller when it is ready.
 * InitTooltipObject starts a coroutine that adds the rows, lays them out, waits for the end of the
 * frame and then calls loadCompleted.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tooltip that explains which talisman sets a hero wears.</summary>
public sealed class TalismanSetActiveTooltip : Component, ITooltipObject
{
    public sealed class Config
    {
        public List<Talisman> EquippedTalismans = [];
        public List<TalismanSetData> SetBonuses = [];
    }

    [Stored] private Vector2 _TooltipOffset = default;
    [Stored] private LayoutGroup _TalismanSetParent = null!;

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        if (config is Config sets)
            Run(ShowSets(sets, loadCompleted));
        else
            loadCompleted();
    }

    public Vector2 GetOffsetVector() => _TooltipOffset;

    public UIRect GetTooltipRectTransform() => Rect;

    private IEnumerator<Wait> ShowSets(Config config, Action loadCompleted)
    {
        foreach (var set in config.SetBonuses)
        {
            // A row that can't be loaded is left out, and the others still appear.
            if (UIPrefabsManager.Load<TalismanSetBonusDisplay>(Const.TALISMAN_ACTIVE_SETS_WIDGET_PREFAB) is not { } row)
                continue;
            row.Object.SetParent(_TalismanSetParent.Object);
            // The row gets the number of worn talismans whose game data names this set.
            row.Init(new()
            {
                TalismanSetDataCount = config.EquippedTalismans.Count(talisman => talisman.GetGameData()?.SetId == set.ID),
                TalismanSetDataID = set.ID,
            });
        }
        // The rows have to be laid out before loadCompleted, so that the tooltip's rect has its
        // size by then.
        Canvas.LayoutNow(_TalismanSetParent.Rect);
        yield return Wait.EndOfFrame;
        loadCompleted();
    }
}
