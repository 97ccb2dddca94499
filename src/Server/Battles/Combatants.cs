namespace Brask.Server;

/// <summary>Who may fight, and how a player looks as someone else's opponent.</summary>
internal static class Combatants
{
    /// <param name="feature">A row of the table "featureunlock".</param>
    public static bool HasFeature(this Player player, string feature) =>
        player.Stat.Level >= GetRequiredLevel(player.Call, feature);

    /// <inheritdoc cref="HasFeature"/>
    public static void RequireFeature(this Player player, string feature) => Refusal.Unless(player.HasFeature(feature), "ID_ERROR_LEVEL_TOO_LOW");

    /// <returns>The first <paramref name="maxSize"/> heroes.</returns>
    /// <exception cref="Refusal">There is none, one is named twice, or the player doesn't own one.</exception>
    public static List<UserMercenary> GetBattleParty(this Player player, IEnumerable<string?> ids, int maxSize)
    {
        var party = ids.Take(maxSize).Select(id => player.GetHero(id ?? "")).ToList();
        Refusal.Unless(party.Count > 0 && party.Distinct().Count() == party.Count, "ID_PARTY_SETUP_IS_NOT_VALID");
        return party;
    }

    /// <summary>The player and each of the heroes gain the same experience.</summary>
    public static void AddBattleXp(this Player player, List<UserMercenary> party, int xp)
    {
        party.ForEach(hero => player.AddHeroXp(hero, xp));
        player.AddXp(xp);
    }

    /// <returns>Copies of the heroes, with their might, and of the talismans that they wear.</returns>
    public static (List<UserMercenary> Heroes, List<Talisman> Talismans) Snapshot(this Player owner, IEnumerable<UserMercenary> heroes)
    {
        var copies = heroes.Select(ServerJson.Copy).ToList();
        copies.ForEach(hero => hero.Might = owner.GetMight(hero));
        return (copies, ServerJson.Copy(owner.FindTalismans(copies.SelectMany(hero => hero.EquippedTalismans))));
    }

    /// <returns>All other players who have the feature, those whose main party is closest to the might first.</returns>
    public static IEnumerable<PlayerSummary> RivalsNear(this Player player, int might, string feature)
    {
        int minLevel = GetRequiredLevel(player.Call, feature);
        return player.Call.Summaries()
            .Where(other => other.Id != player.Id && other.Might > 0 && (other.IsMadeUp || other.Level >= minLevel))
            .OrderBy(other => Math.Abs(other.Might - might));
    }

    public static int GetMainPartyMight(this Player player) => player.Stat.PartyInfo.Sum(hero => hero.Might);

    public static Dictionary<int, UserMercenary> BySlot(this List<UserMercenary> party) => party.Index().ToDictionary(slot => slot.Index, slot => slot.Item);

    private static int GetRequiredLevel(ServerCall call, string feature) => call.Tables.FeatureUnlock.FindByPK(feature)?.LevelRequirement ?? 0;
}
