namespace Brask.Server;

/// <summary>The energy of a player's heroes in the coliseums. A hero who has spent all of it rests, and then has it all again.</summary>
public sealed class ColiseumRests(Player player)
{
    /// <summary>The stored statuses, with the rests that are over taken into account.</summary>
    public MercStatsDict Statuses
    {
        get
        {
            var statuses = player.State<UserColiseum>().MercStats;
            foreach (var (heroId, _) in statuses.Where(entry => entry.Value.CanRecover(player.Call.Now)).ToList())
                statuses[heroId] = CreateRested(heroId);
            return statuses;
        }
    }

    /// <returns>The stored status; null for a hero who has never fought here.</returns>
    public MercenaryStatus? Find(string heroId) => Statuses.GetValueOrDefault(heroId);

    public bool IsResting(string heroId) => Find(heroId)?.IsResting(player.Call.Now) == true;

    public ColiseumSettings GetRules(UserMercenary hero) => player.Call.Tables.ColiseumSettings.FindByPK(hero.EvoId) ?? throw Refusal.NotFound();

    /// <summary>Refills the hero's energy and ends his rest.</summary>
    public void Restore(string heroId) => Statuses[heroId] = CreateRested(heroId);

    public void SpendEnergy(UserMercenary hero)
    {
        Refusal.Unless(!IsResting(hero.ID), "ID_MERCENARIES_ARE_RESTING");
        var status = Statuses[hero.ID] = Find(hero.ID) ?? CreateRested(hero.ID);
        if (--status.Energy <= 0)
            status.RestUntil = player.Call.Now.AddMinutes(GetRules(hero).Cooldown);
    }

    private MercenaryStatus CreateRested(string heroId) => new() { Hp = 100, Energy = GetRules(player.GetHero(heroId)).MaxEnergy };
}
