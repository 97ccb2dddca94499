/*
 * Checks what rewarded videos give, how often, and what happens when the connection or the player
 * interrupts them. Watch plays a video to its end and waits for the server's push, after which the
 * tests read inventory, energy, offers and recorded errors. Faults are set on the server before
 * the video starts, so that they strike while the reward is on its way.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;

namespace Brask.Tests.Store;

public sealed class VideoAdsTests : OnlineTest
{
    private static VideoAdsManager Videos => Get<VideoAdsManager>();
    private static IStoreManager Store => Get<IStoreManager>();

    [Fact]
    public void A_video_pays_for_one_summon_twice_a_day()
    {
        var received = Heard(GameEventsConstants.ON_WATCH_VIDEO_PRODUCT_RECEIVED);
        for (int i = 0; i < 2; i++)
        {
            Watch(RewardedVideoPlacement.MinorSoulstone);
            // One each time, not two in the second round, because the purchase below uses up the
            // item.
            Assert.Equal(1, Get<InventoryManager>().GetQuantity("item_guest_light"));
            Call<ProductDropWrapper>(done => Store.Buy("guest_lamp", ProductCategories.GACHA, done));
            // Waits out the cooldown of 120 seconds before the next video.
            Pass(TimeSpan.FromMinutes(2));
        }

        // The third video still plays, since Watch requires that it starts. It leaves an error and
        // no reward.
        Watch(RewardedVideoPlacement.MinorSoulstone);

        Assert.NotEmpty(Errors);
        Assert.Equal(2, received.Count);
    }

    [Fact]
    public void A_video_pays_without_a_socket_too()
    {
        // Set before the sockets are cut, or the client could connect again at once.
        Server.Faults.RefuseSockets = true;
        Server.Faults.CutSockets();
        Until(() => !Connection.Client!.Socket!.IsOpen);

        Watch(RewardedVideoPlacement.MinorSoulstone);

        Assert.Equal(1, Get<InventoryManager>().GetQuantity("item_guest_light"));
        _ = Errors;
    }

    [Fact]
    public void A_video_pays_once_though_its_answer_was_lost()
    {
        var received = Heard(GameEventsConstants.ON_WATCH_VIDEO_PRODUCT_RECEIVED);
        // Cuts the connection only at the answer, when the request has already been handled. The
        // reward must then come once, neither lost nor doubled.
        Server.Faults.Next("/ads/video-ended", FaultStage.Answer, Fault.Cut);

        Watch(RewardedVideoPlacement.MinorSoulstone);

        Assert.Equal((1, 1), (received.Count, Get<InventoryManager>().GetQuantity("item_guest_light")));
    }

    [Fact]
    public void Videos_give_energy_and_restock_the_stall()
    {
        // Makes room for the 10 energy that the video gives.
        Arrange(player => player.Pay(ItemKeys.PveEnergy, 30));
        var (energy, firstOffer) = (Stat.PVE.EnergyLeft, Store.GetRotatingStoreProducts()[0].ID);

        Watch(RewardedVideoPlacement.PlayerEnergy);
        Watch(RewardedVideoPlacement.ShopRefresh);

        Assert.Equal(energy + 10, Stat.PVE.EnergyLeft);
        Assert.NotEqual(firstOffer, Store.GetRotatingStoreProducts()[0].ID);
    }

    [Fact]
    public void A_skipped_video_gives_nothing_but_starts_the_cooldown()
    {
        double cooldownEnd = RecordContext.Current.Now + 120;
        Videos.ShowVideo(RewardedVideoPlacement.MinorSoulstone, null);
        Assert.False(Videos.ShowVideo(RewardedVideoPlacement.ShopRefresh, () => Assert.Fail("A video is playing already.")));
        Frame(60);

        Tap("ID_PRETENDED_VIDEO_SKIP");
        Pass(TimeSpan.FromSeconds(10));

        Assert.Equal(0, Get<InventoryManager>().GetQuantity("item_guest_light"));
        Assert.Equal(cooldownEnd, Videos.GetPlacementCooldown(RewardedVideoPlacement.MinorSoulstone));
        // The refused second video never began, so its placement has no cooldown.
        Assert.Equal(0, Videos.GetPlacementCooldown(RewardedVideoPlacement.ShopRefresh));
    }

    private void Watch(RewardedVideoPlacement placement)
    {
        Assert.True(Videos.ShowVideo(placement, null));
        Frame(2);
        Pass(TimeSpan.FromSeconds(PretendedVideoController.DURATION_SECONDS));
        UntilPushed();
    }
}
