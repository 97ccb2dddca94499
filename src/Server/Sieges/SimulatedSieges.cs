/*
 * Plays sieges on the server and settles them as if they had happened earlier. CatchUpDefenses and
 * CatchUpOwnAttacks learn from the player's SiegeSchedule which sieges are due and call Fight for
 * them, oldest first. Fight has Prepare collect the rival, the path and the simulation input,
 * hands these to Play on the fighting lane, and then settles the outcome for the attacker. Play
 * works from the PreparedSiege alone, with no player or store at hand.
 */
using Brask.Simulation;

namespace Brask.Server;

/// <summary>
/// The sieges that the server fights itself, with the real simulation, so that their replays end as the history says.
/// They are fought when the player asks for his history, and dated back to when they were due.
/// </summary>
internal static class SimulatedSieges
{
    private const int SecondsBetweenVisits = 20 * 3600;
    /// <summary>
    /// Older visits are dropped, not saved up. Backdate sets the clock back 3.1 intervals, so a
    /// prepared player has three whole visits due at first.
    /// </summary>
    private const int MaxVisitsAtOnce = 3;
    private const int VeteranAttacks = 2;

    /// <summary>Gives a prepared player a past: it is fought when first asked for.</summary>
    public static void Backdate(Player player) => player.Call.Store.Put(player.Id, new SiegeSchedule
    {
        LastVisit = player.Call.NowSeconds - ((MaxVisitsAtOnce + 0.1) * SecondsBetweenVisits),
        OwnAttacks = VeteranAttacks,
    });

    public static void LimitTimes(Player player)
    {
        if (player.Call.Store.Find<SiegeSchedule>(player.Id) is { LastVisit: { } lastVisit } schedule)
            schedule.LastVisit = player.Call.Limit(lastVisit);
    }

    /// <summary>Lets made-up players attack the castle, if it is open to sieges and was not shielded then.</summary>
    public static void CatchUpDefenses(Player defender)
    {
        if (!defender.HasFeature(SiegeOffers.Feature))
            return;
        var (call, schedule) = (defender.Call, defender.State<SiegeSchedule>());
        // The first call starts the clock at now and finds nothing due. Later, 50 hours since
        // LastVisit make 180,000 / 72,000 = 2.5, cut to 2 visits; the clock then moves on by 40
        // hours, and the other 10 count towards the next visit.
        int due = (int)((call.NowSeconds - (schedule.LastVisit ??= call.NowSeconds)) / SecondsBetweenVisits);
        schedule.LastVisit += due * SecondsBetweenVisits;
        // With ten visits due, only the last three are fought: at LastVisit minus two intervals,
        // minus one, and at LastVisit itself. With none due, the loop starts at -1 and does
        // nothing.
        for (int visitsAgo = Math.Min(due, MaxVisitsAtOnce) - 1; visitsAgo >= 0; visitsAgo--)
        {
            double time = schedule.LastVisit.Value - (visitsAgo * SecondsBetweenVisits);
            // Compares with the time of the visit, not with now. A shielded visit is skipped, not
            // put off.
            if (defender.Castle.ShieldEnd <= time)
                Fight(defender, isAttacker: false, time);
        }
    }

    /// <summary>The player's influence already counts them, so that it is the same before and after.</summary>
    public static void CatchUpOwnAttacks(Player player)
    {
        if (player.Call.Store.Find<SiegeSchedule>(player.Id) is not { OwnAttacks: > 0 } schedule)
            return;
        int influence = player.Stat.Influences;
        // Two attacks are dated 40 and 20 hours ago, in that order. The count ends at 0, so they
        // are fought once.
        for (; schedule.OwnAttacks > 0; schedule.OwnAttacks--)
            Fight(player, isAttacker: true, player.Call.NowSeconds - (schedule.OwnAttacks * SecondsBetweenVisits));
        // Takes back what the fights changed: if they raised 720 to 750, it adds -30.
        SiegeLeague.AddInfluence(player, influence - player.Stat.Influences, isAttacker: true);
    }

    private static Player PickMadeUpRival(Player player)
    {
        var rivals = player.RivalsNear(player.GetMainPartyMight(), SiegeOffers.Feature).Where(rival => rival.IsMadeUp && !SiegeOffers.IsMadeUpClanMate(player, rival));
        return player.Call.GetPlayer(player.Call.Random.Pick([.. rivals.Take(4)]).Id);
    }

