/*
 * Takes a siege from the found offer to its result. Start moves the offer, path and loot from the
 * search into the open battle, and either Complete or Abandon later settles from that copy. Both
 * give back unused talent charges, rate the risk and let the siege history move the influence;
 * only Complete pays rewards and experience.
 */
namespace Brask.Server;

/// <summary>A player's attack on the castle that his search has found.</summary>
internal sealed class SiegeBattles : IBattleRules
{
    public StartBattleResponsePayload Start(Player player, BattleRequest request, OpenBattle battle)
    {
        var search = SiegeSearch.Get(player);
        var offer = search.Offer;
        var rooms = GetPath(offer.GetOpenRooms(player.Call), request.Path);
        player.GetBattleParty(offer.Party, offer.Party.Count);

        // Espionage may have used up a talent's charges since the search.
        var talents = new AttackTalents(player);
        // TrySpend takes a charge for each entry, so a talent with one charge that is listed twice
        // stays in once. It runs after the path check, so a refused path costs no charges.
        offer.AttackTalents = offer.AttackTalents.FindAll(talent => talents.TrySpend(talent.ID));
        player.Call.Store.Remove<SiegeSearch>(player.Id);

        battle.Siege = offer;
        battle.Risk = search.Risk;
        battle.Party = offer.Party;
        battle.Path = request.Path;
        battle.Loot = rooms.ConvertAll(room => new LootInfo { Id = room.ID, Items = room.ItemDrops });
        // The charges are read after the spending above, so the client sees what is left.
        return new StartSiegeResponsePayload { UpdatedSiege = offer.WithCharges(player), SectionRewards = battle.Loot };
    }

    public CompleteBattleResponsePayload Complete(Player player, OpenBattle battle, BattleReport report, List<ProductDrop> rewards)
    {
        var row = player.Call.Tables.PlayerExperience.FindByPK(battle.Siege!.OpponentInfo!.Level)!;
        // A lost siege counts only the unbroken run of rooms from the first, and never the last
        // room. With four rooms and the reported indexes 0, 1 and 3, two are cleared.
        int cleared = report.Won ? battle.Path.Count : Enumerable.Range(0, battle.Path.Count - 1).TakeWhile(report.SectionRewardIndexes.Contains).Count();
        var promised = battle.Siege.SiegeRewards!.GetOutcomeForResult(report.Won)!.Rewards.Select(drop => new GamedataKeyValueStringInteger(drop.Key, drop.Quantity));
        // Loot has the order of the path, so the first entries belong to the cleared rooms.
        var earned = promised.Concat(battle.Loot.Take(cleared).SelectMany(room => room.Items));
        rewards.AddRange(Consumables.StackProductDrops(player.GrantBoosted(earned)));

        ReturnUnusedTalents(player, battle.Siege, report);
        Rate(player, battle, report.Won);

        var match = SiegeHistory.Settle(player, Describe(player, battle) with
        {
            Result = report.Result,
            RoomsCleared = cleared,
            Rewards = rewards,
            Replay = report.ReplayData,
        });
        player.AddBattleXp(battle.FindHeroes(player), row.SiegeXp);
        player.Report(PlayerActivity.CompleteBattle, new { mode = "siege", won = report.Won });
        // Taken from the settled match, not from the offer: a loss of 10 with only 5 influence
        // left is a change of -5.
        var outcome = match.BattlePayload!.AttackerOutCome!;
        return new CompleteSiegeResponsePayload { DeltaInfluences = outcome.DeltaInfluences, Influences = outcome.Influences, SiegeMatch = match };
    }

    /// <summary>Costs the influence of a loss and brings nothing.</summary>
    public void Abandon(Player player, OpenBattle battle)
    {
        ReturnUnusedTalents(player, battle.Siege!, null);
        Rate(player, battle, isWon: false);
        // Without a result other than the default, Settle counts it as a loss with no rooms
        // cleared.
        SiegeHistory.Settle(player, Describe(player, battle));
    }

    private static void Rate(Player player, OpenBattle battle, bool isWon)
    {
        if (battle.Risk is { } risk)
            player.State<RivalRatings>().Siege.Record(risk, isWon);
    }

    private static FoughtSiege Describe(Player player, OpenBattle battle) => new(battle.Id, battle.Siege!, battle.Path, player.Call.NowSeconds);

    /// <param name="report">Null if there will be none. Nobody knows then what was used, and everything comes back.</param>
    private static void ReturnUnusedTalents(Player player, Siege siege, BattleReport? report)
    {
        var talents = new AttackTalents(player);
        foreach (var taken in siege.AttackTalents.GroupBy(talent => talent.ID))
        {
            var skills = player.Call.Tables.SimCastleTalents.FindByPK(taken.Key)?.DataIDs ?? [];
            // When the report can't tell the uses, all taken charges count as used. Three taken
            // and one used gives two back.
            int used = report == null ? 0 : report.CountUses(skills) ?? taken.Count();
            talents.Return(taken.Key, taken.Count() - used);
        }
    }

    /// <exception cref="Refusal">The rooms don't lead from the entry to the last room.</exception>
    private static List<CastleSectionData> GetPath(List<CastleSectionData> openRooms, List<string> roomIds)
    {
        // Unknown or closed rooms drop out here, and the shorter list then fails the count check.
        var path = roomIds.Select(id => openRooms.Find(room => room.ID == id)).OfType<CastleSectionData>().ToList();
        bool isConnected = path.Count == roomIds.Count && path.Zip(path.Skip(1)).All(step => step.First.Connections.Contains(step.Second.ID));
        // An empty path fails the list pattern, before path[^1] could throw.
        Refusal.Unless(isConnected && path is [{ PreviousPhase: "" }, ..] && path[^1].Connections.Count == 0, "ID_ERROR_SIEGE_PATH");
        return path;
    }
}
