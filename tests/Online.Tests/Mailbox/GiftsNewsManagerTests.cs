/*
 * Tests how the client's manager of gifts and news works together with a running server. Most
 * tests prepare the player on the server's side, call Fetch to bring gifts and news to the client,
 * and then compare the manager's lists with the badge counts. Time moves only through Pass, which
 * is how news age, cooldowns end and the rating question falls due. Where an action sends
 * something in the background, UntilIdle or UntilPushed must come before the check, or it would
 * look too early.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Mailbox;

public sealed class GiftsNewsManagerTests : OnlineTest
{
    private static GiftsNewsManager Mail => Get<GiftsNewsManager>();

    [Fact]
    public void A_gift_is_claimed_once_and_its_talisman_is_seen_at_once()
    {
        // The EventId makes this a contest's gift, which is listed in QuestGifts and not in
        // MailGifts.
        Stored(player => player.SendGift("Prize", "Odd", "Well done", [new("crow_luck_5:2:3", 1)], new() { EventId = "race" }));
        Fetch();
        var (letter, prize) = (Mail.MailGifts[0], Assert.Single(Mail.QuestGifts));
        // The player already has two letters of his own, so the mail shows 2 and the contest's
        // prize adds 1 to the quests only.
        Assert.Equal(("The key", 2, 1), (letter.Subject, Badges(NotificationType.MAIL), Badges(NotificationType.QUEST)));

        Call<ClaimGiftResponse>(done => Mail.ClaimGift(letter, done));
        Call<ClaimGiftResponse>(done => Mail.ClaimGift(prize, done));
        // The same letter again: the amounts below hold only if this claim pays nothing.
        Refused<ClaimGiftResponse>(done => Mail.ClaimGift(letter, done));

        Assert.Equal((1500, 3, 4), (Stat.SoftCurrency, Get<InventoryManager>().GetQuantity("item_lamp_oil"), Get<TalismanManager>().GetAllTalismans().Count));
        // One of two letters and the only prize are claimed, which leaves 1 and 0. No Fetch comes
        // between, so the claims themselves must update lists and badges.
        Assert.Equal((1, 0, 1), (Mail.MailGifts.Count, Mail.QuestGifts.Count, Badges(NotificationType.MAIL)));
    }

    [Fact]
    public void A_gift_that_moves_to_the_mail_when_its_contest_ends_has_its_badge_only_there()
    {
        Mail.PopulateGifts([CreateGift("first", "race"), CreateGift("second", "race")]);
        // The same two ids come again, but the first has lost its contest. Both counted as quests
        // before; now each place must show 1, so the old quest badge has to go.
        Mail.PopulateGifts([CreateGift("first", ""), CreateGift("second", "race")]);
        Assert.Equal((1, 1), (Badges(NotificationType.MAIL), Badges(NotificationType.QUEST)));

        static Gift CreateGift(string id, string contest) => new() { UID = id, Payload = new() { EventId = contest } };
    }

    [Fact]
    public void The_stored_read_status_is_read_past_unlisted_ids()
    {
        Arrange(player => player.Report(PlayerActivity.UserProgression, new { kind = "level", level = 4 }));
        // Pairs of id and flag, where 1 means still new. The id "gone" belongs to no fetched news
        // and stands first, so reading must go on after it to reach the other two.
        Prefs.SetText("player_prefs_news_key", "gone:0,news_welcome:0,news_cellar:1");
        Fetch();
        Assert.Equal((false, true, 1), (Mail.IsNewsNew("news_welcome"), Mail.IsNewsNew("news_cellar"), Badges(NotificationType.NEWS)));

        Mail.UpdateNewsReadStatus("news_cellar");
        // A new sign-in, so that the read status has to come from what was stored and not from the
        // manager's memory.
        SignIn();
        Fetch();

        Assert.Equal((false, 0), (Mail.IsNewsNew("news_cellar"), Badges(NotificationType.NEWS)));
    }

    [Fact]
    public void News_are_dated_and_go_when_they_hold_no_more()
    {
        Arrange(player => player.AddXp(5000));
        // The race ends in three days, and another contest follows.
        Assert.Equal("cellar:10 clan_kettle_20300308:08 lamp_race_20300306:06 lantern_ring_20300308:08 siege_20300306:06 stair:10 welcome:10", ReadNews(0));
        Assert.Equal("cellar:10 clan_kettle_20300308:08 lamp_race_20300306_end:12 lantern_ring_20300308:08 siege_20300306:06 stair:10 welcome:10", ReadNews(2));
        Assert.Equal("clan_kettle_20300315:15 frost_ring_20300315:15 mod_pay_day_20300316:16 siege_20300306:06 spring_sweep_20300313:13", ReadNews(7.1));

        string ReadNews(double day)
        {
            // Days count from the clock's start and not from the last call, so calls must come in
            // rising order. ReadNews(2) after ReadNews(0) passes only what is still missing to two
            // days.
            Pass(FrameClock.Start.AddDays(day) - EasyTimer.Time.GetUtcNow());
            Fetch();
            // Makes news_cellar, dated the 10th, into "cellar:10". Sorting makes the comparison
            // independent of the order in which the server lists the news.
            return string.Join(' ', Mail.News.Select(item => $"{item._id.Replace("news_", "")}:{DateTimeOffset.FromUnixTimeSeconds(item.Timestamp):dd}").Order());
        }
    }

    [Fact]
    public void A_hero_who_can_evolve_brings_a_popup_until_the_player_has_had_enough_of_it()
    {
        Arrange(player => player.Grant("idol_xp_large"));
        var roster = Get<MercenaryManager>().UserMercenaries.Mercenaries!;
        // The idol just granted is the last of the roster and is used up to raise the first hero.
        Call<UserMercenary>(done => Get<MercenaryManager>().EnhanceMercenary(roster[0].ID, [roster[^1].ID], done));
        UntilPushed();
        var popup = Mail.SpecialNews.Dequeue();
        Assert.True(Mail.HasForcedNews && Mail.CanShowNews(popup));

        // After 15 of the 20 seconds the popup is still held back; the next 5 reach the limit
        // exactly, which already lets it show.
        Mail.SetNewsCooldown(popup._id, 20);
        Pass(TimeSpan.FromSeconds(15));
        Assert.False(Mail.CanShowNews(popup));
        Pass(TimeSpan.FromSeconds(5));
        Assert.True(Mail.CanShowNews(popup));

        // The first call concerns the client's own memory, the second tells the server. The two
        // checks below look at one side each.
        Mail.NeverShowNewsAgain(popup._id);
        Mail.MarkNewsToNotShowAgain(popup._id, "never_again");
        UntilIdle();
        Assert.False(Mail.CanShowNews(popup));
        Assert.DoesNotContain(Fetch().NewsData, news => news._id == popup._id);
    }

    [Fact]
    public void The_popup_about_a_hero_who_can_evolve_goes_when_he_has_evolved()
    {
        Arrange(player => player.Grant([new("idol_xp_large", 1), new("idol_star", 1), new("sc", 5000)]));
        var (heroes, roster) = (Get<MercenaryManager>(), Get<MercenaryManager>().UserMercenaries.Mercenaries!);
        string large = roster.Find(hero => hero.GID == "idol_xp_large")!.ID, star = roster.Find(hero => hero.GID == "idol_star")!.ID;
        Call<UserMercenary>(done => heroes.EnhanceMercenary(roster[0].ID, [large], done));
        UntilPushed();
        // Shows that the popup was really there, as otherwise the empty queue at the end would
        // prove nothing.
        Assert.Single(Mail.SpecialNews);

        Call<UserMercenary>(done => heroes.EvolveMercenary(roster[0].ID, [star], done));
        UntilPushed();
        Assert.Empty(Mail.SpecialNews);
    }

    [Fact]
    public void The_question_about_the_game_is_answered_once_and_a_rating_pays_once()
    {
        Fetch();
        Pass(TimeSpan.FromDays(4));
        Assert.Contains(Fetch().NewsData, news => news._id == "news_rating");

        // The three answers must bring exactly one letter: skipping does not forfeit the reward,
        // and the second rating adds none.
        foreach (string answer in (string[])["skip", "rated", "rated"])
            Mail.MarkNewsToNotShowAgain("news_rating", answer);
        UntilIdle();

        // This Fetch also brings the mail that the next check reads.
        Assert.DoesNotContain(Fetch().NewsData, news => news._id == "news_rating");
        var letter = Assert.Single(Mail.MailGifts, gift => gift.Subject == "Thank you!");
        Assert.Equal([("hc", 20)], letter.Items.Select(item => (item.Key, item.Quantity)));
    }

    [Fact]
    public void A_news_id_cannot_overwrite_a_preference_of_the_client()
    {
        string[] keys =
        [
            PartyManager.USER_EXTRA_PARTIES_KEY, "__access_token__", "has_installed", "video_ads_minor_gacha", "news_race_cooldown",
            "ZorvSDK.Core.Session.guest_authn_token", "PlayerGFXLevelSetting", "EMAIL", "siege_season_key",
        ];

        Array.ForEach(keys, Mail.NeverShowNewsAgain);

        Assert.Equal(keys.Length, Errors.Count);
        // An accepted id would have the build number stored under it, so none of these keys may
        // hold that number.
        Assert.DoesNotContain(keys, key => Prefs.GetInt(key) == BuildInfo.CL);
    }

    [Fact]
    public void Only_the_file_name_of_a_picture_is_localised()
    {
        LocalizationManager.Instance!.SetLocale("de");
        string[] addresses = ["https://a.example/b/c.png?v=1.2", "c.png", "https://a.example/b", "https://a.example"];

        // The suffix goes before the extension of the file name, and the dot in "?v=1.2" must not
        // be mistaken for it. The last two addresses name no file with an extension and stay as
        // they are.
        Assert.Equal(["https://a.example/b/c_de.png?v=1.2", "c_de.png", .. addresses[2..]], addresses.Select(GiftsNewsManager.GetLocalizedImageURL));
    }

    [Fact]
    public void The_pictures_of_the_news_can_be_shown()
    {
        var pictures = Fetch().NewsData.ConvertAll(news => news.Image).FindAll(picture => picture.Length > 0);
        // Without any picture the loop below would pass without having tested anything.
        Assert.NotEmpty(pictures);
        foreach (string picture in pictures)
        {
            var image = new SceneObject("Picture", rect: true).Add<UIImage>();
            image.asyncSprite = $"{Server.Address}/content/{picture}";
            Until(() => image.Sprite != null);
        }
    }

    private static int Badges(NotificationType type) => NotificationsManager.Instance.GetNotificationsCountForType(type);

    private GetGiftsAndNewsResponse Fetch() => Call<GetGiftsAndNewsResponse>(Mail.GetGiftsAndNews);
}
