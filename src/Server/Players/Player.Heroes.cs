using Brask.Sarvik;
using Brask.Simulation;

namespace Brask.Server;

// The heroes and talismans that the player owns.
public sealed partial class Player
{
    public OwnedRecords<UserMercenary> Heroes => new(this, hero => hero.ID, hero => Tables.Mercenaries.FindByPK(hero.GID) != null);
    public OwnedRecords<Talisman> Talismans => new(this, talisman => talisman.Id, talisman => Tables.Talismans.FindByPK(talisman.Gid) != null);

    public List<UserMercenary> MainParty => [.. (Parties.Parties.FirstOrDefault()?.MercenaryIds ?? []).Select(FindHero).OfType<UserMercenary>()];

    /// <summary>Every kind of hero that the player has ever owned, with its highest rarity.</summary>
    public Dictionary<string, MercenaryCollectionInfo> Collection => State<HeroCollection>();

    internal bool HasStaleSummaries => Heroes.WasChanged || Talismans.WasChanged || Call.Store.WasChanged<UserParties>(Id);

    public UserMercenary? FindHero(string? id) => Heroes.Find(id);

    /// <exception cref="Refusal">The player doesn't own it.</exception>
    public UserMercenary GetHero(string id) => FindHero(id) ?? throw Refusal.NotFound();

    public Talisman? FindTalisman(string? id) => Talismans.Find(id);

    /// <exception cref="Refusal">The player doesn't own it.</exception>
    public Talisman GetTalisman(string id) => FindTalisman(id) ?? throw Refusal.NotFound();

    /// <returns>The owned ones among the ids, in their order.</returns>
    public List<Talisman> FindTalismans(IEnumerable<string?> ids) => [.. ids.Select(FindTalisman).OfType<Talisman>()];

    /// <summary>With the talismans that the hero wears.</summary>
    public int GetMight(UserMercenary hero) => MightUtility.GetMight(hero, FindTalismans(hero.EquippedTalismans));

    /// <summary>Gives a hero even if all places are taken: a reward is never lost. A shop checks the limit before it sells.</summary>
    /// <param name="stars">Null: the hero's base evolution.</param>
    /// <param name="rarity">Null: the hero's lowest.</param>
    public UserMercenary AddHero(string heroId, int level = 1, int? stars = null, int? rarity = null)
    {
        var row = Tables.Mercenaries.FindByPK(heroId) ?? throw new KeyNotFoundException($"The game data has no hero '{heroId}'.");
        var hero = new UserMercenary
        {
            ID = Call.NewId(),
            GID = heroId,
            Level = level,
            EvoId = Tables.Evolution.Items.Find(evolution => evolution.Level == stars)?.Id ?? row.BaseEvoId,
            Rarity = rarity ?? row.MinRarity,
            Created = DateTime.UnixEpoch.AddMilliseconds((long)(Call.NowSeconds * 1000)),
        };
        hero.CreateSkills(row.SkillIDs);
        Heroes.Add(hero);
        RecordInCollection(hero);
        Report(PlayerActivity.MercenaryProgression, new { kind = "gain", hero = heroId, rarity = hero.Rarity, stars = hero.GetEvoLevel() });
        return hero;
    }

    /// <summary>Takes heroes away for good, with the talismans that they wear.</summary>
    /// <exception cref="Refusal">One is not owned, named twice, locked or in the main party.</exception>
    public List<UserMercenary> ConsumeHeroes(List<string> ids) => ids.ConvertAll(id =>
    {
        var hero = GetHero(id);
        Refusal.Unless(!hero.Locked && !MainParty.Contains(hero), "ID_ERROR_HERO_PROTECTED");
        Heroes.Remove(hero);
        FindTalismans(hero.EquippedTalismans).ForEach(Talismans.Remove);
        Castle.MercenaryIds = Castle.MercenaryIds.Where(slot => slot.Value != id).ToDictionary();
        foreach (var feature in Call.Features)
            feature.OnHeroRemoved(this, hero);
        return hero;
    });

