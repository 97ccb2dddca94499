/*
 * Spends what the player has earned on his heroes: lamps bring new ones, HeroPlan decides who is
 * enhanced or evolved with which others, and talismans fill the free slots. Improve calls Summon,
 * RaiseParty and EquipParty in this order, so new heroes are there before the plan is made. The
 * private methods each carry out one such step on the screens, reaching the hero through OpenPage
 * and noting the result in the diary. They wait for windows and for the model to change, because a
 * tap does not take effect at once.
 */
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
    /// <summary>
    /// The stock below which a lamp is left alone. The loops in Summon end only because each
    /// summoning lowers the stock they read again.
    /// </summary>
    private const int OilForLamp = 3, GlassForLamp = 100;

    /// <summary>
    /// Read from the manager at each use, so it follows changes of the party. Empty places and
    /// entries that are not the player's own heroes are left out.
    /// </summary>
    private static List<UserMercenary> Party => [.. Get<PartyManager>().GetMainParty(includeEmpty: false).OfType<UserMercenary>()];

    protected void Summon()
    {
        while (Get<InventoryManager>().GetQuantity("item_lamp_oil") >= OilForLamp)
            Summon("oil_lamp");
        while (Stat.TotalPremiumCurrency >= GlassForLamp)
            Summon("calling_lamp");
    }

    protected void RaiseParty()
    {
        foreach (var hero in HeroPlan.Strongest)
        {
            // The plan is asked again after every step, since a step uses up materials and changes
            // the hero, which makes an earlier answer stale. Null means nothing more can be done
            // for him.
            while (HeroPlan.FindNextStep(hero) is { } step)
            {
                if (step.IsEvolution)
                    Evolve(step.Hero, step.Materials);
                else
                    Enhance(step.Hero, step.Materials);
            }
        }
    }

    /// <summary>Fills the free slots of the party, and raises what it wears while there are coins to spare.</summary>
    protected void EquipParty()
    {
        foreach (var hero in HeroPlan.Strongest)
        {
            var worn = WornTalismans.BySlot(hero);
            var talismans = Get<TalismanManager>().GetAllTalismans();
            // Slots for which an unworn talisman exists and which this hero has free, each once
            // and in ascending order. Unworn talismans for 1, 3, 3 and 5 with slot 1 already
            // filled give 3 and 5. The talismans are fetched per hero, so one given to the hero
            // before is no longer offered.
            foreach (int slot in talismans.Where(talisman => talisman.EquippedOn == "").Select(talisman => talisman.GetGameData()!.SlotNumber).Distinct().Except(worn.Keys).Order())
                OpenTalismans(hero, slot, () => TapTalismanButton("_EquipButton"));
            // Reads the worn talismans again to include those just put on. Each one below level 4
            // gets one visit per call.
            foreach (int slot in WornTalismans.BySlot(hero).Where(worn => worn.Value.Level < 4).Select(worn => worn.Key))
            {
                // Checked before every raise, as the one before has cost coins. With exactly 4000
                // left he stops.
                if (Stat.SoftCurrency > 4000)
                    OpenTalismans(hero, slot, RaiseTalisman);
            }
        }
    }

    private void Summon(string lamp)
    {
        int heroes = Heroes.Count;
        // Stays on the list if it is already open, so several lamps in a row need only one visit.
        if (Find<GachaListController>() == null)
            Visit("Summon");
        Until(() => Scenes.Find("cell_" + lamp) != null, "the lamps");
        Tap("cell_" + lamp);
        Tap("_BuyButton");
        // Strokes made before the lamp is armed would be lost, so the first waits for it.
        Until(() => Find<GachaRaycaster>() is { IsArmed: true });
        // Rubbing the lamp wakes who sleeps in it.
        while (Find<GachaSummaryController>() == null)
        {
            Hand.PressAt(new(Screen.Width / 2, Screen.Height / 2));
            // A stroke of 200 pixels to the right from the middle of the screen, repeated every
            // ten frames until the summary appears.
            Hand.MoveTo(new((Screen.Width / 2) + 200, Screen.Height / 2));
            Hand.Release();
            Frame(10);
        }

        Tap("ID_CONTINUE");
        Settle();
        // With 12 heroes before, this waits for the thirteenth. Only then does the last entry of
        // the list name the new one.
        Until(() => Heroes.Count == heroes + 1);
        Note($"summoned {Heroes[^1].GID}");
    }

    private void OpenPage(UserMercenary hero)
    {
        // Saves the way through the hub when this hero's page is already in front. A page of
        // another hero, or a window above it, leads through the collection again.
        if (Front is CharacterInfoController && Find<CharacterInfoController>()!.WinConfig is CharacterInfoController.Config { UserMercenary: { } shown } && shown == hero)
            return;
        Visit("Heroes");
        TapCard(UntilFront<CardCollectionController>(), card => card.UserMercenary == hero);
        UntilFront<CharacterInfoController>();
        Settle();
    }

    private void Enhance(UserMercenary hero, List<UserMercenary> materials)
    {
        OpenPage(hero);
        Tap("EnhanceTile");
        Settle();
        foreach (var material in materials)
            TapCard(Find<EnhanceTab>()!, card => card.UserMercenary == material);
        // Kept before the tap, because the same hero object carries the new level afterwards and
        // the diary names both.
        int level = hero.Level;
        Tap("_EnhanceButton");
        CloseSummary<EnhanceSummaryController>();
        Settle();
        Note($"{hero.GID} from level {level} to {hero.Level} for {materials.Count} heroes");
    }

    private void Evolve(UserMercenary hero, List<UserMercenary> materials)
    {
        OpenPage(hero);
        Tap("ID_HERO_TAB_EVOLVE");
        Settle();
        // The index of a material is also the index of its selection button, so the order of the
        // list matters. The buttons are looked up again in each pass, after the choice has led
        // back to the hero's page.
        foreach (var (place, material) in materials.Index())
        {
            Tap(Scenes.All<CardSelectionButton>()[place].Get<Control>()!);
            TapCard(UntilFront<SingleCharacterSelectionController>(), card => card.UserMercenary == material);
            UntilFront<CharacterInfoController>();
        }

        Tap(Scenes.Find("_ButtonGroup")!.GetInChildren<ButtonBaseController>()!);
        // The condition also acts: on each check it confirms the farewell if that question is
        // open. It is met by either ending, the window for an unlocked skill or the continue
        // button.
        Until(() =>
        {
            // The last of his name will be missed.
            Press("Send home");
            return Find<SkillUnlockWindowController>() != null || Scenes.Find("_ContinueButton") is { ActiveInTree: true };
        });
        // Not every evolution unlocks a skill. If one did, its window must be closed before the
        // summary can be.
        if (Find<SkillUnlockWindowController>() != null)
            Tap("ID_BUTTON_CONTINUE");
        CloseSummary<EvolveSummaryController>();
        Settle();
        Note($"{hero.GID} evolved to {hero.EvoId}");
    }

    /// <summary>
    /// Runs the given action while the talisman selection for the slot is open, and closes the
    /// selection afterwards. The action must leave something worn in that slot, since the note
    /// looks it up there.
    /// </summary>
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
        // One Escape may not be enough to close the popup. The second is pressed only if it is
        // still there, because OpenTalismans closes the selection itself.
        if (Find<TalismanUpgradeController>() != null)
            PressKey(Key.Escape);
    }

    /// <summary>
    /// Takes the first talisman of the list without comparing it with others, so the list must have
    /// at least one cell.
    /// </summary>
    private void TapTalismanButton(string name) =>
        Tap(Find<TalismanSelectionController>()!.GetInChildren<ScrollView>()!.GetCellByIndex(0)!.Object.FindDescendant(name)!.Get<Control>()!);
}
