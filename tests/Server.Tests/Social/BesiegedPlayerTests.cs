/*
 * Checks what sieges do to the player who is besieged, and how stored replays are limited. The
 * fights are not played: a siege is settled as won on the attacker's side, and the defender's
 * trophies, kept in Influences, are compared before and after. Both players live in the same
 * database, so the attacker's call can reach the defender directly.
 */
using Brask.Client.Model;
using static Brask.Simulation.SimSystem;

namespace Brask.Server.Tests.Social;

public sealed class BesiegedPlayerTests : ServerTest
{
    [Fact]
    public async Task A_player_learns_with_his_next_answer_what_a_siege_by_another_has_cost_him()
    {
        var (attacker, defender) = (await SignInAsync("attacker", PlayerPreset.Veteran), await SignInAsync("defender", PlayerPreset.Veteran));
        await defender.RequestAsync("/siege/create-empty-siege");
        var party = WithPlayer(attacker, player => player.MainParty.ConvertAll(hero => hero.ID));
        var offer = (await attacker.RequestAsync("/siege/set-party-and-get-opponent", new { party, attackTalents = new string[0] })).Result<Siege>();
        // The siege settled below must concern this defender, or his loss would prove nothing.
        Assert.Equal(defender.PlayerId, offer.OpponentInfo!.Id);

        int before = WithPlayer(defender, player => player.Stat.Influences);
        WithPlayer(attacker, player => SiegeHistory.Settle(player, new("siege", offer, [], player.Call.NowSeconds) { Result = ResultTypes.WIN }));
        // The requests run one after the other. The first answer carries the changed stat, the
        // second has none, as the news has been delivered.
        var answers = (await defender.RequestAsync("/user-parties/get"), await defender.RequestAsync("/user-parties/get"));

        Assert.True(answers.Item1.Part<UserStat>("stat").Influences < before);
        Assert.Null(answers.Item2.Envelope["stat"]);
    }

    [Fact]
    public async Task Besiegers_who_take_turns_leave_a_player_most_of_his_trophies()
    {
        var (attacker, defender) = (await SignInAsync("attacker", PlayerPreset.Veteran), await SignInAsync("defender", PlayerPreset.Veteran));
        int CountTrophies() => WithPlayer(defender, player => player.Stat.Influences);
        // The spread runs both rounds at once and in order, before the comparison.
        int[] losses = [.. Enumerable.Range(0, 2).Select(_ =>
        {
            int before = CountTrophies();
            // Each siege of a round has its own id, so that they count as twenty different ones.
            for (int i = 0; i < 20; i++)
                WithPlayer(attacker, player => Besiege(player, player.Call.GetPlayer(defender.PlayerId), $"siege {i}"));
            // Moves on to the next day, on which another 60 trophies may be lost.
            Clock.Advance(TimeSpan.FromDays(1));
            return before - CountTrophies();
        })];
        Assert.Equal([60, 60], losses);
    }

    [Fact]
    public async Task A_shield_also_holds_off_whoever_had_found_the_castle_before()
    {
        var (attacker, defender) = (await SignInAsync("attacker", PlayerPreset.Veteran), await SignInAsync("defender", PlayerPreset.Veteran));
        var trophies = WithPlayer(attacker, player =>
        {
            var besieged = player.Call.GetPlayer(defender.PlayerId);
            int before = besieged.Stat.Influences;
            // One second is enough, because the siege is settled within the same call.
            besieged.Castle.ShieldEnd = player.Call.NowSeconds + 1;
            Besiege(player, besieged, "siege");
            return (before, besieged.Stat.Influences);
        });
        Assert.Equal(trophies.before, trophies.Influences);
    }

    [Fact]
    public void A_strangers_replays_push_out_only_his_own()
    {
        // The part of the key before the slash tells the owner. The stranger has four of the seven
        // replays, the others two and one.
        foreach (string key in (string[])["1 stranger/1", "1 stranger/2", "2 friend/3", "1 stranger/4", "3 newcomer/5", "2 friend/6", "1 stranger/7"])
            Server.Run(call => call.Store.Put(key, new Replay(new('x', 100))));
        // Each replay takes more than 100 bytes, so six would exceed 600 and two must go. Both are
        // the stranger's oldest, although the friend's first is older than his last two.
        Server.Run(call => call.Store.LimitBytes<Replay>(600));

        Assert.Equal(["1 stranger/4", "1 stranger/7", "2 friend/3", "2 friend/6", "3 newcomer/5"], Server.Run(call => call.Store.Keys<Replay>()));
    }

    /// <summary>
    /// Creates the offer for the given defender without any search, as if the attacker had found
    /// him earlier, and settles it as a win at once.
    /// </summary>
    private static void Besiege(Player attacker, Player defender, string id)
    {
        var offer = SiegeOffers.Create(attacker, attacker.MainParty.ConvertAll(hero => hero.ID), [], defender);
        SiegeHistory.Settle(attacker, new(id, offer, [], attacker.Call.NowSeconds) { Result = ResultTypes.WIN });
    }

    private sealed record Replay(string Text);
}
