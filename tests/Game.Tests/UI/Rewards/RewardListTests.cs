using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Rewards;

public sealed class RewardListTests : UITest
{
    private readonly Hand hand;

    public RewardListTests()
    {
        hand = new(count => Frame(count));
        SampleRewards.Rewards();
        Frame(60);
    }

    private static GlobalTooltipController? Tooltip => ServiceLocator.Get<ITooltipProvider>()!.GetTooltip();

    [Theory]
    [InlineData(0, "Coins", true)]
    [InlineData(4, "Raid tickets", false)]
    // A talisman has a screen of its own.
    [InlineData(2, null, false)]
    public void A_press_tells_what_a_reward_is_on_the_side_with_room(int reward, string? name, bool isToTheRight)
    {
        var card = Scenes.All<ScrollView>().Single().GetCellByIndex(reward)!;
        hand.Tap(card.Rect);
        Frame(30);
        Assert.Equal(name, Tooltip?.GetInChildren<RewardItemTooltipWidget>()?.GetInChildren<Label>()?.Text);
        if (name != null)
            Assert.Equal(isToTheRight, ScreenState.CenterOf(Tooltip!.Object).X > ScreenState.CenterOf(card.Object).X);
    }

    [Fact]
    public void A_menu_has_the_buttons_that_were_asked_for()
    {
        Tap("Hero");
        Until(() => Tooltip?.IsOpen == true);
        Frame(30);
        Assert.Equal(
            [("Look closer", true), ("Take along", true), ("Sell", false)],
            Scenes.All<ListButtonController>().Select(button => (button.ButtonText!.Text, button.Interactable)));
        Tap("Take along");
        Assert.Equal("He comes along.", Sorted());
    }

    [Fact]
    public void Sorting_begins_with_the_present_order()
    {
        Tap("Sort");
        Frame(60);
        Assert.Equal([2], Checked());
        Tap("Name");
        Assert.Equal([5], Checked());
        var popup = Scenes.All<UISortController>().Single();
        popup.OnComfirmed();
        popup.SetOption(0);
        popup.OnComfirmed();
        Until(() => popup.Live() == null);
        Assert.Equal("Sorted by name", Sorted());
    }

    private static IEnumerable<int> Checked() =>
        Scenes.All<CheckboxWidgetController>().Select((box, i) => (box, i)).Where(one => one.box.Checked).Select(one => one.i);

    private static string Sorted() => Scenes.Find("_Sorted")!.Get<Label>()!.Text;
}
