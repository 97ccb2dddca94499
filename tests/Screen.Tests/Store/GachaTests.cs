/*
 * Plays the calling of heroes from lamps: buying one or ten, opening the lamp by taps or a drag,
 * the summary and the way back to the list. OpenGacha brings up the list, UntilArmed waits until a
 * lamp can be opened, and UntilListIsBack waits for the end of a reveal; tests call them in that
 * order. Other tests cover what stops a call, such as missing beds, gems or oil, and what happens
 * when a reveal is disturbed.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Store;

public sealed class GachaTests : HubTest
{
    private const string CallOne = "_BuyButton";
    private const string CallTen = "_MultiBuyButton";

    private static Vector2 Middle => Screen.Size / 2;

    private static GachaRaycaster Lamp => Find<GachaRaycaster>()!;

    private static int Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!.Count;

    [Fact]
    public void A_lamp_opens_with_the_ninth_pane_that_is_tapped_off()
    {
        int heroes = Heroes, premium = Stat.TotalPremiumCurrency;
        var pressed = Heard(GameEventsConstants.ON_GACHA_OPEN_START);
        OpenGacha();
        Tap(CallOne);
        // The hero is there and loading is over, yet the list can still be pressed. The second
        // press must buy nothing: at the end there is one start event, one more hero and 100 gems
        // less.
        Until(() => Heroes > heroes && !ScreenState.IsLoading);
        // The list is still fading out.
        Find<GachaListController>()!.OnClickBuy();
        UntilArmed();

        var panes = Scenes.All<GachaRaycastTrigger>();
        Assert.Equal(10, panes.Count);
        // Nine of the ten panes are tapped. The lamp is checked before each tap, so it must still
        // be closed after the eighth and open after the ninth.
        for (int i = 0; i < 9; i++)
        {
            Assert.False(Lamp.IsOpen);
            var place = HubMode.RenderCamera!.WorldToScreen(panes[i].Transform.WorldPosition);
            Hand.TapAt(new(place.X, place.Y));
            Assert.True(panes[i].hasPlayed, $"pane {i}");
        }

        Assert.True(Lamp.IsOpen);
        Until(() => Find<GachaSummaryController>() != null);
        Assert.Single(pressed);
        Assert.Equal((heroes + 1, premium - 100), (Heroes, Stat.TotalPremiumCurrency));

        Tap("ID_CONTINUE");
        UntilListIsBack();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Ten_heroes_come_one_by_one_and_the_rest_can_be_skipped(bool byKey)
    {
        int heroes = Heroes;
        OpenGacha();
        Tap(CallTen);
        UntilArmed();
        Assert.True(Shows("1/10"));
        // A drag of 200 to the side opens the lamp at once, without tapping the panes one by one.
        Hand.Drag(Middle, new(200, 0));
        Hand.Release();
        Until(() => Find<GachaSummaryController>() != null);
        Assert.Single(Scenes.All<Brask.Gameplay.Combat.ActorFrontEndController>());
        Tap("ID_CONTINUE");
        UntilArmed();
        Assert.True(Shows("2/10"));

        if (byKey)
            PressKey(Key.Escape);
        else
            Tap("_SkipButton");
        Until(() => Scenes.All<GachaMultiContainerController>().Count == 10);
        Assert.Empty(Scenes.All<GachaStarRevealController>());
        Tap("ID_CONTINUE");
        UntilListIsBack();
        Assert.Equal(heroes + 10, Heroes);
        Assert.True(StoreManager.AudioEnabled);
    }

    [Fact]
    public void A_finger_held_while_a_lamp_opens_by_itself_does_not_open_the_next()
    {
        OpenGacha();
        Tap(CallTen);
        UntilArmed();
        // The finger goes down before the reveal is started by code and comes up while it runs, so
        // its release belongs to no lamp that still waits.
        Hand.PressAt(Middle);
        Get<GachaMainController>().StartGachaReveal();
        Frame(2);
        Hand.Release();
        Until(() => Find<GachaSummaryController>() != null);
        Tap("ID_CONTINUE");
        UntilArmed();

        // This tap lies far from Middle. A starting point kept from the held finger would turn it
        // into a long stroke, which could open the second lamp.
        Hand.TapAt(new(20, Middle.Y));
        Assert.False(Lamp.IsOpen);
    }

    [Fact]
    public void Help_that_lies_over_the_lamp_when_it_comes_can_be_closed()
    {
        OpenGacha();
        Tap(CallOne);
        Find<TopBarHelpButton>()!.OpenHelpScreen();
        Until(() => Lamp.IsArmed);
        Tap("BtnBack(Clone)");
        Until(() => Find<HelpWindowController>() == null);
        UntilArmed();
    }

    [Fact]
    public void One_free_draw_does_not_pay_for_ten()
    {
        Arrange(player => player.Pay("hc", player.Stat.TotalPremiumCurrency - 10));
        EnterHub();
        OpenGacha();
        Get<IStoreManager>().GetProductById("calling_lamp")!.Tokens = new() { _count = 1 };
        Tap(CallTen);
        // The 890 missing and the 10 in hand make 900, which is still asked for ten calls although
        // one token is there.
        Until(() => Shows("890 pieces are missing."));
    }

    [Fact]
    public void Leaving_the_hub_view_ends_a_reveal_and_the_next_visit_starts_afresh()
    {
        OpenGacha();
        Tap(CallTen);
        Until(() => Get<GachaMainController>().InGachaMode() && Shows("1/10"));
        HubMode.ShowHubMode(new());
        Frame(60);
        Assert.False(ScreenState.IsLoading);
        OpenGacha();
        Tap(CallOne);
        UntilArmed();
    }

    [Fact]
    public void A_purchase_without_a_hero_leaves_the_list_as_it_is()
    {
        OpenGacha();
        // The only drop is empty, so the call returns false and logs one error. The list must stay
        // usable, which the ordinary purchase afterwards shows.
        Assert.False(Get<GachaMainController>().OpenGacha(new() { DropWrapper = new() { Drops = [new()] } }));
        Assert.Equal("Invalid drop from product response.", Assert.Single(Errors));
        Tap(CallOne);
        UntilArmed();
    }

    [Fact]
    public void New_heroes_fill_the_gaps_of_the_main_party_and_stay_there()
    {
        var parties = Get<PartyManager>();
        string last = parties.GetMainParty(includeEmpty: true)[2]!.ID;
        // An empty ID clears the slot. With includeEmpty the list keeps its gaps, so index 1 is
        // still that slot when the new hero is looked for.
        parties.ReplaceMercenaryMainPartySlot(1, "");
        OpenGacha();
        Tap(CallOne);
        UntilArmed();
        // The changed party has to reach the server before SignIn, or the new session could load
        // the old one.
        UntilIdle();

        string added = parties.GetMainParty(includeEmpty: true)[1]!.ID;
        SignIn();
        Assert.Equal([added, last], Get<PartyManager>().GetMainParty(includeEmpty: true).Skip(1).Select(hero => hero!.ID));
    }

    /// <param name="spare">How many more beds the castle has room for.</param>
    [Theory]
    [InlineData(0, 50, CallOne, "The castle has room")]
    [InlineData(7, 50, CallTen, "The castle has room")]
    [InlineData(0, 0, CallOne, "full to the roof")]
    [InlineData(7, 0, CallTen, "Whoever comes must sleep somewhere")]
    public void Without_enough_beds_nobody_is_called(int free, int spare, string button, string message)
    {
        int premium = Stat.TotalPremiumCurrency;
        OpenGacha();
        var beds = Stat.MercInfo!;
        // Sets the limit to spare below the maximum and the count to free below the limit. With 7
        // and 50, ten heroes find 7 beds, but room for more can be bought; with 7 and 0 the limit
        // is at its maximum and only the refusal is left.
        beds.Limit = Get<IGamedataProvider>().Gamedata!.MercInventory.GetMaxCapacity() - spare;
        beds.Count = beds.Limit - free;
        Tap(button);
        Until(() => Shows(message));
        Assert.Equal(premium, Stat.TotalPremiumCurrency);
    }

    [Fact]
    public void A_call_that_the_bags_can_not_pay_says_why_it_is_grey()
    {
        Arrange(player => player.Pay("item_lamp_oil", player.Balance("item_lamp_oil")));
        EnterHub();
        OpenGacha();
        Tap("cell_oil_lamp");
        Frame(30);
        TapOver(CallTen);
        Until(() => Shows("That costs more than you have."));
    }

    [Fact]
    public void No_film_is_offered_for_a_lamp_that_is_sold_out_until_midnight()
    {
        Arrange(player => player.Grant("item_guest_light", 2));
        EnterHub();
        // Each purchase waits for its answer before the next one starts. Two of them use up the
        // day's lamps, and the 12 hours that pass later lead beyond midnight, when the film is
        // offered again.
        for (int i = 0; i < 2; i++)
            Call<ProductDropWrapper>(done => Get<IStoreManager>().Buy("guest_lamp", ProductCategories.GACHA, done));
        OpenGacha();
        Tap("cell_guest_lamp");
        Until(() => Text(CallOne) == "Back soon");
        Assert.Null(Find<VideoAdsButton>());

        Pass(TimeSpan.FromHours(12));
        Until(() => Find<VideoAdsButton>() != null);
    }

    [Fact]
    public void Who_has_watched_a_video_stays_until_his_hero_has_come()
    {
        OpenGacha();
        Tap("cell_guest_lamp");
        Until(() => Find<VideoAdsButton>() != null);
        int heroes = Stat.MercInfo!.Count;
        var answer = new TaskCompletionSource();
        // The request is held before the server handles it, so the film is over but no hero has
        // come. Escape falls into this gap and must not lead the player away from his hero.
        Server.Faults.Next("/ads/video-ended", FaultStage.Request, Fault.DelayUntil(answer.Task));
        Tap(Find<VideoAdsButton>()!.GetInChildren<Control>()!);
        Until(() => Find<PretendedVideoController>() != null);
        Frame(seconds: PretendedVideoController.DURATION_SECONDS);
        Until(() => Find<PretendedVideoController>() == null);

        PressKey(Key.Escape);
        Frame(30);
        answer.SetResult();
        Until(() => Stat.MercInfo!.Count > heroes);
        // The test ends during the reveal, when notices still wait.
        _ = Errors;
    }

    [Fact]
    public void More_beds_are_bought_from_the_summoning()
    {
        Arrange(player => player.Stat.MercInfo!.Limit = 60);
        EnterHub();
        OpenGacha();
        int limit = Stat.MercInfo!.Limit;
        // Only the client's count is raised, which makes the castle look full. The limit of 60 was
        // set on the server, so that it can still grow.
        Stat.MercInfo.Count = limit;
        Tap(CallOne);
        Until(() => Find<AlertController>() != null);
        AcceptOffer();
        Until(() => Stat.MercInfo.Limit > limit);
        Until(() => Shows($"/{Stat.MercInfo.Limit}"));
    }

    [Fact]
    public void There_is_a_figure_for_heroes_who_have_none() =>
        Assert.NotNull(Brask.Gameplay.Combat.CombatActorManager.LoadActor(GachaMainController.FALLBACK_CHARACTER)?.Get<Model>());

    [Fact]
    public void Odds_are_read_line_by_line()
    {
        // Each line reads rarity:stars:percent. The second "3:2" is dropped without an error, so
        // 10 stays and 12 is ignored. Bad lines are logged in their order and skipped, and rarity
        // 4, which has only bad lines, gets no entry.
        var odds = GachaDropRatesController.Parse(["3:2:10", "5:4:1.5", "4:x:2", "3:2:12", "4:2", "x:1:1", "3:1:y"]);
        Assert.Equal([3, 5], odds.Keys);
        Assert.Equal((10f, 1.5f), (odds[3][2], odds[5][4]));
        Assert.Equal(["Invalid stars string: x", "Invalid stars and rate string: 4:2", "Invalid rarity string: x", "Invalid percent string: y"], Errors);
    }

    /// <summary>
    /// A lamp may be armed while the screen still loads, so both are awaited before a test touches
    /// it.
    /// </summary>
    private void UntilArmed() => Until(() => Lamp.IsArmed && !ScreenState.IsLoading);

    private void UntilListIsBack()
    {
        Until(() => Find<GachaListController>() is { TopMostWindow: true } && ScreenState.Labels.Any(label => label.Text == "Calling Lamp"));
        Frame(60);
    }

    private void OpenGacha()
    {
        GoToFeature(Feature.Gacha);
        Until(() => Find<GachaWidgetController>() != null);
        Frame(60);
    }
}
