/*
 * Builds talisman cards, a wheel and two tooltips on plain boards from WidgetScreens.
 * TalismanCards works on made-up talismans from CreateTalisman and so names no player, while
 * TalismanDetails reads the player's own from TalismanManager. The wheel is filled in its load
 * callback, after Init has been called.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows talisman cards and the wheel without the screens that use them.</summary>
public static partial class TalismanScreens
{
    [SampleScreen]
    public static void TalismanCards()
    {
        var board = WidgetScreens.CreateBoard();
        string[] kinds = ["stone_heart_1", "ember_oath_2", "river_patience_3", "crow_luck_4", "ember_oath_5"];
        foreach (var (i, kind) in kinds.Index())
        {
            var talisman = CreateTalisman(kind, i);
            // The columns start at x -560 and stand 135 apart, so the fifth is at -20. The card of
            // index 2 is selected and that of index 4 disabled.
            var card = WidgetScreens.Place<UITalismanCardView>(Const.TALISMAN_CARD_PREFAB, board, new(135 * i - 560, 230));
            card.Init(new() { UserTalisman = talisman, ShowMaxEvoSlots = false }, useDisabled: i == 4);
            card.SetSelected(i == 2);
            WidgetScreens.Place<UITalismanCardView>(Const.TALISMAN_CARD_PREFAB, board, new(135 * i - 560, 30))
                .Init(new() { UserTalisman = talisman }, useDisabled: false);
        }
        var wheel = WidgetScreens.Place<TalismanLayoutWidget>(Const.CHARACTER_INFO_TALISMAN_LAYOUT_WHEEL, board, new(380, 0));
        wheel.Init(new()
        {
            OnSelect = (_, slot) => wheel.SetHighlightedTalisman(slot, true),
            OnCompleteLoad = _ =>
            {
                // Slots count from 1, so indexes 0 to 4 fill slots 1 to 5.
                foreach (var (i, kind) in kinds.Index())
                    wheel.SetSelectedTalisman(i + 1, CreateTalisman(kind, i), null);
                wheel.SetHighlightedTalisman(2, true);
            },
        });
    }

    [SampleScreen(Player = "Veteran")]
    public static void TalismanDetails()
    {
        var board = WidgetScreens.CreateBoard();
        var talismans = ServiceLocator.Require<TalismanManager>().GetAllTalismans();
        Place<TalismanTooltip>(Const.CHARACTER_TALISMAN_TOOLTIP_PREFAB, new(-340, 0), new TalismanTooltip.Config { Talisman = talismans.MaxBy(talisman => talisman.Rarity) });
        // The range throws if the player has fewer than eight talismans of this set.
        var worn = talismans.FindAll(talisman => talisman.GetGameData()!.SetId == "ember_oath")[..8];
        Place<TalismanSetActiveTooltip>(Const.TALISMAN_ACTIVE_SETS_TOOLTIP_PREFAB, new(80, 0), new TalismanSetActiveTooltip.Config
        {
            EquippedTalismans = worn,
            SetBonuses = ServiceLocator.Require<TalismanManager>().GetSetBonusData(worn),
        });

        void Place<T>(string path, Vector2 position, object config) where T : Component, ITooltipObject =>
            WidgetScreens.Place<T>(path, board, position).InitTooltipObject(config, static () => { });
    }

    /// <summary>
    /// One number sets three values: 2 gives level 2, evo 3 and rarity 2. Only 4 marks the talisman
    /// as equipped.
    /// </summary>
    private static Talisman CreateTalisman(string kind, int rarity) =>
        new() { Id = kind, Gid = kind, Level = rarity, Evo = rarity + 1, Rarity = rarity, EquippedOn = rarity == 4 ? "hero" : "" };
}
