/*
 * Plays the newer talent windows from the overview to the information, unlock and upgrade windows,
 * for castle talents as well as siege skills. OpenOverview and OpenInformation open a window
 * directly, InCell and FindButton pick its buttons, and Until waits for the outcome on screen or
 * in the managers. Prices are checked as differences from a balance read beforehand, so they don't
 * depend on what the preset player owns.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Tests.Castles;

public sealed class TalentScreenTests : HubTest
{
    private const int Courtyard = 6;

    private static Castle Castle => Get<ICastleManager>().Castle;

    [Fact]
    public void A_talent_is_bought_put_in_a_room_improved_and_taken_out_again()
    {
        // Read before anything is bought: the later checks expect this less 500 for the talent,
        // then less another 800 for the upgrade.
        int coins = Stat.SoftCurrency;
        var overview = OpenOverview(new() { SlotData = Tables.CastleTalentSlots.FindByPK(Courtyard), Equip = true });

        // Its picture tells about it, but doesn't offer more than the player has.
        Tap(InCell("def_thick_walls", "Picture"));
        var information = UntilFront<TalentInformationWindowController>();
        // For a talent not yet bought the equip button can't be used, and the upgrade button is
        // not active.
        Assert.Equal((false, false), (FindButton(information, "_EquipButton").CanInteract, FindButton(information, "_UpgradeButton").Object.Active));
        PressKey(Key.Escape);
        UntilFront<TalentOverviewWindowController>();

        // The cell's buttons are looked up by object names ending in "Buttion", the windows' by
        // names ending in "Button". A corrected spelling here alone would find nothing.
        Tap(InCell("def_thick_walls", "_UnlockButtion"));
        Tap("_UnlockButton");
        Until(() => Find<TalentUnlockWindowController>() == null);
        Assert.Equal(coins - 500, Stat.SoftCurrency);

        Tap(InCell("def_thick_walls", "_EquipButtion"));
        // Opened with Equip, the overview closes by itself once a talent is chosen, so both its
        // end and the new entry for the room are awaited.
        Until(() => overview.Destroyed && Castle.Talents.Equipped[Courtyard] == "def_thick_walls");

        OpenInformation("def_thick_walls");
        Tap("_UpgradeButton");
        Tap("Improve");
        // The upgrade window and its animation are separate windows. Both must be gone before the
        // level is read and "Unequip" is tapped.
        Until(() => Find<TalentUpgradeWindowController>() == null && Find<TalentUpgradeAnimationWindowController>() == null);
        Assert.Equal("Level 2", Text("_LevelText"));

        Tap("Unequip");
        // Counts the talent in the whole castle, not just in the courtyard. The balance below then
        // shows that putting it in and taking it out cost nothing.
        Until(() => CastleHelper.GetNumberOfTimesTalentIsEquipped(Castle, "def_thick_walls") == 0);
        Assert.Equal(coins - 500 - 800, Stat.SoftCurrency);
    }

    [Fact]
    public void A_talent_that_the_server_refuses_is_taken_out_again()
    {
        OpenOverview(new() { SlotData = Tables.CastleTalentSlots.FindByPK(Courtyard), Equip = true });
        using (Refusing("/castle/save"))
        {
            Tap(InCell("def_watch_lamp", "_EquipButtion"));
            // The wait for idle stays within the using, so that the refusal is still in force
            // while the client takes the talent out again.
            Until(() => Errors.Any());
            UntilIdle();
        }

        var edits = Get<ICastleEditManager>();
        // The manager's castle and the edited local copy must both hold the former talent, with no
        // change left over that a later save could send again.
        Assert.Equal(("def_stone_guard", "def_stone_guard", false), (Castle.Talents.Equipped[Courtyard], edits.LocalCastle.Talents.Equipped[Courtyard], edits.HasChanges()));
        Assert.False(Shows("Ready: "));
    }

    [Fact]
    public void A_siege_skill_that_went_into_its_slot_is_no_longer_offered_for_it()
    {
        // A siege slot is passed as bare data with just its ID, whereas the rooms' slots come from
        // the CastleTalentSlots table.
        OpenOverview(new() { OpeningTab = TalentOverviewTabController.TabName.Attack, SlotData = new() { ID = 0 }, Equip = true });
        Tap(InCell("attack_soup", "Picture"));
        var information = UntilFront<TalentInformationWindowController>();
        Tap(FindButton(information, "_EquipButton"));
        UntilFront<TalentOverviewWindowController>();
        // InCell also finds inactive buttons. Without that the lookup would give null as soon as
        // the button is hidden, and the wait would throw instead of ending.
        Until(() => !InCell("attack_soup", "_EquipButtion").Object.Active);
    }

    [Fact]
    public void A_resting_siege_skill_is_helped_by_the_clan_or_readied_for_a_price()
    {
        // Two charges are spent, which is the full number, as the "2/2" below shows. The skill
        // then rests and can't be equipped.
        Stored(player => new AttackTalents(player).TrySpend("attack_soup") && new AttackTalents(player).TrySpend("attack_soup"));
        OpenOverview(new() { OpeningTab = TalentOverviewTabController.TabName.Attack, SlotData = new() { ID = 0 }, Equip = true });
        Until(() => !InCell("attack_soup", "_EquipButtion").Object.Active);
        Tap(InCell("attack_soup", "_ViewButtion"));

        Tap("_HelpButton");
        Until(() => Text("_HelpButton")!.StartsWith("Helpers", StringComparison.Ordinal));
        // Read after the call for help, so the difference of 20 is the price of the recharge
        // alone.
        int glass = Stat.TotalPremiumCurrency;
        Tap("_RechargeButton");
        Until(() => Text("ChargesText") == "2/2");
        Assert.Equal(glass - 20, Stat.TotalPremiumCurrency);

        Tap("_EquipButton");
        Until(() => Find<TalentOverviewWindowController>() == null);
        // Index 0 is the slot ID with which the overview was opened.
        Assert.Equal("attack_soup", Get<SiegeManager>().EquippedTalents[0]);
    }

    /// <summary>
    /// The lamp stands at the gate in both rows. At level 11 the second place still names level 12;
    /// at level 12 it is free, and the third goes on naming 18.
    /// </summary>
    [Theory]
    [InlineData(11, "Main Gate, From player level 12, From player level 18")]
    [InlineData(12, "Main Gate, Free place: open a room to fill it, From player level 18")]
    public void A_defence_has_as_many_places_as_the_players_level_opens(int level, string expected)
    {
        Stat.Level = level;
        OpenInformation("def_watch_lamp");

        var cells = Find<TalentEquippedSlotList>()!.GetInChildren<ScrollView>()!.GetVisibleCellsIterator();

        // Sorted by falling Y, so the result doesn't depend on the order in which the iterator
        // yields the cells.
        Assert.Equal(expected, string.Join(", ", cells.OrderBy(cell => -cell.Rect.Position.Y).Select(cell => cell.GetInChildren<Label>()!.Text)));
    }

    [Fact]
    public void Each_level_of_a_talent_says_what_it_does()
    {
        OpenInformation("def_watch_lamp");
        var card = Find<TalentInfoWidget>()!;
        foreach (var talent in Tables.CastleTalents.Items)
        {
            // Equal texts fall together in the set: three levels of which two read the same would
            // give 2 instead of 3.
            var texts = Enumerable.Range(1, talent.MaxLevel).Select(level =>
            {
                card.Init(new() { TalentData = new() { Id = talent.ID, Level = level }, IsDefenseTalent = true }, isUpgradeScreen: false);
                return card.Object.FindDescendant("_DescriptionText")!.Get<Label>()!.Text;
            }).ToHashSet();
            Assert.Equal(talent.MaxLevel, texts.Count);
        }
    }

    /// <summary>
    /// Finds the cell by its localized name, so the talent must be in the table and its cell in the
    /// open tab; otherwise the lookup throws.
    /// </summary>
    private static Button InCell(string talentId, string button) => Scenes.All<TalentOverviewCellController>()
        .Find(cell => cell.Object.FindDescendant("_NameText")!.Get<Label>()!.Text == Get<ILocalizationProvider>().Localize(Tables.CastleTalents.FindByPK(talentId)!.LocName))!
        .Object.FindDescendant(button, inactive: true)!.Get<Button>()!;

    private static Button FindButton(Component window, string name) => window.Object.FindDescendant(name, inactive: true)!.Get<Button>()!;

    /// <summary>
    /// Returns when the cells are there and the requests have settled. A button picked earlier
    /// could belong to a cell that is about to be redrawn.
    /// </summary>
    private TalentOverviewWindowController OpenOverview(TalentOverviewWindowController.Config config)
    {
        var window = Open<TalentOverviewWindowController>(Const.CASTLE_MANAGEMENT_TALENT_LIST_WINDOW_PREFAB, UILayer.POPUP, overview => overview.Init(config));
        Until(() => Find<TalentOverviewCellController>() != null);
        // The siege's answer redraws the cells.
        UntilIdle();
        return window;
    }

    /// <summary>
    /// The widget's data is built from the local castle at the moment of opening, so earlier
    /// purchases and equipment show in it.
    /// </summary>
    private void OpenInformation(string talentId) => Open<TalentInformationWindowController>(
        Const.CASTLE_MANAGEMENT_TALENT_VIEW_WINDOW_PREFAB,
        UILayer.POPUP,
        window => window.Init(TalentWidgetConfig.Create(Get<ICastleEditManager>().LocalCastle, Tables.CastleTalents.FindByPK(talentId)!), null, null));
}
