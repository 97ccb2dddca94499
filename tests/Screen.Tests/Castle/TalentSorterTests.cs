/*
 * Checks the order in which TalentSortHelper lists talents, without opening a window. Create turns
 * the table's talents into widget data for a given castle, the sorter filters and orders them, and
 * Join writes their IDs as one string, so a single comparison covers both which talents appear and
 * where.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Tests.Castles;

public sealed class TalentSorterTests() : OnlineTest(PlayerPreset.Veteran)
{
    // The veteran's lamps stand at the gate, the guards in the courtyard, the master in the keep. The walls are for sale.
    private const int Gate = 3, Courtyard = 6, Keep = 15;

    /// <summary>
    /// Without a slot the whole kind is listed. With one, talents that don't fit are left out: the
    /// gate's list lacks the master, and the keep's has nobody else.
    /// </summary>
    [Theory]
    [InlineData(true, null, "def_watch_lamp def_stone_guard lead_good_master def_thick_walls")]
    [InlineData(true, Gate, "def_watch_lamp def_stone_guard def_thick_walls")]
    [InlineData(true, Courtyard, "def_stone_guard def_watch_lamp def_thick_walls")]
    [InlineData(true, Keep, "lead_good_master")]
    [InlineData(false, null, "attack_pebbles attack_espionage attack_soup")]
    [InlineData(false, 0, "attack_soup attack_pebbles")]
    public void Talents_are_listed_for_a_slot_or_all_by_their_state(bool isDefense, int? slotId, string expected)
    {
        Get<SiegeManager>().EquipAttackTalent(1, "attack_soup");

        // Null asks for the list without a slot. Room slots are table rows, while a siege slot
        // needs just its ID.
        var slot = slotId == null ? null : isDefense ? Tables.CastleTalentSlots.FindByPK(slotId.Value) : new() { ID = slotId.Value };

        Assert.Equal(expected, Sort(isDefense, slot, Get<ICastleEditManager>().LocalCastle));
    }

    [Fact]
    public void What_the_player_lacks_comes_in_the_order_in_which_it_can_be_unlocked_and_a_former_list_stays()
    {
        var before = TalentSortHelper.BuildTalentSorter(isDefense: true, null).SortTalents(Create(isDefense: true, new Castle()));
        Assert.Equal("def_watch_lamp def_thick_walls def_stone_guard lead_good_master", Join(before));

        // The siege list has three entries. If the sorter handed out one reused list, the count
        // below would no longer be 4.
        _ = Sort(isDefense: false, null, new Castle());

        Assert.Equal(4, before.Count);
    }

    private static string Sort(bool isDefense, CastleTalentSlotsData? slot, Castle castle) =>
        Join(TalentSortHelper.BuildTalentSorter(isDefense, slot).SortTalents(Create(isDefense, castle)));

    /// <summary>
    /// The inequality keeps the wanted kind: with isDefense true, a talent passes if IsAttackTalent
    /// is false.
    /// </summary>
    private static List<TalentWidgetConfig> Create(bool isDefense, Castle castle) =>
        [.. Tables.CastleTalents.Items.Where(talent => talent.IsAttackTalent != isDefense).Select(talent => TalentWidgetConfig.Create(castle, talent))];

    private static string Join(List<TalentWidgetConfig> talents) => string.Join(' ', talents.Select(talent => talent.TalentData!.Id));
}
