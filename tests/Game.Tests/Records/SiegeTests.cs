/*
 * Checks the records of castle sieges: the charges and cost of an attack talent, and the report of
 * a past battle. The talent record holds only its charges and cooldown, so its methods take the
 * talent's id to find the limit and the price in the table. Times are compared with the
 * PlayedGame's clock.
 */
using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Tests.Model;

public sealed class SiegeTests : IDisposable
{
    private readonly PlayedGame game = new(
        """{"attacktalents": {"pk": "id", "items": [{"id": "ram", "charges": 3, "refresh_cost": [{"k": "sc", "v": 100}, {"k": "hc", "v": 5}]}]}}""");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_talent_costs_its_missing_charges()
    {
        // The table allows 3 charges, so with 2 one is missing. The cooldown ends one second after
        // the game's present time.
        var siege = PlayedGame.Read<Siege>("""{"talentStats": {"ram": {"charges": 2, "cooldown": 1700000001}}, "opponent_castle": {"might": 7}}""");
        var ram = siege.TalentStats["ram"];

        Assert.Equal("<sprite=\"currency\" index=2>100 <sprite=\"currency\" index=1>5", ram.BuildCostString("ram"));
        // TimeToFullRecovery gives the moment itself, not the seconds left.
        Assert.Equal((1, true, 1_700_000_001), (ram.GetMissingCharges("ram"), ram.CanRecover(game.GetUTCDateTime(), "ram"), ram.TimeToFullRecovery(game.GetUTCDateTime())));

        // Moves the end of the cooldown to the present, so no recovery time is left and the answer
        // is 0.
        ram.DecreaseRestUntil(1);
        ram.Charges = 3;
        Assert.Equal((3, false, 0), (ram.GetMissingCharges("ram"), ram.CanRecover(game.GetUTCDateTime(), "ram"), ram.TimeToFullRecovery(game.GetUTCDateTime())));
        Assert.Equal("", ram.BuildCostString("gone"));
    }

    [Fact]
    public void A_past_siege_tells_how_it_went()
    {
        var battle = PlayedGame.Read<Battle<SiegeBattlePayload>>(
            """
            {"b_id": "b1", "timeStamp": 5, "result": 2, "party": {"0": {"g_id": "knight"}},
                "battlePayload": {"attackerOutCome": {"delta_influences": -3}, "defenderOutCome": {"influences": 40}, "path": {"selectedPath": ["gate"]}}}
            """);

        Assert.Equal((SimSystem.ResultTypes.LOSS, "knight"), (battle.ResultType, battle.Party[0].GID));
        // The flag picks the side: the attacker lost 3 influences, the defender stands at 40.
        Assert.Equal((-3, 40), (battle.BattlePayload!.GetOutCome(attacker: true)!.DeltaInfluences, battle.BattlePayload.GetOutCome(attacker: false)!.Influences));
    }
}
