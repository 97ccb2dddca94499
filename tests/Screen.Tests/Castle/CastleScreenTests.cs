/*
 * Plays the castle's windows and compares the client's working copy, Edits, with the castle on the
 * server, Saved. In the window of a single room a change is sent at once; in the view of all rooms
 * changes gather in Edits until they are saved, undone or discarded. Several tests refuse or delay
 * /castle/save to see that no change is lost or wrongly reported as saved. OpenAllRooms and
 * ChooseHero hold the steps that the tests share.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Castles;

public sealed class CastleScreenTests : HubTest
{
    /// <summary>
    /// Keys of the places in MercenaryIds, not positions on the screen. The courtyard has 4 and 5,
    /// which its window shows as Defenders()[0] and Defenders()[1].
    /// </summary>
    private const int GateHero = 1, YardHero = 4, YardSecondHero = 5, KitchenHero = 7;

    /// <summary>
    /// Each read takes a fresh copy from the server, so later saves do not change a copy that a
    /// test has kept.
    /// </summary>
    private Castle Saved => Stored(player => player.Castle.Clone());

    [Fact]
    public void A_room_is_reached_from_the_hub_and_each_change_to_it_is_saved_at_once()
    {
        Tap("Castle");
        UntilFront<CastleMainMenuWindowController>();
        Tap("Rooms");
        UntilFront<CastleOverviewWindowController>();
        Tap("courtyard");
        UntilFront<CastleOverviewDefenseRoomWindowController>();
        string first = Saved.MercenaryIds[YardHero];
        // The model appears later than the window. Waiting for it gives the check for null after
        // the removal a meaning.
        Until(() => Find<CharacterModelWidget>()!.CharacterModel != null, "the defender on the stage");

        // A filled place is pressed on the hero's card, an empty one further down on the button of
        // the place itself.
        Tap(Defenders()[0].GetInChildren<UICharacterCardView>()!.GetInChildren<ButtonBaseController>()!);
        UntilFront<SingleCharacterSelectionController>();
        Tap("_UnequipButton");
        // The notice marks the end of the save, so the stored castle is read only after it.
        Until(() => Shows("Off duty: "));
        Assert.DoesNotContain(YardHero, Saved.MercenaryIds.Keys);
        Assert.Null(Find<CharacterModelWidget>()!.CharacterModel);

        UntilFront<CastleOverviewDefenseRoomWindowController>();
        Tap(Defenders()[0].GetInChildren<ButtonBaseController>()!);
        // A hero other than the first, so that the stored id shows a real change.
        string chosen = ChooseHero(hero => hero.ID != first).ID;
        Until(() => Shows("Ready: "));
        Assert.Equal(chosen, Saved.MercenaryIds[YardHero]);

        UntilFront<CastleOverviewDefenseRoomWindowController>();
        Tap("evil");
        Until(() => Shows("affinity is now"));
        Assert.Equal("evil", Saved.SectionStats["courtyard"].AffinityOverride);

        Find<CastleOverviewDefenseRoomWindowController>()!.OnBackButton();
        UntilFront<CastleOverviewWindowController>().OnBackButton();
        UntilFront<CastleMainMenuWindowController>().OnBackButton();
        UntilFront<HubUIController>();
    }

    [Fact]
    public void A_room_shows_a_change_that_could_not_be_saved_and_saves_it_when_the_player_leaves()
    {
        GoToFeature(Feature.CastleManagement, "courtyard");
        var room = UntilFront<CastleOverviewDefenseRoomWindowController>();
        // Only the save made inside this block fails. The one made on leaving the room finds the
        // normal route.
        using (Server.Routes.Replace("/castle/save", object (PlayerCall _) => throw new Refusal("ID_ERROR_PROCESSING_REQUEST", 500)))
        {
            Tap("evil");
            Until(() => Find<AlertController>() != null);
            Assert.Contains("Error saving castle", string.Join('\n', Errors));
        }
        // The room goes on showing the player's choice although the server does not have it yet.
        Assert.Equal(ButtonState.SELECTED, Scenes.All<CastleOverviewRoomAffinityWidget>().Single(widget => widget.Object.Name == "evil").Get<ButtonBaseController>()!.state);

        // The alert covers the room and has to go before the player can leave.
        Tap(Find<AlertController>()!.GetInChildren<ButtonBaseController>()!);
        UntilFront<CastleOverviewDefenseRoomWindowController>();
        room.OnBackButton();

        // The room may have no entry in SectionStats before its first save, so a missing one means
        // "not yet" here.
        Until(() => Saved.SectionStats.GetValueOrDefault("courtyard")?.AffinityOverride == "evil");
    }

    [Fact]
    public void A_hero_comes_to_the_place_he_was_chosen_for_although_the_room_has_been_saved_meanwhile()
    {
        var answer = new TaskCompletionSource();
        GoToFeature(Feature.CastleManagement, "courtyard");
        UntilFront<CastleOverviewDefenseRoomWindowController>();
        // Holds the answer to the first save, so that the player can open the choice of heroes
        // while it is still under way.
        Server.Faults.Next("/castle/save", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        Tap("evil");
        Tap(Defenders()[0].GetInChildren<UICharacterCardView>()!.GetInChildren<ButtonBaseController>()!);
        UntilFront<SingleCharacterSelectionController>();
        // The answer arrives while the choice is open and may renew the room behind it. The place
        // that was tapped must be remembered all the same.
        answer.SetResult();
        UntilIdle();
        Frame(30);

        // A hero without a place, so that nobody has to move out of another room for him.
        string chosen = ChooseHero(hero => !hero.CastleEquipped).ID;

        Until(() => Shows("Ready: "));
        Assert.Equal(chosen, Saved.MercenaryIds[YardHero]);
    }

    [Fact]
    public void A_place_is_bought_once_for_its_price()
    {
        int coins = Stat.SoftCurrency;
        GoToFeature(Feature.CastleManagement, "courtyard");
        UntilFront<CastleOverviewDefenseRoomWindowController>();
        Tap(Defenders()[1].GetInChildren<ButtonBaseController>()!);
        UntilFront<CastleOverviewSlotUnlockWindowController>();

        Tap("UnlockButton");

        Until(() => Shows("New place for a hero"));
        // The price and the place are checked together: with 5000 coins, 3500 must remain and
        // place 5 must be there.
        Assert.Equal((coins - 1500, true), (Stat.SoftCurrency, Saved.Talents.Equipped.ContainsKey(YardSecondHero)));
        UntilFront<CastleOverviewDefenseRoomWindowController>();
        // The same place now leads to the choice of heroes and no longer to the offer, so it
        // cannot be paid for twice.
        Tap(Defenders()[1].GetInChildren<ButtonBaseController>()!);
        UntilFront<SingleCharacterSelectionController>();
    }

    [Fact]
    public void Changes_to_all_rooms_wait_until_they_are_saved_undone_or_discarded()
    {
        string affinity = Saved.SectionStats["keep"].AffinityOverride;
        OpenAllRooms();
        Edits.LocalChangeRoomAffinity("keep", "wind");
        Edits.LocalUnequipMercenary(YardHero);
        // Undo takes back only the removal of the hero. The new affinity stays, so there are still
        // changes.
        Tap("TopBarWidget_BtnUndoCastle(Clone)");
        Assert.True(Edits.HasChanges() && Edits.LocalCastle.MercenaryIds.ContainsKey(YardHero));

        Find<SiegeCastleAdvancedOverviewController>()!.OnBackButton();
        // The first way out: leaving with open changes asks the player, and this answer drops
        // them. The server must still have the old affinity.
        Tap("Put it back");
        Until(() => Find<SiegeCastleAdvancedOverviewController>() == null);
        Assert.Equal((false, affinity), (Edits.HasChanges(), Saved.SectionStats["keep"].AffinityOverride));

        OpenAllRooms();
        Edits.LocalChangeRoomAffinity("keep", "wind");
        // The second way: an explicit save, which is confirmed by a notice.
        Tap("ID_TOPBAR_SAVE");
        Until(() => Shows("ready for visitors"));
        Assert.Equal("wind", Saved.SectionStats["keep"].AffinityOverride);

        Edits.LocalChangeRoomAffinity("keep", "water");
        // The third way: the view is closed from outside and no question is asked. The open change
        // must be saved even so, and the edit manager must leave its view of all rooms.
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        Until(() => Find<SiegeCastleAdvancedOverviewController>() == null);
        UntilIdle();
        Assert.Equal(("water", false), (Saved.SectionStats["keep"].AffinityOverride, Edits.InAdvanceView));
    }

    [Fact]
    public void A_room_that_is_not_open_yet_keeps_its_affinity_in_the_list_of_all_rooms()
    {
        // One level below the 8 that the kitchen needs, set before the view is opened.
        Stat.Level = 7;
        OpenAllRooms();
        // Each room has buttons with the same names, so the kitchen is found by its label and the
        // tap is aimed inside it.
        var kitchen = Scenes.All<CastleOverviewAdvancedRoomWidget>().Single(room => room.Object.FindDescendant("NameText")!.Get<Label>()!.Text == "Kitchen");

        Tap(kitchen.Object.FindDescendant("water")!.GetInChildren<ButtonBaseController>()!);

        Until(() => Shows("Opens at player level 8"));
        Assert.False(Edits.HasChanges());
    }

    [Fact]
    public void The_defenders_are_counted_by_affinity_after_every_edit()
    {
        var heroes = Get<MercenaryManager>().UserMercenaries.Mercenaries!;
        var fire = heroes.FindAll(hero => hero.GetGameData()?.Affinity == SimMercenaryData.AffinityTypes.FIRE);
        Edits.LocalUnequipAll();
        OpenAllRooms();
        Assert.Equal("0 0 0 0 0", CountAffinities());

        // The three heroes go to three different rooms, so the graph has to count over the whole
        // castle: two fire and one evil.
        Edits.LocalEquipMercenary(GateHero, fire[0].ID);
        Edits.LocalEquipMercenary(YardHero, fire[1].ID);
        Edits.LocalEquipMercenary(KitchenHero, heroes.Find(hero => hero.GetGameData()?.Affinity == SimMercenaryData.AffinityTypes.EVIL)!.ID);
        Assert.Equal("2 0 0 0 1", CountAffinities());

        // Only the evil hero, the last edit, goes away again; both fire heroes stay.
        Edits.Undo();
        Assert.Equal("2 0 0 0 0", CountAffinities());
        Edits.Reset();
    }

    [Fact]
    public void A_save_that_fails_keeps_the_changes_and_does_not_claim_success()
    {
        OpenAllRooms();
        Edits.LocalChangeRoomAffinity("keep", "wind");
        using (Refusing("/castle/save"))
        {
            Tap("ID_TOPBAR_SAVE");
            // Waits inside the block, as the save must have been refused before the route works
            // again.
            Until(() => Find<AlertController>() != null);
            Assert.Contains("Error saving castle", string.Join('\n', Errors));
        }
        Assert.False(Shows("ready for visitors"));
        Tap(Find<AlertController>()!.GetInChildren<ButtonBaseController>()!);

        UntilFront<SiegeCastleAdvancedOverviewController>();
        // No new edit is made in between. The second save can only succeed with the changes that
        // the failed one left in place.
        Tap("ID_TOPBAR_SAVE");
        Until(() => Shows("ready for visitors"));
        Assert.Equal("wind", Saved.SectionStats["keep"].AffinityOverride);
    }

    [Fact]
    public void A_change_that_the_server_refuses_does_not_hold_up_the_others_when_the_player_leaves()
    {
        OpenAllRooms();
        // The server refuses this change and accepts the next. The refused one is made first, so
        // that giving up at the first error would leave the keep unsaved.
        Edits.LocalChangeRoomAffinity("kitchen", "evil");
        Edits.LocalChangeRoomAffinity("keep", "wind");
        Find<SiegeCastleAdvancedOverviewController>()!.OnBackButton();
        Tap("Keep it");
        Until(() => Saved.SectionStats["keep"].AffinityOverride == "wind");
        UntilIdle();
        Assert.Contains("ID_ERROR_NOT_ALLOWED", string.Join('\n', Errors));

        // The question closes while the error message stays. With both still there, the tap below
        // could meet the wrong one.
        Until(() => Scenes.All<AlertController>().Count == 1, "the question to go and one message to stay");
        Tap(Find<AlertController>()!.GetInChildren<ButtonBaseController>()!);
        UntilFront<CastleOverviewWindowController>();
        // The refused affinity must also be gone from the client's copy, or it would remain as an
        // open change.
        Assert.Equal((false, false), (Edits.HasChanges(), Edits.LocalCastle.SectionStats.GetValueOrDefault("kitchen")?.AffinityOverride == "evil"));
    }

    [Fact]
    public void The_new_name_stands_on_the_gate_and_a_bad_one_is_explained()
    {
        GoToFeature(Feature.CastleMenu);
        UntilFront<CastleMainMenuWindowController>();
        Tap("Rename");
        var popup = UntilFront<CastleRenameWindowController>();
        Type("_UsernameInputField", "<b>");
        popup.OnClickConfirm();
        Until(() => Shows("Not on our gate"));
        // Closes only the explanation. The rename window stays open for another try.
        Tap("Continue");

        UntilFront<CastleRenameWindowController>();
        Type("_UsernameInputField", "Draughty Hall");
        // Enter must confirm the name just as the button does.
        PressKey(Key.Enter);

        UntilFront<CastleMainMenuWindowController>();
        Assert.Equal(("Draughty Hall", "Draughty Hall"), (Text("_CastleNameText"), Saved.CastleName));
    }

    [Fact]
    public void Escape_leaves_the_castle_its_name()
    {
        GoToFeature(Feature.CastleMenu);
        UntilFront<CastleMainMenuWindowController>();
        // Keeps both the label and the stored name, since a cancelled change could leak into
        // either of them.
        var names = (Text("_CastleNameText"), Saved.CastleName);
        Tap("Rename");
        UntilFront<CastleRenameWindowController>();
        Type("_UsernameInputField", "Draughty Hall");
        PressKey(Key.Escape);

        UntilFront<CastleMainMenuWindowController>();
        Assert.Equal(names, (Text("_CastleNameText"), Saved.CastleName));
    }

    [Fact]
    public void New_rooms_are_shown_one_after_another_until_the_player_looks_into_one()
    {
        // Three rooms, the second to the fourth in order: the courtyard comes first, then the
        // kitchen, and one more is left waiting.
        var rooms = Get<ICastleManager>().GetOrderedSectionList()[1..4];
        Announce(rooms);
        Until(() => Shows("Courtyard") && RoomUnlockNotifier.IsRoomUnlockScreenActive());
        Tap("_ContinueButton");
        Until(() => Text("_UnlockName") != null && Shows("Kitchen"));
        // Looks into the kitchen while the third room has not been shown yet. The notifier must go
        // away nevertheless.
        Tap("_RoomButton");

        UntilFront<CastleOverviewDefenseRoomWindowController>();
        Until(() => Find<RoomUnlockNotifier>() == null);
        Assert.True(Shows("Kitchen"));

        // A second announcement appears only if the abandoned one has released the queue of
        // notifications.
        Announce(rooms);
        Until(() => Find<RoomUnlockNotifier>() != null, "the queue to go on");
    }

    [Fact]
    public void The_older_view_sells_and_fills_places_and_own_edits_leave_an_opponents_castle_alone()
    {
        CastleMainController.OldCastleView();
        UntilFront<SiegeCastleOverviewController>();
        // The first tap on the locked place leads to an offer. Once it is bought and empty, the
        // same tap leads to the choice of heroes.
        Tap("slot_2");
        AcceptOffer();
        Until(() => Get<ICastleConfigProvider>().Castle.SlotsById[2].State == TalentSlotConfig.SlotState.Empty);
        UntilFront<SiegeCastleOverviewController>();
        Tap("slot_2");
        var chosen = ChooseHero(hero => !hero.CastleEquipped);
        Until(() => Get<ICastleConfigProvider>().Castle.EquippedMercenariesBySlotId.GetValueOrDefault(2) == chosen);

        // Turns the view to an opponent's castle. The edits below change the player's own one, and
        // none of its heroes may appear in the castle shown.
        Find<CastleViewController>()!.Init(CastleViewMode.ViewMode.Siege);
        Edits.Undo();
        Edits.LocalUnequipMercenary(YardHero);
        Assert.Empty(Get<ICastleConfigProvider>().Castle.EquippedMercenariesBySlotId);
        Edits.Reset();
    }

    private static ICastleEditManager Edits => Get<ICastleEditManager>();

    /// <returns>The places from left to right.</returns>
    private static List<CastleOverviewRoomDefenderWidget> Defenders() => [.. Scenes.All<CastleOverviewRoomDefenderWidget>().OrderBy(place => place.Rect.Position.X)];

    /// <returns>The counts on the graph of all rooms: fire, water, wind, holy, evil.</returns>
    private static string CountAffinities() => string.Join(' ', new[]
    {
        Const.INLINE_ICON_AFFINITY_FIRE, Const.INLINE_ICON_AFFINITY_WATER, Const.INLINE_ICON_AFFINITY_WIND, Const.INLINE_ICON_AFFINITY_HOLY,
        Const.INLINE_ICON_AFFINITY_EVIL,
    }.Select(icon => Scenes.All<Label>().Select(label => label.Text).First(text => text.StartsWith(icon, StringComparison.Ordinal))[icon.Length..]));

    /// <summary>
    /// Queues all rooms as one notification, which is shown only in the hub mode.
    /// </summary>
    private static void Announce(List<Client.Gamedata.CastleSectionData> rooms) => Get<GlobalNotifierManager>().AddNotification(new()
    {
        Prefab = Const.CASLTE_ROOM_UNLOCKED_PREFAB,
        Config = new RoomUnlockNotifier.Config { Rooms = rooms },
        ModesToShow = [GameModeManager.GameModeType.HubMode],
    });

    /// <summary>
    /// Takes the first card that fits and can be clicked; disabled cards and those without a click
    /// handler are passed over. At least one such card must be built already, since this waits for
    /// the window but not for a card. The click goes straight to the card, so its place on the
    /// screen does not matter.
    /// </summary>
    private UserMercenary ChooseHero(Predicate<UserMercenary> fits)
    {
        UntilFront<SingleCharacterSelectionController>();
        var card = Scenes.All<UICharacterCardView>().Find(card =>
            card.UserMercenary is { } hero && fits(hero) && card.CardConfig is { IsDisabled: false, OnClick: not null })!;
        card.OnClickCard();
        return card.UserMercenary!;
    }

    /// <summary>
    /// The view of all rooms opens on top of the castle overview, which is therefore in front again
    /// once the view is left.
    /// </summary>
    private void OpenAllRooms()
    {
        GoToFeature(Feature.CastleManagement);
        UntilFront<CastleOverviewWindowController>();
        Tap("ID_CASTLE_ALL_ROOMS");
        UntilFront<SiegeCastleAdvancedOverviewController>();
    }
}
