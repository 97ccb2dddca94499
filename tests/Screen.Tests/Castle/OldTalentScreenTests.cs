/*
 * Plays the older talent dialogs of the castle: a purchase that fails and then succeeds, the
 * choice of a talent for a slot, and the slot shown in the castle view. The tests tap or call the
 * controllers, then wait with Until or a few frames before they look at the result. Castle runs
 * ShowOwnCastle again at each use, so it isn't a stored copy.
 */
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Castles;

public sealed class OldTalentScreenTests : HubTest
{
    private static CastleConfig Castle => OldTalentScreens.ShowOwnCastle().Castle;

    [Fact]
    public void Only_a_bought_talent_is_announced()
    {
        OldTalentScreens.OldTalents();
        using (Refusing("/castle/unlock-talent"))
        {
            Tap("ID_BUTTON_BUY");
            Tap("_UnlockButton");
            // The error and the closed popup must both be there before Refusing ends, or the
            // second purchase could start amid the first.
            Until(() => Errors.Any() && Find<CastleTalentInfoPopupController>() == null);
        }
        Assert.False(Shows("You have learned"));
        Tap("Continue");

        Tap("ID_BUTTON_BUY");
        Tap("_UnlockButton");
        Until(() => Shows("You have learned: Thick Walls"));
        Assert.True(Get<ICastleManager>().Castle.Talents.Unlocked.ContainsKey("def_thick_walls"));
    }

    [Fact]
    public void A_slot_offers_the_other_talents_that_fit_and_takes_the_chosen_one()
    {
        string? chosen = null;
        var slot = Castle.SlotByTalentId["def_watch_lamp"];
        Open<SelectTalentScreenController>(Const.CASTLE_MANAGEMENT_SELECT_TALENT_SCREEN_PREFAB, UILayer.POPUP, window => window.Init(slot, id => chosen = id));
        // Order sorts the names, so the order of the cards on screen isn't checked.
        Assert.Equal(["Stone Guards", "Thick Walls"], Scenes.All<CastleTalentInfoWidget>().Select(card => card.GetInChildren<Label>()!.Text).Order());

        Tap("Swap");

        Until(() => Find<SelectTalentScreenController>() == null);
        Assert.Equal("def_stone_guard", chosen);
    }

    [Fact]
    public void A_slot_of_the_view_changes_its_icon_with_the_talent_and_is_only_tapped_in_the_own_castle()
    {
        var row = Tables.CastleTalentSlots.FindByPK(Castle.SlotByTalentId["def_watch_lamp"].Id)!;
        var slot = Place<CastleTalentSlotController>(row.GetSlotTemplatePath());
        var clicks = new Clicks();
        slot.Init(new() { TalentSlot = Castle.SlotsById[row.ID], Listener = clicks });
        // No frame passes between the two talents, so the later one must win.
        slot.SetTalent(Castle.TalentsById["def_stone_guard"]);
        slot.SetTalent(Castle.TalentsById["def_watch_lamp"]);
        Frame(2);
        Assert.Equal("def_watch_lamp", slot.GetInChildren<CastleTalentController>()!.Talent!.Id);

        slot.OnClick();
        slot.Init(new() { TalentSlot = Castle.SlotsById[row.ID], ViewMode = CastleViewMode.ViewMode.Siege });
        slot.SetTalent(null);
        Frame(2);

        // The 1 is from the click before the second Init; Siege mode locks the button, and a null
        // talent leaves no icon.
        Assert.Equal((1, false, null), (clicks.Count, slot.Get<Button>()!.Interactable, slot.GetInChildren<CastleTalentController>()));
    }

    private sealed class Clicks : ICastleTalentSlotControllerListener
    {
        public int Count { get; private set; }

        public void OnSlotClicked(CastleTalentSlotController slot, TalentSlotConfig config) => Count++;
    }
}
