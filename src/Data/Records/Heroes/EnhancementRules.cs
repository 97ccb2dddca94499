namespace Brask.Client.Model;

/// <summary>What a hero gains when others are used up to enhance it. The client's preview and the server count alike.</summary>
public static class EnhancementRules
{
    /// <summary>With the bonus for a shared affinity, in single precision, and truncated for each material.</summary>
    public static int GetXp(UserMercenary material, UserMercenary target)
    {
        if (RecordContext.Current.Gamedata is not { } tables || material.GetGameData() is not { } kind)
            return 0;
        var stage = tables.Evolution.FindByPK(material.EvoId);
        int xp = kind.IsIdol ? kind.SacrificeXp
            : (stage?.SacrificeXpBase ?? 0) + (tables.Rarity.FindByPK(material.Rarity)?.SacrificeXpBase ?? 0)
                + (stage?.SacrificeXpIncrease ?? 0) * (material.Level - 1);
        float bonus = HasAffinityBonus(material, target) ? tables.Constants.GetFloatConstant("enhance_affinity_bonus", 0.25f) : 0;
        return (int)((1 + bonus) * xp);
    }

    /// <returns>The price in coins.</returns>
    public static int GetPrice(UserMercenary material) => RecordContext.Current.Gamedata?.Evolution.FindByPK(material.EvoId)?.SacrificeCost ?? 0;

    public static bool HasAffinityBonus(UserMercenary material, UserMercenary target) =>
        material.GetGameData() is { } kind && kind.Affinity == target.GetGameData()?.Affinity;

    /// <summary>A copy of the hero and a lesson each raise a skill, also when the hero evolves.</summary>
    public static bool RaisesSkill(UserMercenary material, UserMercenary target) =>
        material.GetGameData() is { } kind && (kind.LevelSkill || kind.Group == target.GetGameData()?.Group);

    /// <summary>A copy of the hero makes its evolution perfect, and so do some lamps.</summary>
    public static bool MakesPerfect(UserMercenary material, UserMercenary target) =>
        material.GetGameData() is { } kind && (kind.PerfectEvo || kind.Group == target.GetGameData()?.Group);
}
