/*
 * Checks the talisman wheel, whose slots animate talismans in and out, and the store card for one
 * talisman. The wheel must report that it has loaded before its slots are used. After that,
 * requests may overlap, meet a slot already in the wanted state or be cut off by hiding, and each
 * callback still has to come once. The tests use slot 2 and collect the callbacks.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

public sealed class TalismanWidgetTests : UITest
{
    [Fact]
    public void Every_request_to_a_slot_of_the_wheel_completes_exactly_once()
    {
        var wheel = Place<TalismanLayoutWidget>(Const.CHARACTER_INFO_TALISMAN_LAYOUT_WHEEL);
        bool isLoaded = false;
        wheel.Init(new() { OnCompleteLoad = _ => isLoaded = true });
        Until(() => isLoaded);
        var talisman = Talisman.GetTalismanDrop("ember_oath_2:3:2");
        List<string> done = [];

        wheel.SetSelectedTalisman(2, talisman, () => done.Add("in"));
        Assert.True(wheel.CheckIfPlayingAnimation(2));
        // This request arrives while the talisman is still moving in. It must neither get lost nor
        // swallow the first callback.
        wheel.PlayTalismanOutAnimation(2, () => done.Add("out, after in"), turnOnButton: true);
        Until(() => done.Count == 2);
        // Sorting leaves open which of the two callbacks comes first.
        Assert.Equal(["in", "out, after in"], done.Order());
        Assert.Null(wheel.GetButtonById(2)!.Talisman);

        // The slot is already empty, so there is nothing to animate, but the caller is told all
        // the same.
        wheel.UnsetSelectedTalisman(2, () => done.Add("was empty"));
        wheel.SetSelectedTalisman(2, talisman, () => done.Add("in again"));
        Until(() => !wheel.CheckIfPlayingAnimation(2));
        wheel.SetSelectedTalisman(2, talisman, () => done.Add("was full"));
        wheel.PlayTalismanOutAnimation(2, () => done.Add("hidden meanwhile"), turnOnButton: true);
        // Hiding the wheel interrupts the animation out; its callback must come nevertheless.
        wheel.Object.Active = false;
        Frame(60);
        Assert.Equal(["was empty", "in again", "was full", "hidden meanwhile"], done.Skip(2));
    }

    [Fact]
    public void A_talisman_that_comes_while_another_leaves_stays_in_its_slot()
    {
        var wheel = Place<TalismanLayoutWidget>(Const.CHARACTER_INFO_TALISMAN_LAYOUT_WHEEL);
        bool isLoaded = false, isIn = false;
        wheel.Init(new() { OnCompleteLoad = _ => isLoaded = true });
        Until(() => isLoaded);
        wheel.SetSelectedTalisman(2, Talisman.GetTalismanDrop("ember_oath_2:3:2"), null);
        Until(() => !wheel.CheckIfPlayingAnimation(2));

        wheel.UnsetSelectedTalisman(2, null);
        // The first talisman is still leaving. When its animation ends, it must not clear the
        // slot, which by then belongs to the new one.
        wheel.SetSelectedTalisman(2, Talisman.GetTalismanDrop("stone_heart_2:1:1"), () => isIn = true);
        Until(() => isIn);

        Assert.Equal("stone_heart_2", wheel.GetButtonById(2)!.Talisman?.Gid);
    }

    /// <summary>
    /// In the drop text the middle number gives the stars and the last one the rarity: 3:4 is three
    /// stars, Legendary. 7 is no known rarity and becomes Common; 0 stars leave the text empty.
    /// </summary>
    [Theory]
    [InlineData("stone_heart_1:3:4", "Legendary", 3)]
    [InlineData("stone_heart_1:2:0", "Common", 2)]
    [InlineData("stone_heart_1:0:7", "Common", 0)]
    public void A_store_card_shows_rarity_and_stars_and_stays_in_place_when_it_is_used_again(string drop, string rarity, int stars)
    {
        var card = Place<UITalismanCardView>(Const.TALISMAN_CARD_PREFAB);
        var pivot = card.Rect.Pivot;
        for (int uses = 0; uses < 3; uses++)
            card.Set(new() { Id = drop }, isInteractable: true, new(0, -0.5f));
        // The offset applies to the card's first pivot. If it were added at each use, three uses
        // would move it by -1.5 instead of -0.5.
        Assert.Equal(pivot + new Vector2(0, -0.5f), card.Rect.Pivot);
        string star = RarityHelper.RarityTextEvoStarPaths[Enum.Parse<RarityHelper.ItemRarity>(rarity)];
        Assert.Equal(string.Concat(Enumerable.Repeat(star, stars)), card.Object.FindDescendant("_EvolutionText")!.Get<Label>()!.Text);
        Assert.True(card.IsReady);
    }
}