    /// <summary>For a shop, after it has granted a purchase.</summary>
    /// <exception cref="Refusal">The purchase has brought more heroes or talismans than there are slots.</exception>
    public void CheckRoomFor(IEnumerable<ProductDrop> drops)
    {
        var types = drops.Select(drop => drop.ConsumableType()).ToList();
        Refusal.Unless(!types.Contains(Consumables.Types.MERCENARY) || Heroes.Count <= Stat.MercInfo?.Limit, "ID_MERCENARY_INVENTORY_FULL");
        Refusal.Unless(!types.Contains(Consumables.Types.TALISMAN) || Talismans.Count <= Stat.TalismanInfo?.Limit, "ID_TALISMAN_INVENTORY_FULL");
    }

    /// <summary>To be called when a hero's kind or rarity changes. Lamps and the like are no heroes of the codex.</summary>
    public void RecordInCollection(UserMercenary hero)
    {
        if (hero.GetGameData() is { IsIdol: false, InCollection: true })
            Collection[hero.GID] = new()
            {
                MercenaryState = MercenaryCollectionInfo.STATE.HASOWNED,
                Rarity = Math.Max(hero.Rarity, Collection.GetValueOrDefault(hero.GID)?.Rarity ?? 0),
            };
    }

    /// <summary>Raises the hero's level as far as the experience and its evolution allow. At the highest level none is kept.</summary>
    public void AddHeroXp(UserMercenary hero, int xp)
    {
        var evolution = Tables.Evolution.FindByPK(hero.EvoId) ?? throw new KeyNotFoundException($"The game data has no evolution '{hero.EvoId}'.");
        (hero.Level, hero.Xp) = evolution.LevelUp(hero.Level, hero.Xp + xp);
    }

    /// <summary>Rolls the secondary stats that its rarity starts with.</summary>
    public Talisman AddTalisman(string talismanId, int stars = 1, int rarity = 0)
    {
        var row = Tables.Talismans.FindByPK(talismanId) ?? throw new KeyNotFoundException($"The game data has no talisman '{talismanId}'.");
        string[] stats = [.. Tables.TalismanSecondary.Items.Select(stat => stat.ID).Except(row.PrimaryStats)];
        Call.Random.Shuffle(stats);
        int statCount = Tables.TalismanRarityData.FindByPK(rarity)?.InitialBonus ?? 0;
        var talisman = new Talisman
        {
            Id = Call.NewId(),
            Gid = talismanId,
            Evo = stars,
            Rarity = rarity,
            Level = 1,
            SecondaryStats = [.. stats.Take(statCount).Select(id => new SimSecondaryStat { StatId = id, Level = 1 })],
        };
        Talismans.Add(talisman);
        return talisman;
    }

    /// <summary>Puts a talisman that nobody wears into its slot, which must be empty.</summary>
    public void Equip(UserMercenary hero, Talisman talisman)
    {
        int slot = talisman.GetGameData()!.SlotNumber;
        while (hero.EquippedTalismans.Count < slot)
            hero.EquippedTalismans.Add(null!);
        Refusal.Unless(talisman.EquippedOn == "", "ID_ERROR_TALISMAN_WORN");
        Refusal.Unless(string.IsNullOrEmpty(hero.EquippedTalismans[slot - 1]), "ID_ERROR_TALISMAN_SLOT_TAKEN");
        (hero.EquippedTalismans[slot - 1], talisman.EquippedOn) = (talisman.Id, hero.ID);
    }

    /// <summary>The hero as other players see it.</summary>
    public PartyMemberInfo Describe(UserMercenary hero) => new()
    {
        GID = hero.GID,
        Evo = hero.EvoId,
        Level = hero.Level,
        Name = hero.CustomName,
        Might = GetMight(hero),
        Rarity = hero.Rarity,
        IsPerfect = hero.IsPerfectEvo,
    };

    /// <summary>Keeps what the statistics repeat of heroes, talismans and the main party in step with them.</summary>
    internal void UpdateSummaries()
    {
        Stat.PartyInfo = MainParty.ConvertAll(Describe);
        (Stat.MercInfo ??= new()).Count = Heroes.Count;
        (Stat.TalismanInfo ??= new()).Count = Talismans.Count;
    }

    private sealed class HeroCollection : Dictionary<string, MercenaryCollectionInfo>;
}
