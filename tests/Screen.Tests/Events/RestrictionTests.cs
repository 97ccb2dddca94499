/*
 * Places the widget for arena rules alone, gives it restrictions and bonuses, and checks the text
 * of the cell that it makes for each.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Events;

public sealed class RestrictionTests : HubTest
{
    [Fact]
    public void The_rules_of_an_arena_season_name_who_may_enter_and_who_earns_more()
    {
        var widget = Place<ColiseumRestrictionWidget>(Const.COLISEUM_INFO_RESTRICTION_WIDGET_PREFAB);
        widget.Rect.SizeDelta = new(1200, 48);
        widget.InitPartyManagementWidgetObject(
            new ColiseumRestrictionWidget.Config
            {
                Restrictions = new() { AllowedRaces = ["elf", "human"], AllowedRarities = ["1"] },
                Bonuses = new() { AffinityBonus = ["fire"], BonusMultiplier = 1.2f },
            },
            () => { });
        Until(() => Scenes.All<ColiseumRestrictionCell>().Count == 2);

        // The first cell names the races but not the allowed rarity. In the second, a multiplier
        // of 1.2 is shown as what it adds: 0.2, or +20%.
        Assert.Equal(
            ["Only Elf, Human", AffinityInfoWidget.GetIconStringForAffinity("fire") + " Fire: +20% points"],
            Scenes.All<ColiseumRestrictionCell>().Select(cell => cell.GetInChildren<Label>()!.Text));
    }
}
