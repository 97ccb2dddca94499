using System.Globalization;

namespace Brask.Server;

/// <summary>
/// The charges of a player's attack talents. A talent without a stat has them all. One that has spent its last charge
/// rests, and its stat already shows the full charges that it will return with.
/// </summary>
public sealed class AttackTalents(Player player)
{
    /// <summary>The stored stats, without those whose rest is over.</summary>
    public Dictionary<string, TalentStat> Stats
    {
        get
        {
            var stats = player.State<AttackTalentStats>();
            foreach (var (id, _) in stats.Where(entry => !entry.Value.CanRecover(player.Call.Now, entry.Key)).ToList())
                stats.Remove(id);
            return stats;
        }
    }

    /// <returns>The stored stat; null for a talent that has all its charges.</returns>
    public TalentStat? Find(string talentId) => Stats.GetValueOrDefault(talentId);

    /// <summary>Gives all charges back and ends the rest.</summary>
    public void Restore(string talentId) => Stats.Remove(GetRules(talentId).ID);

    /// <exception cref="Refusal">It is no attack talent, or the player has not unlocked it.</exception>
    public AttackTalentData GetRules(string talentId) =>
        player.Call.Tables.AttackTalents.FindByPK(new CastleRules(player).GetUnlockedTalent(talentId).ID) ?? throw Refusal.NotFound();

    public int GetCharges(string talentId) => Find(talentId) switch
    {
        null => GetRules(talentId).Charges,
        var stat => stat.IsResting(player.Call.Now) ? 0 : stat.Charges,
    };

    /// <returns>False if there is no charge to spend.</returns>
    public bool TrySpend(string talentId)
    {
        var rules = GetRules(talentId);
        int left = GetCharges(talentId) - 1;
        if (left > 0)
            Stats[talentId] = new() { Charges = left };
        else if (left == 0)
            Stats[talentId] = new() { Charges = rules.Charges, Cooldown = player.Call.Now.AddSeconds(int.Parse(rules.Cooldown, CultureInfo.InvariantCulture)) };
        return left >= 0;
    }

    /// <summary>Gives charges back that a siege has not used after all, unless the talent has recovered meanwhile.</summary>
    public void Return(string talentId, int count)
    {
        if (count <= 0 || Find(talentId) == null)
            return;
        int charges = GetCharges(talentId) + count;
        if (charges < GetRules(talentId).Charges)
            Stats[talentId] = new() { Charges = charges };
        else
            Stats.Remove(talentId);
    }

    internal void LimitTimes()
    {
        var call = player.Call;
        double longest = call.Tables.AttackTalents.Items.Max(row => double.Parse(row.Cooldown, CultureInfo.InvariantCulture));
        foreach (var stat in player.State<AttackTalentStats>().Values)
        {
            stat.Cooldown = call.Limit(stat.Cooldown, TimeSpan.FromSeconds(longest));
            stat.HelpCooldown = call.Limit(stat.HelpCooldown, ClanHelp.TalentRequestLifetime);
        }
    }

    private sealed class AttackTalentStats : Dictionary<string, TalentStat>;
}
