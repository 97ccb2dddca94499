using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Rewards;

public sealed class RewardListTests : UITest
{
    private static GlobalTooltipController? Tooltip => ServiceLocator.Get<ITooltipProvider>()!.GetTooltip();

    [Theory]
    [InlineData(0, "Coins", true)]
    [InlineData(7, "Rose Glass", false)]
    // A talisman has a screen of its own.
    [InlineData(1, null, false)]
    public void A_press_tells_what_a_reward_is_on_the_side_with_room(int reward, string? name, bool isToTheRight)
    {
        IConsumable coins = Consumables.FindItemByKey("sc", 1800)!, gems = Consumables.FindItemByKey("hc", 20)!;
        Place<UIItemRewardListView>("Tests/Rewards").Init([coins, Talisman.GetTalismanDrop("ember_oath_1:1:1"), .. Enumerable.Repeat(gems, 6)], null);
        Frame(5);
        var card = Scenes.All<ScrollView>().Single().GetCellByIndex(reward)!;
        Hand.Tap(card.Rect);
        Frame(30);
        Assert.Equal(name, Tooltip?.GetInChildren<RewardItemTooltipWidget>()?.GetInChildren<Label>()?.Text);
        if (name != null)
            Assert.Equal(isToTheRight, ScreenState.CenterOf(Tooltip!.Object).X > ScreenState.CenterOf(card.Object).X);
    }

    [Fact]
    public void Every_reward_is_named_also_heroes_lamps_and_talismans()
    {
        Place<UIItemRewardListView>("Tests/Rewards").Init(
            [Consumables.FindItemByKey("sc", 1800)!, Drop("idol_xp_small"), Drop("izar_evil"), Talisman.GetTalismanDrop("ember_oath_1:1:1")], null);
        Frame(5);
        string[] texts = [.. Scenes.All<Label>().Select(label => label.Text)];
        Assert.Superset(new HashSet<string> { "Coins", "×1,800", "Night Light", "Izar Velvettongue", "Oath of Embers: Claw (1)" }, new HashSet<string>(texts));

        static ProductDrop Drop(string hero) => Consumables.BuildMercenaryProductDrop(new() { GID = hero, EvoId = "evo_1", Level = 1, Rarity = 1 });
    }
}
