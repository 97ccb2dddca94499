/*
 * Checks that an old answer which arrives after a payment doesn't overwrite what was paid for.
 * Each test picks a hero or talent, then gives PayDuring a request to hold back and a payment to
 * make in the meantime. PayDuring releases the held answer only once the payment has succeeded,
 * and the test then reads the client's state. The cases cover rest, arena energy, siege charges
 * and a hero's place in the castle.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;

namespace Brask.Tests.Battles;

/// <summary>The player doesn't wait for an answer before he pays for something. What he has paid for stays when that answer comes at last.</summary>
public sealed class LateAnswerTests() : MonthTest(PlayerPreset.Veteran)
{
    private const string Talent = "attack_espionage";

    [Fact]
    public void A_hero_whose_rest_on_the_stair_was_paid_stays_well()
    {
        // Single requires that the preset has exactly one resting hero; with none or several the
        // test would stop here.
        string resting = Tower.UserPitOfDespair!.MercStats.Single(entry => !entry.Value.IsRestUntilDefault()).Key;
        PayDuring("/pod/GetPod", () => Tower.GetActivePOD(), done => Tower.PurchaseRest(resting, done));
        Assert.True(Tower.MercenaryCanFight(resting));
    }

    [Fact]
    public void A_hero_whose_arena_energy_was_paid_keeps_it()
    {
        string tired = Coliseums.UserColiseum.MercStats.Keys.Single();
        PayDuring("/coliseum/get", () => Coliseums.GetAllColiseums(null), done => Coliseums.RefreshMerc(tired, done));
        Assert.Equal(3, Coliseums.GetMercenaryStatus(tired)!.Energy);
    }

    [Fact]
    public void A_siege_talent_whose_charges_were_paid_keeps_them()
    {
        Call<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [], done));
        // Espionage uses up charges first, so that the recharge has something to restore and the
        // count can rise.
        Call<EspionageResult>(done => Sieges.UseEspionage(Talent, done));
        Call<Siege>(Sieges.CreateEmptySiege);
        int left = Sieges.GetCharges(Talent);
        PayDuring("/siege/create-empty-siege", () => Sieges.CreateEmptySiege(null), done => Sieges.RechargeTalent(Talent, (error, _) => done(error)));
        Assert.True(Sieges.GetCharges(Talent) > left);
    }

    [Fact]
    public void A_hero_defends_the_castle_as_long_as_he_stands_in_it()
    {
        var (slot, id) = Castle.Castle.MercenaryIds.First();
        var defender = Heroes.GetUserMercenaryById(id)!;
        CastleEditor.LocalUnequipMercenary(slot);
        // CheckUpdateMercenary is given a hero marked as changed, so that there is an update to
        // send. Its answer describes him from before the save, when he still stood in the castle.
        defender.HasChanged = true;
        PayDuring("/user-mercenary/update-mercenary", () => Heroes.CheckUpdateMercenary(defender), CastleEditor.Save);
        Assert.False(defender.CastleEquipped);

        CastleEditor.LocalEquipMercenary(slot, id);
        // The replaced route returns the hero as he is stored at that moment, outside the castle.
        // The late answer thus contradicts the save that puts him back, and the save must win.
        using var promotion = Server.Routes.Replace("/user-mercenary/promote", (PlayerCall call) => call.Player.GetHero(id));
        PayDuring("/user-mercenary/promote", () => Heroes.PromoteMercenary(id, null), CastleEditor.Save);
        Assert.True(defender.CastleEquipped);
    }

    /// <summary>
    /// Path must be the route that fetch calls, or no answer is held back. Pay has to pass on its
    /// error, as only a null error counts as paid.
    /// </summary>
    private void PayDuring(string path, Action fetch, Action<Action<ResponseError?>> pay)
    {
        var arrival = new TaskCompletionSource();
        Server.Faults.Next(path, FaultStage.Answer, Fault.DelayUntil(arrival.Task));
        fetch();
        // The server has carried it out when it takes the payment.
        Frame(20);
        bool isPaid = false;
        pay(error => isPaid = error == null);
        // Waits for the payment's success; a refused payment never sets the flag.
        Until(() => isPaid);
        // Exactly one request is still open, the held one. Without this check the answer could
        // have arrived before the payment and the test would prove nothing.
        Assert.Single(Connection.Client!.GetPendingRequests());
        arrival.SetResult();
        UntilIdle();
    }
}
