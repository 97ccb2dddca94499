/*
 * Serves the siege routes and hooks sieges into world setup, player setup, sign-in and the start
 * of requests. A search lives in the store under the player's id: Search pays for it and replaces
 * the one before, OfferNext pays for another opponent, and both end in FindOpponent, which swaps
 * the offer within the same search. Spy extends that search, while Recharge works without one too.
 * The overview and the defense history first let SimulatedSieges fight what is due, so reading
 * them can change the player's state.
 */
using Newtonsoft.Json.Linq;
using static Brask.Client.Service.LeaderBoardsResponse;

namespace Brask.Server;

/// <summary>Everything around a siege: the search, attack talents, the histories and the seasons.</summary>
public sealed class SiegesFeature : ServerFeature
{
    private const int AttackSlots = 3;
    private const int RestingCastles = 3;
    /// <summary>
    /// Gives a veteran 720 points in the current season's ranking and 720 - 130 = 590 in the
    /// previous one.
    /// </summary>
    private const int VeteranInfluence = 720;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/siege/create-empty-siege", GetOverview, storeAnswer: false);
        routes.Add("/siege/set-party-and-get-opponent", Search);
        routes.Add("/siege/get-next-opponent", OfferNext);
        routes.Add("/siege/use-attack-talent", Spy);
        routes.Add("/siege/recharge-talent", Recharge);
        routes.Add("/siege/get-defense-history", GetDefenses, storeAnswer: false);
        routes.Add("/siege/getSiegeReplay", GetReplay, storeAnswer: false);
        routes.Add("/siege/getLeaderBoards", GetLeaderboards, storeAnswer: false);
    }

    /// <summary>The season before the first one has a ranking too.</summary>
    public override void SetUpWorld(ServerCall call)
    {
        var ranking = SiegeLeague.GetRanking(call, SiegeLeague.GetSeason(call, -1));
        call.MadeUpPlayers().ForEach(player => ranking.SetScore(player, player.Stat.Influences));
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        var call = player.Call;
        if (preset == PlayerPreset.MadeUp)
            player.Stat.Influences = MadeUpSieges.InfluencePerLevel * player.Stat.Level;
        else if (preset == PlayerPreset.Veteran)
        {
            player.Stat.Influences = VeteranInfluence;
            SiegeLeague.GetRanking(call, SiegeLeague.GetSeason(call, -1)).SetScore(player, VeteranInfluence - 130);
            SiegeLeague.GetRanking(call, SiegeLeague.GetSeason(call)).SetScore(player, VeteranInfluence);
            SimulatedSieges.Backdate(player);
        }
        SiegeLeague.UpdateLeague(player, rank: int.MaxValue);
    }

    public override void LimitTimes(Player player)
    {
        new AttackTalents(player).LimitTimes();
        SimulatedSieges.LimitTimes(player);
        var history = player.State<SiegeHistory>();
        foreach (var siege in history.Attacks.Concat(history.Defenses))
            siege.TimeStamp = (int)player.Call.Limit(siege.TimeStamp);
    }

    public override void OnSignIn(Player player) => player.Stat.SiegeSeason = SiegeLeague.GetSeason(player.Call).Id;

    public override void BeforeRequest(PlayerCall call)
    {
        MadeUpSieges.CatchUp(call);
        SiegeLeague.PayEndedSeasons(call);
        // A session can outlast a season, so the season id set at sign-in is refreshed here too.
        OnSignIn(call.Player);
    }

    private static CreateEmptySiegeResponse GetOverview(PlayerCall call)
    {
        var (player, season) = (call.Player, SiegeLeague.GetSeason(call));
        SimulatedSieges.CatchUpOwnAttacks(player);
        // Rank 0 means that the player has no standing in this season's ranking.
        return new()
        {
            EmptySiege = new Siege().WithCharges(player),
            OpenSearch = SiegeSearch.Describe(player),
            Rank = SiegeLeague.GetRanking(call, season).FindStanding(player)?.Rank ?? 0,
            EndTime = (int)season.End,
            AttackHsitory = player.State<SiegeHistory>().Attacks,
        };
    }

    /// <summary>Costs energy, coins and the player's own shield.</summary>
    private static Siege Search(PlayerCall call, List<string> party, List<string> attackTalents)
    {
        var (player, constants) = (call.Player, call.Tables.Constants);
        player.RequireFeature(SiegeOffers.Feature);
        // Party and talents are checked before anything is paid. The energy balance is checked
        // apart from Pay, so that a lack of it gets an error of its own.
        var heroes = player.GetBattleParty(party, constants.GetIntConstant("max_party_size", 3));
        var offer = new Siege { Party = heroes.ConvertAll(hero => hero.ID), AttackTalents = GetTalents(player, attackTalents) };
        int energy = constants.GetIntConstant("siege_energy_cost", 1);
        Refusal.Unless(player.Balance(ItemKeys.PvpEnergy) >= energy, "ID_ERROR_NO_SIEGE_ENERGY");
        player.Pay(ItemKeys.PvpEnergy, energy);
        player.Pay(ItemKeys.Soft, constants.GetIntConstant("siege_find_opponent_cost", 500));
        // Cuts a running shield to end now; one that has already ended keeps its earlier time.
        player.Castle.ShieldEnd = Math.Min(player.Castle.ShieldEnd, call.NowSeconds);

        // Reads the earlier search before Put replaces it. Its last offered id is the castle just
        // left, which FindOpponent then avoids.
        var search = new SiegeSearch { Offer = offer, LeftId = call.Store.Find<SiegeSearch>(player.Id)?.OfferedIds.LastOrDefault() };
        call.Store.Put(player.Id, search);
        return FindOpponent(player, search);
    }

    private static Siege OfferNext(PlayerCall call)
    {
        var search = SiegeSearch.Get(call.Player);
        // OfferedIds already holds the current opponent, so the first reroll takes the first
        // price. With prices 100, 200 and 300, one offered id gives index min(1, 3) - 1 = 0, and
        // five give min(5, 3) - 1 = 2, the last price. Without prices, rerolls are free.
        if (call.Tables.Constants.GetIntListConstant("siege_reroll_opponent_costs") is [_, ..] prices)
            call.Player.Pay(ItemKeys.Soft, prices[Math.Min(search.OfferedIds.Count, prices.Count) - 1]);
        return FindOpponent(call.Player, search);
    }

    /// <summary>
    /// Changes the search in place and doesn't put it in the store again: Search has just put it,
    /// and OfferNext got it from there.
    /// </summary>
    private static Siege FindOpponent(Player player, SiegeSearch search)
    {
        var party = search.Offer.Party;

        // The castles attacked last, or left, are not offered again at once.
        List<string> avoid = [.. player.State<SiegeHistory>().Attacks.TakeLast(RestingCastles).Select(last => last.BattlePayload!.OpponentInfo!.Id), search.LeftId ?? "", .. search.OfferedIds];
        // Counts the opponents offered before this one, so it must run before the new id is added:
        // 0 for the first, 1 for the first reroll.
        var risk = SiegeOffers.GetRisk(search.OfferedIds.Count);
        var opponent = SiegeOffers.FindOpponent(player, party.Select(player.GetHero).Sum(player.GetMight), risk, avoid);
        search.Risk = opponent.MadeUp == null ? null : risk;
        search.Offer = SiegeOffers.Create(player, party, search.Offer.AttackTalents, opponent);
        search.OfferedIds.Add(opponent.Id);
        // The revealed ids belong to the castle before and would count as rooms of the new one.
        search.RevealedRooms.Clear();
        return search.Offer.WithCharges(player);
    }

    private static List<AttackTalent> GetTalents(Player player, List<string> talentIds)
    {
        if (talentIds.Count > AttackSlots || talentIds.Exists(string.IsNullOrEmpty))
            throw Refusal.BadRequest();
        // One talent may fill several slots, so its uses are counted together: the same id twice
        // needs two charges. Nothing is spent here.
        foreach (var (id, count) in talentIds.CountBy(id => id))
            Refusal.Unless(count <= new AttackTalents(player).GetCharges(id), "ID_ERROR_TALENT_HAS_NO_CHARGES");
        return talentIds.ConvertAll(id => new AttackTalent { ID = id, Level = player.Castle.Talents.Unlocked[id] });
    }

    /// <summary>Reveals one room more than the talent's level, from the gate inwards.</summary>
    private static EspionageResult Spy(PlayerCall call, string talentId)
    {
        var (player, search) = (call.Player, SiegeSearch.Get(call.Player));
        Refusal.Unless(talentId == call.Tables.Constants.GetStringConstant("espionage_talent_id", null));
        var hidden = search.Offer.GetOpenRooms(call).Select(room => room.ID).Except(search.RevealedRooms).ToList();
        // Checked before TrySpend, so that no charge is lost when the open rooms are all revealed.
        Refusal.Unless(hidden.Count > 0, "ID_ERROR_NOTHING_TO_SPY");
        Refusal.Unless(new AttackTalents(player).TrySpend(talentId), "ID_ERROR_TALENT_HAS_NO_CHARGES");
        // Level 0 reveals one room and level 2 three; Take gives fewer when fewer are hidden.
        // Except keeps the order of GetOpenRooms, so the rooms are revealed in that order.
        search.RevealedRooms.AddRange(hidden.Take(player.Castle.Talents.Unlocked[talentId] + 1));
        return new() { UpdatedSiege = search.Offer.WithCharges(player), Sections = search.RevealedRooms };
    }

    private static Siege Recharge(PlayerCall call, string talentId)
    {
        var (player, talents) = (call.Player, new AttackTalents(call.Player));
        var rules = talents.GetRules(talentId);
        var stat = talents.Find(talentId) ?? throw new Refusal("ID_ERROR_TALENT_IS_CHARGED");
        // The missing charges set the price, so they must be counted before Restore fills them.
        player.Pay(rules.RefreshCost, stat.GetMissingCharges(talentId));
        talents.Restore(talentId);
        return (call.Store.Find<SiegeSearch>(player.Id)?.Offer ?? new()).WithCharges(player);
    }

    private static List<Battle<SiegeBattlePayload>> GetDefenses(PlayerCall call)
    {
        SimulatedSieges.CatchUpDefenses(call.Player);
        return call.Player.State<SiegeHistory>().Defenses;
    }

    private static JRaw GetReplay(PlayerCall call, string battleId) => SiegeHistory.FindReplay(call.Player, battleId) ?? throw Refusal.NotFound();

    private static LeaderBoardsResponse GetLeaderboards(PlayerCall call, string? previousId)
    {
        // A client that already has the previous season's ranking sends its id and gets back only
        // that id and the NC state; the current ranking is sent in full each time.
        var previous = SiegeLeague.GetSeason(call, -1);
        return new()
        {
            CurrentLeaderBoardPayload = Describe(SiegeLeague.GetSeason(call)),
            PreviousLeaderBoardPayload = previous.Id == previousId ? new() { state = LEADERBOADSTATE.NC, SeasonId = previousId } : Describe(previous),
        };

        LeaderBoardPayload Describe(Season season)
        {
            var ranking = SiegeLeague.GetRanking(call, season);
            return new() { state = LEADERBOADSTATE.NEW, SeasonId = season.Id, LeaderBoard = ranking.GetEntries(), UserEntry = ranking.GetEntry(call.Player) };
        }
    }
}
