namespace Brask.Server;

/// <summary>The fights in a coliseum. They bring points; the rewards come with milestones and at the season's end.</summary>
internal sealed class ColiseumBattles : IBattleRules
{
    // A loss costs this share of what the win would have brought.
    private const int LossPercent = 20;

    public StartBattleResponsePayload Start(Player player, BattleRequest request, OpenBattle battle)
    {
        var entry = ColiseumEntry.ForFighting(player, request.CId);
        var opponent = entry.Progress.Opponents.Find(offered => offered.OpponentId == request.OpponentId) ?? throw Refusal.NotFound();
        var party = entry.GetParty(request.Party);
        // A weaker one would earn many times the points.
        Refusal.Unless(entry.HasOpponentsFor(party), "ID_ERROR_NO_OPPONENT_YET");
        party.ForEach(new ColiseumRests(player).SpendEnergy);
        battle.Party = party.ConvertAll(hero => hero.ID);
        battle.Season = entry.Season;
        battle.OpponentId = opponent.OpponentId;
        battle.Risk = entry.GetRisk(opponent);
        battle.Points = ColiseumPoints.ForWin(player.Call.Tables, entry.Row, party, party.Sum(player.GetMight), opponent.Might, entry.Progress.Streak);
        return new StartColiseumResponsePayload { OpponentId = opponent.OpponentId };
    }

    public CompleteBattleResponsePayload Complete(Player player, OpenBattle battle, BattleReport report, List<ProductDrop> rewards)
    {
        var entry = new ColiseumEntry(player, battle.Season!);
        Score(player, entry, battle, report.Won);
        player.Report(PlayerActivity.CompleteBattle, new { mode = "coliseum", won = report.Won });
        return new CompleteColiseumResponsePayload { UserColiseum = entry.Progress };
    }

    /// <summary>Counts as lost, or closing the game would save a streak.</summary>
    public void Abandon(Player player, OpenBattle battle)
    {
        if (battle.Season!.IsRunning(player.Call))
            Score(player, new(player, battle.Season), battle, won: false);
    }

    private static void Score(Player player, ColiseumEntry entry, OpenBattle battle, bool won)
    {
        if (battle.Risk is { } risk)
            player.State<RivalRatings>().Coliseum.Record(risk, won);

        // The ranking of an ended season is final.
        if (!entry.Season.IsRunning(player.Call))
            return;
        var progress = entry.Progress;
        progress.Streak = won ? progress.Streak + 1 : 0;
        player.Stat.ColiseumHighestWinStreak = Math.Max(player.Stat.ColiseumHighestWinStreak, progress.Streak);
        entry.AddPoints(won ? battle.Points : -battle.Points * LossPercent / 100);
        entry.PayMilestones();
        // A friend stays in the list.
        entry.DrawOpponents(avoid: battle.Risk == null ? [] : [battle.OpponentId]);
    }
}
