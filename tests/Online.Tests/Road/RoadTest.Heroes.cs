using Brask.Client.Model;
using Brask.Sarvec.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Road;

// Summoning heroes and raising those of the party.
public abstract partial class RoadTest
{
    private const int OilForLamp = 3, GlassForLamp = 100, PartySize = 3;

    private static List<UserMercenary> Party => [.. Get<PartyManager>().GetMainParty(includeEmpty: false).OfType<UserMercenary>()];

    /// <summary>The three who fight best, each a different hero.</summary>
    private static List<UserMercenary> Strongest =>
        [.. Heroes.Where(hero => !hero.GetGameData()!.IsIdol).OrderByDescending(GetPotential).DistinctBy(hero => hero.GetGameData()!.Group).Take(PartySize)];

    /// <summary>Those who can be used up: first the lamps of experience, then the plainest heroes.</summary>
    private static List<UserMercenary> Spares =>
    [
        .. Heroes.Except(Strongest).Except(Party).Where(hero => hero is { Locked: false, CastleEquipped: false } && !hero.HasEquippedTalismans())
            .OrderByDescending(hero => hero.GetGameData()!.IsIdol).ThenBy(hero => hero.Level).ThenBy(hero => hero.Rarity),
    ];

    /// <summary>Those who can give up a star: Star Lamps, then whoever has come furthest.</summary>
    private static IEnumerable<UserMercenary> Candidates => Spares.Where(spare => spare.GetGameData() is { IsIdol: false } or { SacrificeXp: 0 })
        .OrderByDescending(spare => spare.GetGameData()!.IsIdol).ThenByDescending(spare => spare.Level);

    protected void Summon()
    {
        while (Get<InventoryManager>().GetQuantity("item_lamp_oil") >= OilForLamp)
            Summon("oil_lamp");
        while (Stat.TotalPremiumCurrency >= GlassForLamp)
            Summon("calling_lamp");
    }

    protected void RaiseParty()
    {
        foreach (var hero in Strongest)
        {
            while (Raise(hero))
                continue;
        }
    }

    /// <summary>Fills the free slots of the party, and raises what it wears while there are coins to spare.</summary>
    protected void EquipParty()
    {
        foreach (var hero in Strongest)
        {
            var worn = WornTalismans.BySlot(hero);
            var talismans = Get<TalismanManager>().GetAllTalismans();
            foreach (int slot in talismans.Where(talisman => talisman.EquippedOn == "").Select(talisman => talisman.GetGameData()!.SlotNumber).Distinct().Except(worn.Keys).Order())
                OpenTalismans(hero, slot, () => TapTalismanButton("_EquipButton"));
            foreach (int slot in WornTalismans.BySlot(hero).Where(worn => worn.Value.Level < 4).Select(worn => worn.Key))
            {
                if (Stat.SoftCurrency > 4000)
                    OpenTalismans(hero, slot, RaiseTalisman);
            }
        }
    }

    /// <returns>Whether the hero, or another who shall be given up for its next star, is stronger now.</returns>
    private bool Raise(UserMercenary hero)
    {
        if (!IsAtLimit(hero))
            return Enhance(hero);
        if (CanEvolve(hero))
            return Evolve(hero);
        return hero.GetEvoLevel() > 1 && Stat.SoftCurrency > 2000
            && Candidates.FirstOrDefault(spare => spare.GetEvoLevel() == hero.GetEvoLevel() - 1) is { } material
            && Raise(material);
    }

    private static int GetMight(UserMercenary hero) => MightUtility.GetMight(hero, Get<TalismanManager>().GetTalismansByIds(hero.EquippedTalismans));

    /// <summary>A rarer hero is worth the effort, unless the others are far ahead.</summary>
    private static int GetPotential(UserMercenary hero) => GetMight(hero) * (10 + hero.Rarity) / 10;

    /// <summary>Star Lamps, and heroes who have come some way, serve better for a star.</summary>
    private static bool IsWorthItsExperience(UserMercenary spare) => spare is { Level: < 5, GID: not "idol_star" } && spare.GetEvoLevel() == 1;

    private static bool IsAtLimit(UserMercenary hero) => hero.GetGameData()!.IsIdol || hero.Level >= Tables.Evolution.FindByPK(hero.EvoId)!.MaxLevel;

    private static List<UserMercenary> GetEvolutionMaterials(UserMercenary hero) =>
        Tables.Evolution.FindByPK(Tables.Evolution.FindByPK(hero.EvoId)!.NextId) is not { } next ? []
        : [.. Candidates.Where(spare => spare != hero && spare.GetEvoLevel() >= next.RequiredMercenaryEvolution).OrderBy(spare => spare.Level).Take(next.RequiredMercenaryNumber)];

    private static bool CanEvolve(UserMercenary hero) =>
        Tables.Evolution.FindByPK(Tables.Evolution.FindByPK(hero.EvoId)!.NextId) is { } next
        && GameCurrency.UserCanBuy(next.RequiredItems)
        && GetEvolutionMaterials(hero).Count == next.RequiredMercenaryNumber;