    private static void Fight(Player player, bool isAttacker, double time)
    {
        var call = player.Call;
        var (attackerId, siege) = call.RunSlowly(call.SlowLanes.Fighting, () => Prepare(player, isAttacker, time), Play);
        SiegeHistory.Settle(call.GetPlayer(attackerId), siege);
    }

    private static PreparedSiege Prepare(Player player, bool isAttacker, double time)
    {
        var (call, rival) = (player.Call, PickMadeUpRival(player));
        var (attacker, defender) = isAttacker ? (player, rival) : (rival, player);
        var offer = SiegeOffers.Create(attacker, attacker.MainParty.ConvertAll(hero => hero.ID), [], defender);
        var path = PickPath(call, offer.GetOpenRooms(call));
        return new(attacker.Id, new(call.NewId(), offer, path, time), CreateInput(attacker, offer, path), call.Content);
    }

    private static (string AttackerId, FoughtSiege Siege) Play(PreparedSiege prepared)
    {
        var (siege, content) = (prepared.Siege, prepared.Content);
        var sim = AutoBattle.Create(prepared.Input, content.Tables);
        var result = AutoBattle.PlayToTheEnd(sim).resultType;
        bool won = result == SimSystem.ResultTypes.WIN;
        // A win counts the whole path as cleared, any other result just the rooms completed in the
        // simulation. The replay is written from the simulation after it has been played.
        return (prepared.AttackerId, siege with
        {
            Result = result,
            RoomsCleared = won ? siege.Path.Count : sim.Dungeon.GetCompletedRoomIndexes().Count,
            Rewards = siege.Offer.SiegeRewards!.GetOutcomeForResult(won)!.Rewards,
            Replay = new(ServerJson.Write(new SimReplay.SimReplayData(sim, content.Version, $"{BuildInfo.CL}"))),
        });
    }

    private static List<string> PickPath(ServerCall call, List<CastleSectionData> rooms)
    {
        List<string> path = [];
        // Starts at a room with no phase before it and follows connections to open rooms until
        // there are none. If A leads to B and C, and only B leads on, to D, the path is A, B, D or
        // A, C. Connections must not lead back, or the walk may not end.
        var choices = rooms.FindAll(room => room.PreviousPhase == "");
        while (choices.Count > 0)
        {
            var chosen = call.Random.Pick(choices);
            path.Add(chosen.ID);
            choices = rooms.FindAll(room => chosen.Connections.Contains(room.ID));
        }
        return path;
    }

    private static SimInput CreateInput(Player attacker, Siege offer, List<string> path)
    {
        var call = attacker.Call;
        var castleLevel = call.Tables.SimCastleLevels.FindByPK(offer.OpponentInfo!.Level);
        var config = new SimSystem.Config
        {
            TicksPerSecond = call.Tables.Constants.GetIntConstant("battle_game_ticks_per_second", 30),
            Seed = call.Random.Next(),
            Location = "Castle Siege",
            AddEnemyLevel = castleLevel?.AddLevel ?? 0,
            AddEnemyEvo = castleLevel?.AddEvo ?? 0,
        };
        var (heroes, talismans) = attacker.Snapshot(attacker.MainParty);
        // Both lists keep the order of the heroes, so that a hero's talismans sit at his own
        // index; a hero without talismans gets an empty list.
        var party = new SimInputCreator.PlayerInput
        {
            Mercenaries = heroes.ConvertAll(hero => hero.ToModel()),
            Talismans = heroes.ConvertAll(hero => talismans.Where(talisman => talisman.EquippedOn == hero.ID).ToList<SimTalismanModel>()),
        };
        var castle = SiegeInput.Create(path, [], offer.OpponentCastle!, offer.OpponentMercenaries, offer.OpponentTalismans, null);
        return SimInputCreator.CreateSiege(config, castle, party, null);
    }

    private sealed record PreparedSiege(string AttackerId, FoughtSiege Siege, SimInput Input, ServerContent Content);

    private sealed class SiegeSchedule
    {
        /// <summary>A Unix timestamp in seconds; null until the castle is open to sieges.</summary>
        public double? LastVisit { get; set; }

        /// <summary>A prepared player's past attacks that are still to be fought.</summary>
        public int OwnAttacks { get; set; }
    }
}
