namespace Brask.Server;

/// <summary>The health and rests of a player's heroes in the tower. A resting hero already has the health that he will return with.</summary>
public sealed class TowerRests(Player player)
{
    private MercStatsDict Statuses => player.State<UserPitOfDespair>().MercStats;

    private int FullHealth => player.Call.Tables.Constants.GetIntConstant("max_pod_health", 100);

    /// <returns>The stored status; null for a hero who has not fought in this season.</returns>
    public MercenaryStatus? Find(string heroId) => Statuses.GetValueOrDefault(heroId);

    public bool IsResting(string heroId) => Find(heroId)?.IsResting(player.Call.Now) == true;

    public PitOfDespairHelpData GetRules(UserMercenary hero) => player.Call.Tables.PitOfDespairHelp.FindByPK(hero.EvoId) ?? throw Refusal.NotFound();

    /// <summary>Heals the hero and ends his rest.</summary>
    public MercenaryStatus Restore(string heroId) => Statuses[player.GetHero(heroId).ID] = new() { Hp = FullHealth };

    public MercenaryStatus SendToRest(UserMercenary hero) =>
        Statuses[hero.ID] = new() { Hp = FullHealth, RestUntil = player.Call.Now.AddMinutes(GetRules(hero).Cooldown) };

    /// <summary>A fallen hero goes to rest at once.</summary>
    internal void SetHealth(UserMercenary hero, int percent)
    {
        if (percent > 0)
            Statuses[hero.ID] = new() { Hp = Math.Min(percent, FullHealth) };
        else
            SendToRest(hero);
    }
}
