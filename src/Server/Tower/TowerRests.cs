namespace Brask.Server;

/// <summary>The health and rests of a player's heroes in the tower. A rest heals when it ends.</summary>
public sealed class TowerRests(Player player)
{
    private MercStatsDict Statuses => player.State<UserPitOfDespair>().MercStats;

    /// <returns>The stored status; null for a hero who has not fought in this season.</returns>
    public MercenaryStatus? Find(string heroId)
    {
        var status = Statuses.GetValueOrDefault(heroId);
        status?.EndRest(player.Call.Now);
        return status;
    }

    public bool IsResting(string heroId) => Find(heroId)?.IsResting(player.Call.Now) == true;

    public PitOfDespairHelpData GetRules(UserMercenary hero) => player.Call.Tables.PitOfDespairHelp.FindByPK(hero.EvoId) ?? throw Refusal.NotFound();

    /// <summary>Heals the hero and ends his rest.</summary>
    public MercenaryStatus Restore(string heroId) => Statuses[player.GetHero(heroId).ID] = new() { Hp = MercenaryStatus.FullHealth };

    public MercenaryStatus SendToRest(UserMercenary hero) => SendToRest(hero, Find(hero.ID)?.Hp ?? MercenaryStatus.FullHealth);

    /// <summary>A fallen hero goes to rest at once.</summary>
    internal void SetHealth(UserMercenary hero, int percent)
    {
        if (percent > 0)
            Statuses[hero.ID] = new() { Hp = Math.Min(percent, MercenaryStatus.FullHealth) };
        else
            SendToRest(hero, health: 0);
    }

    private MercenaryStatus SendToRest(UserMercenary hero, int health) =>
        Statuses[hero.ID] = new() { Hp = health, RestUntil = player.Call.Now.AddMinutes(GetRules(hero).Cooldown) };
}
