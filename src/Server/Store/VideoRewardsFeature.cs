using Brask.Client.SocketPush;
using Brask.Sarvik.Managers;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Pays for rewarded videos. The client's stand-in for the ads service reports a watched video; the reward is in the answer.</summary>
public sealed class VideoRewardsFeature : ServerFeature
{
    private const int EnergyPerVideo = 10;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user/primeReward", Prime);
        routes.Add("/ads/video-ended", Reward);
        routes.Add("/products/video-ad/ready", CheckReady, storeAnswer: false);
    }

    public override void LimitTimes(Player player)
    {
        var blocked = player.State<WatchedVideos>().BlockedUntil;
        foreach (var (placement, time) in blocked.ToList())
            blocked[placement] = player.Call.Limit(time, GetPause(player.Call, placement));
    }

    /// <summary>Only half the cooldown: the client counts from a video's start, and the server only hears of its end.</summary>
    private static TimeSpan GetPause(ServerCall call, RewardedVideoPlacement placement) =>
        TimeSpan.FromSeconds(call.Tables.Constants.GetVideoCooldownSeconds(placement) / 2.0);

    private static void Prime(PlayerCall call, RewardedVideoPlacement placement, string rewardId) =>
        call.Player.State<WatchedVideos>().PrimedRewardIds[placement] = rewardId;

    /// <returns>A push. Sent on its own, it would be lost with the socket, while a lost answer is repeated.</returns>
    private static JObject Reward(PlayerCall call, RewardedVideoPlacement placement)
    {
        var videos = call.Player.State<WatchedVideos>();
        Refusal.Unless(call.NowSeconds >= videos.BlockedUntil.GetValueOrDefault(placement), "ID_ERROR_VIDEO_TOO_SOON");
        videos.BlockedUntil[placement] = call.NowSeconds + GetPause(call, placement).TotalSeconds;
        videos.PrimedRewardIds.Remove(placement, out string? rewardId);
        var (type, payload) = Grant(call, placement, rewardId ?? "");
        return ServerCall.CreatePush(type, payload);
    }

    private static (SocketPushMessageType, object) Grant(PlayerCall call, RewardedVideoPlacement placement, string rewardId) => placement switch
    {
        RewardedVideoPlacement.PlayerEnergy => (SocketPushMessageType.PushVideoAdPlayerEnergy, new { energyValue = AddEnergy(call.Player) }),
        RewardedVideoPlacement.MinorSoulstone => (SocketPushMessageType.PushVideoAdMinorSoulstone, new { drops = GrantSummon(call) }),
        RewardedVideoPlacement.ShopRefresh =>
            (SocketPushMessageType.PushVideoAdShopRefresh, new { store = RotatingStoreFeature.Restock(call, RotatingStoreFeature.Current(call)) }),
        RewardedVideoPlacement.PodMercRefresh =>
            (SocketPushMessageType.PushVideoAdPodMercRefresh, new { mercId = Restore(rewardId, id => new TowerRests(call.Player).Restore(id)) }),
        RewardedVideoPlacement.ColiseumMercRefresh =>
            (SocketPushMessageType.PushVideoAdColiseumMercRefresh, new { mercId = Restore(rewardId, new ColiseumRests(call.Player).Restore) }),
        RewardedVideoPlacement.SiegeTalentRefresh =>
            (SocketPushMessageType.PushVideoAdSiegeTalentRefresh, new { talentId = Restore(rewardId, new AttackTalents(call.Player).Restore) }),
        _ => throw Refusal.NotAllowed(),
    };

    /// <returns>The id of the hero or talent.</returns>
    private static string Restore(string id, Action<string> restore)
    {
        restore(id);
        return id;
    }

    private static void CheckReady(PlayerCall call, string productId)
    {
        var product = StoreFeature.Products(call).Find(product => product.ID == productId && product.Payload?.IsVideoAd == true) ?? throw Refusal.NotFound();
        Refusal.Unless(!new ProductOffer(call.Player, product).IsSoldOut, "ID_ERROR_PURCHASE_LIMIT_REACHED");
    }

    /// <returns>The time at which the energy is full.</returns>
    private static double AddEnergy(Player player)
    {
        player.Stat.SetPVE(player.Stat.PVE.Add(EnergyPerVideo));
        return player.Stat._pveRecover;
    }

    /// <summary>Gives the item that the video summon costs; the client then buys the summon with it.</summary>
    private static List<ProductDrop> GrantSummon(PlayerCall call)
    {
        var summon = StoreFeature.Products(call).First(product => product.Payload?.IsVideoAd == true);
        Refusal.Unless(!new ProductOffer(call.Player, summon).IsSoldOut, "ID_ERROR_PURCHASE_LIMIT_REACHED");
        return call.ClientWillAdd(call.Player.Grant(summon.RecipeCosts));
    }

    private sealed class WatchedVideos
    {
        /// <summary>The hero or talent that a placement's next video is for.</summary>
        public Dictionary<RewardedVideoPlacement, string> PrimedRewardIds { get; } = [];

        public Dictionary<RewardedVideoPlacement, double> BlockedUntil { get; } = [];
    }
}
