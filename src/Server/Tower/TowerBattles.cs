/*
 * Applies the tower's own conditions and results around LevelRules, which handles the battle
 * itself. Start checks season, floor and rests, then notes the season and whether the floor is new
 * in the OpenBattle. Complete reads those notes back, stores the heroes' wounds after a win or a
 * loss, and records a time only for a win.
 */
namespace Brask.Server;

/// <summary>The floors of the tower. Wounds stay from one to the next.</summary>
internal sealed class TowerBattles : IBattleRules
{
    // Counted for a floor whose replay doesn't tell how long it took.
    private const int UnknownSeconds = 600;

    public StartBattleResponsePayload Start(Player player, BattleRequest request, OpenBattle battle)
    {
        player.RequireFeature("PitOfDespair");
        var floor = LevelRules.GetLevel(player.Call, TowerRun.GameMode, request.Level);
        var run = new TowerRun(player);
        Refusal.Unless(run.Season.IsRunning(player.Call) && run.Floors.Contains(floor), "ID_ERROR_SEASON_NOT_RUNNING");
        // Floors below the next one may be fought again: with four won, indexes 0 to 4 pass. The
        // check above has ruled out an index of -1, which would pass as well.
        Refusal.Unless(run.Floors.IndexOf(floor) <= run.WonCount, run.IsOpen ? "ID_ERROR_LEVEL_NOT_OPEN" : "ID_ERROR_CLIMB_ENDED");
        var answer = new LevelRules(player, floor).Start(request, battle);
        Refusal.Unless(!battle.Party.Exists(new TowerRests(player).IsResting), "ID_MERCENARIES_ARE_RESTING");
        // The run's time starts only here, so a refused start doesn't set it going.
        run.Open();
        (battle.Season, run.State.CurrentParty) = (run.Season, [.. battle.Party]);
        // Times outlast the end of a run, unlike HasBeenPlayed, so a floor lost to a checkpoint
        // isn't new when it is won again.
        battle.IsNewFloor = !run.State.BattleTimeMap.ContainsKey(floor.ID);
        return answer;
    }

    public void Abandon(Player player, OpenBattle battle) => LevelRules.Refund(player, battle);

    public CompleteBattleResponsePayload Complete(Player player, OpenBattle battle, BattleReport report, List<ProductDrop> rewards)
    {
        var floor = player.Call.Tables.ChapterLevels.FindByPK(battle.LevelId) ?? throw Refusal.NotFound();
        var run = new TowerRun(player);
        var rules = new LevelRules(player, floor);

        bool isFirstWin = report.Won && battle.IsNewFloor;

        // A battle that outlasted its season brings its rewards, but no progress in the next one.
        if (run.Season != battle.Season)
        {
            rewards.AddRange(rules.Complete(battle, report with { Stars = [] }, new(), isFirstWin));
            return new CompleteCampaignResponsePayload { FirstTimeComplete = isFirstWin };
        }
        rewards.AddRange(rules.Complete(battle, report, run.State.ActiveLevelMap[floor.ID], isFirstWin));
        // A hero who is missing from the report counts as having health 0 and goes to rest.
        foreach (var hero in battle.FindHeroes(player))
            new TowerRests(player).SetHealth(hero, report.MercHealth.GetValueOrDefault(hero.ID));
        if (report.Won)
            run.RecordWin(floor, report.FindSeconds() ?? UnknownSeconds);
        return new CompleteCampaignResponsePayload { FirstTimeComplete = isFirstWin };
    }
}