    private void Summon(string lamp)
    {
        int heroes = Heroes.Count;
        if (Find<GachaListController>() == null)
            Visit("Summon");
        Until(() => Scenes.Find("cell_" + lamp) != null, "the lamps");
        Tap("cell_" + lamp);
        Tap("_BuyButton");
        Until(() => Find<GachaRaycaster>() is { IsArmed: true });
        // Rubbing the lamp wakes who sleeps in it.
        while (Find<GachaSummaryController>() == null)
        {
            Hand.PressAt(new(Screen.Width / 2, Screen.Height / 2));
            Hand.MoveTo(new((Screen.Width / 2) + 200, Screen.Height / 2));
            Hand.Release();
            Frame(10);
        }

        Tap("ID_CONTINUE");
        Settle();
        Until(() => Heroes.Count == heroes + 1);
        Note($"summoned {Heroes[^1].GID}");
    }

    private void OpenPage(UserMercenary hero)
    {
        if (Front is CharacterInfoController && Find<CharacterInfoController>()!.WinConfig is CharacterInfoController.Config { UserMercenary: { } shown } && shown == hero)
            return;
        Visit("Heroes");
        TapCard(UntilFront<CardCollectionController>(), card => card.UserMercenary == hero);
        UntilFront<CharacterInfoController>();
        Settle();
    }

    /// <returns>False if there is nothing to give him.</returns>
    private bool Enhance(UserMercenary hero)
    {
        var materials = Spares.Except(GetEvolutionMaterials(hero)).Where(spare => spare != hero && IsWorthItsExperience(spare)).Take(8).ToList();
        if (materials.Count == 0 || Stat.SoftCurrency < 60 * materials.Count)
            return false;
        OpenPage(hero);
        Tap("EnhanceTile");
        Settle();
        foreach (var material in materials)
            TapCard(Find<EnhanceTab>()!, card => card.UserMercenary == material);
        int level = hero.Level;
        Tap("_EnhanceButton");
        CloseSummary<EnhanceSummaryController>();
        Settle();
        Note($"{hero.GID} from level {level} to {hero.Level} for {materials.Count} heroes");
        return true;
    }

    private bool Evolve(UserMercenary hero)
    {
        var materials = GetEvolutionMaterials(hero);
        OpenPage(hero);
        Tap("ID_HERO_TAB_EVOLVE");
        Settle();
        foreach (var (place, material) in materials.Index())
        {
            Tap(Scenes.All<CardSelectionButton>()[place].Get<Control>()!);
            TapCard(UntilFront<SingleCharacterSelectionController>(), card => card.UserMercenary == material);
            UntilFront<CharacterInfoController>();
        }

        Tap(Scenes.Find("_ButtonGroup")!.GetInChildren<ButtonBaseController>()!);
        Until(() =>
        {
            // The last of his name will be missed.
            Press("Send home");
            return Find<SkillUnlockWindowController>() != null || Scenes.Find("_ContinueButton") is { ActiveInTree: true };
        });
        if (Find<SkillUnlockWindowController>() != null)
            Tap("ID_BUTTON_CONTINUE");
        CloseSummary<EvolveSummaryController>();
        Settle();
        Note($"{hero.GID} evolved to {hero.EvoId}");
        return true;
    }

    private void OpenTalismans(UserMercenary hero, int slot, Action act)
    {
        OpenPage(hero);
        Tap("ID_HERO_TAB_TALISMANS");
        Until(() => Find<TalismanLayoutWidget>()?.GetButtonById(slot) != null);
        Settle();
        Tap(Find<TalismanLayoutWidget>()!.GetButtonById(slot)!.Get<Control>()!);
        var window = UntilFront<TalismanSelectionController>();
        Settle();
        act();
        Settle();
        Note($"{hero.GID} wears {WornTalismans.BySlot(hero)[slot].Gid} of level {WornTalismans.BySlot(hero)[slot].Level} in slot {slot}");
        PressKey(Key.Escape);
        Settle();
    }

    private void RaiseTalisman()
    {
        Tap(Find<TalismanSelectionController>()!.Object.FindDescendant("_TalismanLayoutContainer")!.FindDescendant("_UpgradeButton")!.Get<Control>()!);
        var popup = UntilFront<TalismanUpgradeController>().Object;
        // Several tries are only offered where one may fail.
        Tap((popup.FindDescendant("_MultipleUpgradeButton") ?? popup.FindDescendant("_UpgradeButton"))!.Get<Control>()!);
        PressKey(Key.Escape);
        Settle();
        if (Find<TalismanUpgradeController>() != null)
            PressKey(Key.Escape);
    }

    private void TapTalismanButton(string name) =>
        Tap(Find<TalismanSelectionController>()!.GetInChildren<ScrollView>()!.GetCellByIndex(0)!.Object.FindDescendant(name)!.Get<Control>()!);
}
