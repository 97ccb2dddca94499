/*
 * Loses the answers to four kinds of player action, repeats the same actions, and checks that the
 * stored purse no longer moves. A table wraps promoting, improving, buying and claiming in one
 * delegate shape, so a single loop drives them by index. The cases run against one player, so
 * purse changes carry over from case to case.
 */
using Brask.Client;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;

namespace Brask.Tests.Online;

public sealed class LostAnswerTests() : MonthTest(PlayerPreset.Veteran)
{
    /// <summary>The player reads that it didn't work, tries the same with something else, and then both once more.</summary>
    [Fact]
    public void After_two_lost_answers_nothing_is_paid_or_refused_a_second_time()
    {
        Arrange(player =>
        {
            player.SendGift("First", "Odd", "", [new("sc", 1)]);
            player.SendGift("Second", "Odd", "", [new("sc", 1)]);
        });
        var mail = Get<GiftsNewsManager>();
        mail.GetGifts();
        UntilIdle();
        var heroes = Heroes.UserMercenaries.Mercenaries!.FindAll(hero => hero.Rarity < 4);
        var talismans = Talismans.GetAllTalismans().FindAll(talisman => talisman.Level < 3);
        string[] products = ["coin_sack", "raid_tickets"];
        var letters = mail.MailGifts.ToList();
        (string What, Action<int, Action<ResponseError?>> Ask)[] cases =
        [
            ("promote", (i, done) => Heroes.PromoteMercenary(heroes[i].ID, (error, _) => done(error))),
            ("improve", (i, done) => Talismans.LevelUpTalisman(talismans[i].Id, (error, _) => done(error))),
            ("buy", (i, done) => Store.Buy(products[i], "", (error, _) => done(error))),
            ("claim", (i, done) => mail.ClaimGift(letters[i], (error, _) => done(error))),
        ];
        // With a single attempt an unreadable answer is refused at once, so the repeat comes from
        // the player and not from the client's own resending.
        Connection.Client!.Middleware.BeforeRequest(request => request.MaxAttempts(1));

        Assert.All(cases, one =>
        {
            Server.Faults.Forge = (_, _) => "<html>";
            Refused(done => one.Ask(0, done));
            Refused(done => one.Ask(1, done));
            // Taken after both losses, because the server has carried out the requests and just
            // the answers were spoiled. Equality below then rules out a second payment as well as
            // a second charge.
            var left = Stored(Purse);

            Server.Faults.Forge = null;
            Call(done => one.Ask(0, done));
            Call(done => one.Ask(1, done));
            Assert.Equal((one.What, left), (one.What, Stored(Purse)));
        });
    }

    private static (int Coins, int SoulDust, int Glass) Purse(Player player) =>
        (player.Stat.SoftCurrency, player.Stat.SoulDust, player.Stat.TotalPremiumCurrency);
}
