namespace Brask.Server;

/// <summary>The modifiers that a player has from boost items, and those that run for everybody.</summary>
internal static class Boosts
{
    public static IEnumerable<ModifierData> Active(Player player) => player.Stat.Modifiers
        .Where(boost => boost.Value > player.Call.NowSeconds)
        .Select(boost => player.Call.Tables.ConsumableModifiers.FindByPK(boost.Key)?.ModifierId)
        .Concat(SeasonCalendar.Running(player.Call, SeasonCalendar.Modifier).Select(season => season.RowId))
        .Select(id => player.Call.Tables.Modifiers.FindByPK(id))
        .OfType<ModifierData>();

    /// <summary>Grants a battle's earnings. What a boost adds is part of a drop's quantity, and also named as its bonus.</summary>
    public static List<ProductDrop> GrantBoosted(this Player player, IEnumerable<GamedataKeyValueStringInteger> rewards)
    {
        var buffs = Active(player).SelectMany(boost => boost.CurrencyBuffs).ToList();
        List<ProductDrop> drops = [];
        foreach (var reward in rewards)
        {
            int bonus = reward.GetValue() * buffs.Where(buff => buff.Key == reward.Key).Sum(buff => buff.GetValue()) / 100;
            var granted = player.Grant(reward.Key, reward.GetValue() + bonus);
            granted.ForEach(drop => drop.Bonus = bonus);
            drops.AddRange(granted);
        }
        return drops;
    }
}
