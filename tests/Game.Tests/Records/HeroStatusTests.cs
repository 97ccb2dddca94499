/*
 * Checks the resting times of heroes and the clan's help requests against a clock that stands
 * still. Status objects hold just a message id for help; the counts come from the matching message
 * in the game's HelpRequests, found through the record context.
 */
using Brask.Client.Model;

namespace Brask.Tests.Model;

public sealed class HeroStatusTests : IDisposable
{
    private readonly PlayedGame game = new();
    private DateTime Now => game.GetUTCDateTime();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hero_rests_until_its_moment()
    {
        // restUntil is in milliseconds and lies ten seconds after the game's Now.
        var status = PlayedGame.Read<MercStatsDict>("""{"h1": {"hp": 49, "energy": 0, "restUntil": 1700000010000, "msgId": ""}}""")["h1"];

        Assert.Equal((true, false, false), (status.IsResting(Now), status.CanRecover(Now), status.CanHeal(Now)));
        // The result is the moment of recovery in Unix seconds, not the time left, and 0 once the
        // rest is over.
        Assert.Equal(1_700_000_010, status.TimeToFullRecovery(Now));

        // The rest now ends exactly at Now, which already counts as rested.
        status.DecreaseRestUntil(10);
        Assert.Equal((false, true, true), (status.IsResting(Now), status.CanRecover(Now), status.CanHeal(Now)));
        Assert.Equal(0, status.TimeToFullRecovery(Now));
        status.Hp = 50;
        Assert.False(status.CanHeal(Now));
        Assert.Equal((false, true), (status.IsRestUntilDefault(), new MercenaryStatus().IsRestUntilDefault()));
    }

    [Fact]
    public void The_clan_helps_with_what_it_was_asked_for()
    {
        Ask("pod", new AskPodHelpPayload { MaxHelps = 5, Helpers = { ["ann"] = 2, ["bob"] = 1 } }, seconds: 1);
        // This request expires at Now, so it no longer counts as requested, though its helps can
        // still be read.
        Ask("siege", new AskAttackTalentHelpPayload { MaxHelps = 3, Helpers = { ["ann"] = 1 } }, seconds: 0);

        var hero = new MercenaryStatus { MsgId = "pod" };
        var talent = new TalentStat { MsgId = "siege" };
        Assert.Equal((3, 5, true), (hero.GetHelpCount(), hero.GetMaxHelp(), hero.RequestedHelp(Now)));
        Assert.Equal((1, 3, false), (talent.GetHelpCount(), talent.GetMaxHelp(), talent.RequestedHelp(Now)));

        // Each status accepts its own kind of payload, so with the ids swapped both counts are 0.
        hero.MsgId = "siege";
        talent.MsgId = "pod";
        Assert.Equal((0, 0), (hero.GetHelpCount(), talent.GetMaxHelp()));
        Assert.False(new MercenaryStatus { MsgId = "gone" }.RequestedHelp(Now));
    }

    private void Ask(string id, GuildFeedItemPayload payload, int seconds) =>
        game.HelpRequests.Add(new(new GuildFeedItem { MessageId = id, Payload = payload, ExpiresAt = Now.AddSeconds(seconds) }));
}
