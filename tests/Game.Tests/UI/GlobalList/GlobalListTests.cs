/*
 * Tests selecting entries in GlobalListController, with the test class itself as the listener.
 * What the listener hears goes into told: an entry going on or off, then the ids now selected, or
 * nobody for an empty list. Init fills the list and runs a frame so that cells exist; Click then
 * calls the callback a NumberedChoice was given, with no press involved. Selected sees just the
 * cells in view, while the slot count covers the whole selection.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.GlobalList;

public sealed class GlobalListTests : UITest, IGlobalListListenerSpecialBehaviour
{
    private readonly List<string> told = [];
    private readonly GlobalListController list;
    private List<string> newest = [];

    public GlobalListTests()
    {
        list = Place<GlobalListController>("Tests/Choosing");
        Frame(2);
        list.SetScrollViewLineCount(1);
    }

    public override void Dispose()
    {
        // OwnClick is static and would otherwise reach into the next test.
        NumberedChoice.OwnClick = null;
        base.Dispose();
    }

    [Fact]
    public void Several_can_be_selected_up_to_a_limit()
    {
        Init(count: 30, isMultiple: true, maxSlots: 3, "id1", "id25");
        // id25 is selected too, as the count shows, but has no cell in view yet.
        Assert.Equal(["id1"], Selected());
        Assert.Equal("2/3", Count());
        Click(0);
        // The three slots are taken by now, so this click changes and tells nothing; it works
        // after id1 has made room.
        Click(2);
        Assert.Equal(["id1 on", "id0 on", "id1 id25 id0"], told);
        Click(1);
        Click(2);
        Assert.Equal(["id0", "id2"], Selected());
        Assert.Equal(["id1 off", "id25 id0", "id2 on", "id25 id0 id2"], told[3..]);

        // Cells are used again for other entries: each shows its own state.
        list.ScrollView.ScrollToIndex(25, immediate: true);
        Frame();
        Assert.Equal(["id25"], Selected());
        told.Clear();
        list.ClearSelectedCards(triggerCallback: true);
        // Only id25 is in view, so it alone is told off, although id0 and id2 lose their selection
        // too.
        Assert.Equal(["id25 off", ""], told);
        Assert.Equal("0/3", Count());
        list.ScrollView.ScrollToIndex(0, immediate: true);
        Frame();
        Assert.Empty(Selected());
    }

    [Fact]
    public void A_single_selection_moves_and_the_entry_does_its_own_too()
    {
        NumberedChoice.OwnClick = (id, number) => told.Add($"{id} itself at {number}");
        Init(count: 3, isMultiple: false, maxSlots: 0);
        Click(1);
        Click(2);
        Click(2);
        Assert.Equal(["id2"], Selected());
        // The old entry goes off before the new one goes on, and the entry's own click comes last.
        Assert.Equal(["id1 on", "id1", "id1 itself at 1", "id1 off", "id2 on", "id2", "id2 itself at 2"], told[..7]);
        told.Clear();
        Init(count: 0, isMultiple: false, maxSlots: 0);
        Assert.Equal(["nobody"], told);
    }

    [Fact]
    public void What_was_selected_can_be_preselected_next_time()
    {
        Init(count: 3, isMultiple: true, maxSlots: 3);
        Click(1);
        // This is the very list the callback handed over; if Init emptied it before reading the
        // ids, id1 would be lost.
        Init(count: 3, isMultiple: true, maxSlots: 3, newest);
        Assert.Equal(["id1"], Selected());
    }

    void IGlobalListListener.OnSelectionChange(List<string> selectedIds)
    {
        newest = selectedIds;
        told.Add(string.Join(' ', selectedIds));
    }

    void IGlobalListListener.NocardTrigger() => told.Add("nobody");

    void IGlobalListListenerSpecialBehaviour.DoListenerSpecialBehaviour(object clickedObject, bool isSelected, int buttonId) =>
        told.Add($"{((NumberedChoice)clickedObject).GetObjectId()} {(isSelected ? "on" : "off")}");

    private void Init(int count, bool isMultiple, int maxSlots, params List<string> equipped)
    {
        list.Init(new()
        {
            ObjConfigs = [.. Enumerable.Range(0, count).Select(i => new GlobalListController.ObjectConfig { ObjPrefab = "Tests/NumberedChoice", ObjConfig = $"id{i}" })],
            EquippedIds = equipped,
            IsMultipleSelect = isMultiple,
            MaxSlots = maxSlots,
            ClickEvent = GlobalListController.ClickType.Both,
            Callback = this,
        });
        Frame();
    }

    private void Click(int index) => ((NumberedChoice)list.GetButtonById(index)!).Clicked!($"id{index}", index);

    private IEnumerable<string> Selected() => list.ScrollView.GetVisibleCellsIterator()
        .OfType<NumberedChoice>().Where(entry => entry.IsSelected).Select(entry => entry.GetObjectId()).Order();

    private string Count() => list.Object.FindDescendant("_SlotCount")!.Get<Label>()!.Text;
}
