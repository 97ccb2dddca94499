namespace Brask.Server;

/// <summary>Makes players.</summary>
public static class PlayerFactory
{
    /// <summary>A guest still chooses his name. Nobody asks veterans, so they get names that tell them apart.</summary>
    public static Player Create(ServerCall call, PlayerPreset preset) => Create(
        call,
        PlayerTemplates.For(call, preset),
        preset,
        preset == PlayerPreset.Veteran ? Nicknames.GetFree(call, MadeUpWords.Mark("Keeper")) : MadeUpWords.Mark("Guest"),
        null);

    /// <summary>Makes a further made-up player; those of content/server/players.json exist from the start.</summary>
    public static Player Create(ServerCall call, MadeUpPlayer row) =>
        Create(call, PlayerTemplates.For(call, row), PlayerPreset.MadeUp, MadeUpWords.Mark(row.Name), row);

    private static Player Create(ServerCall call, PlayerTemplate template, PlayerPreset preset, string name, MadeUpPlayer? madeUp)
    {
        var player = AddUser(call, name, madeUp);
        using var scope = player.UseAsRecordOwner();
        player.SetLevel(call.Tables.PlayerExperience.FindByPK(template.Level)!);
        player.UnlockedAchievements.UnionWith(template.Completed);
        AddHeroes(player, template);
        AddTalismans(player, template);
        AddItems(player, template);
        BuildCastle(player, template.Castle);
        player.UpdateSummaries();
        foreach (var feature in call.Features)
            feature.SetUpPlayer(player, preset);
        return player;
    }

    private static Player AddUser(ServerCall call, string name, MadeUpPlayer? madeUp)
    {
        string id = call.NewId();
        call.Store.Put(id, new User { Id = id, Nickname = Nicknames.WithCode(call, name), Guest = madeUp == null, CreatedAt = (int)call.NowSeconds });
        if (madeUp != null)
            call.Store.Put(id, madeUp);
        return call.GetPlayer(id);
    }

    private static void AddHeroes(Player player, PlayerTemplate template)
    {
        foreach (var hero in template.Heroes.Select(HeroTemplate.Parse))
            player.AddHero(hero.Id, hero.Level, hero.Stars, hero.Rarity);
        player.Parties.Parties.Add(new() { MercenaryIds = template.Party.ConvertAll(index => player.Heroes[index].ID) });
        player.Stat.MercInfo = new() { Limit = template.HeroSlots };
    }

    private static void AddTalismans(Player player, PlayerTemplate template)
    {
        foreach (string talisman in template.Talismans)
            player.Grant(talisman);
        foreach (var (kind, talismans) in template.Worn)
        {
            foreach (string talisman in talismans)
                player.Equip(FirstOfKind(player, kind), player.Talismans[template.Talismans.IndexOf(talisman)]);
        }
        player.Stat.TalismanInfo = new() { Limit = template.TalismanSlots };
    }

    private static void AddItems(Player player, PlayerTemplate template)
    {
        player.Inventory.ID = player.Id;
        foreach (var (key, quantity) in template.Currencies.Concat(template.Items))
            player.Grant(key, quantity);
    }

    private static void BuildCastle(Player player, PlayerTemplate.CastleTemplate template)
    {
        var (castle, tables) = (player.Castle, player.Call.Tables);
        var slots = tables.Constants.GetIntListConstant("default_unlocked_talent_slots") ?? [];
        castle.CastleName = template.Name;
        foreach (int slot in slots)
            castle.Talents.Equipped[slot] = tables.Constants.GetStringConstant("empty_talent_slot_id", null) ?? "";
        foreach (var (slot, kind) in slots.Where(slot => tables.CastleTalentSlots.FindByPK(slot)?.Type == CastleRules.HeroSlotType).Zip(template.Defenders))
        {
            var defender = FirstOfKind(player, kind);
            castle.MercenaryIds[slot] = defender.ID;
            defender.CastleEquipped = true;
        }
    }

    private static UserMercenary FirstOfKind(Player player, string kind) => player.Heroes.First(hero => hero.GID == kind);
}
