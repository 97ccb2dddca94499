/*
 * Tests the three places where a party is put together: the party window with several parties, the
 * picker for a single hero, and the party screen of the hub. OpenWindow opens the first with a
 * rule for a valid party and a start callback supplied by the test. GetCards and GetCard then find
 * the heroes to click in whichever list comes last in the scene. Changes appear in PartyManager at
 * once and are saved later, so tests about saving wait until HasChangedMain is false or the
 * connection is idle.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Heroes;

public sealed class PartyWindowTests : HubTest
{
    private static PartyManager Parties => Get<PartyManager>();

    [Fact]
    public void A_party_is_formed_checked_and_saved_when_it_starts()
    {
        bool isStarted = false;
        var window = OpenWindow(party => party.Count == 3, () => isStarted = true);
        // Someone from outside the main party is needed, since the card of a member could not
        // change it.
        var newcomer = GetCards().First(card => !Parties.IsMercenaryInMainParty(card.UserMercenary!.ID)).UserMercenary!;
        // Slots count from zero, so this is the second place, which is also index 1 in MainParty
        // and in the party view's cards.
        window.SetSelectedSlot(1);

        GetCard(newcomer).OnClickCard();

        Assert.Equal(newcomer.ID, Parties.MainParty[1]);
        var place = window.GetInChildren<UICharacterPartyView>()!.CharacterCards[1];
        Until(() => place.Get<Engine.OpacityGroup>() is { Alpha: 1 }, "the newcomer to land in the party");
        var start = Find<PartyManagementWindowController>()!.Object.FindDescendant("_StartButton")!.Get<ButtonBaseController>()!;
        Until(() => !GetCard(newcomer).GetInChildren<ButtonBaseController>()!.Interactable, "the newcomer's card to be disabled");
        Assert.Equal(ButtonState.ACTIVE, start.state);
        Tap("_StartButton");
        Assert.True(isStarted);
        // Starting locks the button at once, while the save is still to be awaited below.
        Assert.Equal(ButtonState.DISABLED, start.state);
        Until(() => Parties.UserParties is { HasChangedMain: false });
        // Fetches the parties again, so that the last assertion checks what was saved and not the
        // change the client made itself.
        Call(Parties.GetParties);
        Assert.Equal(newcomer.ID, Parties.MainParty[1]);
    }

    [Fact]
    public void A_press_on_the_leaders_skill_shows_its_whole_text()
    {
        OpenWindow(party => party.Count == 3, () => { });
        Tap("_SkillButton");
        Until(() => Find<RewardItemTooltipWidget>() != null);
        // The expected text is that of the second skill of the first hero in the party, since the
        // window treats him as the leader.
        var skill = Tables.Skills.FindByPK(Parties.GetMainParty(includeEmpty: false)[0]!.Skills[1].Id)!;
        Assert.Equal(Texts.Localize(skill.LocalizationDescription), Text("_BodyText"));
    }

    [Fact]
    public void A_party_is_also_saved_when_the_player_goes_back()
    {
        var window = OpenWindow(party => party.Count == 3, () => { });
        // Remembered before the click, because the newcomer takes this first place when no slot
        // has been selected.
        string former = Parties.MainParty[0];
        GetCards().First(card => !Parties.IsMercenaryInMainParty(card.UserMercenary!.ID)).OnClickCard();

        window.OnBackButton();

        Until(() => Find<PartyManagementWindowController>() == null);
        UntilIdle();
        // The sale is the proof of the save: heroes of the first party can't be sold, so the one
        // who was replaced can go once the new party is known.
        Call(done => Get<MercenaryManager>().SellMercenary(former, done));
    }

    [Fact]
    public void A_saved_party_that_is_still_empty_cannot_start_and_fills_up_hero_by_hero()
    {
        // One hero is enough for this rule, so the start button is disabled because the second
        // party has nobody in it at all.
        OpenWindow(party => party.Count > 0, () => { });
        Tap("2");
        // The button reads 2, but parties are counted from zero.
        Assert.Equal(1, Parties.GetSelectedParty());
        Assert.Equal(ButtonState.DISABLED, Find<PartyManagementWindowController>()!.Object.FindDescendant("_StartButton")!.Get<ButtonBaseController>()!.state);
        TapOver("_StartButton");
        Until(() => Shows(Texts.Localize("ID_PARTY_NOT_READY")));
        Assert.NotEmpty(GetCards());
        // Heroes of the first party may be chosen here too, because membership is judged by the
        // selected party, which is empty.
        Assert.All(GetCards().Take(3), card => Assert.False(card.CardConfig!.IsDisabled));

        // Keeps the heroes and not their cards. GetCard looks the card up again for each tap, as
        // the list may have changed after the one before.
        UserMercenary[] chosen = [.. GetCards().Take(3).Select(card => card.UserMercenary!)];
        foreach (var hero in chosen)
        {
            Tap(GetCard(hero).GetInChildren<Button>()!);
            Assert.False(Shows("Is in the party"));
        }
        // Compares the order as well: each hero must have gone to the next free place.
        Assert.Equal(chosen, Parties.GetCurrentParty(includeEmpty: false));
    }

    [Fact]
    public void The_picker_explains_who_cannot_come_and_hands_over_who_can()
    {
        SarvikFeatureNavigation.ResetContext();
        var party = Parties.GetMainParty(includeEmpty: false);
        UserMercenary? chosen = null;
        // The callback stores the hero and returns true if the card had one. The picker is
        // expected to close after that, which the end of the test waits for.
        Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP, picker => picker.Configure(new SingleCharacterSelectionController.Config
        {
            Equipped = party[0],
            LockMainParty = true,
            Callback = card => (chosen = card.UserMercenary) != null,
        }));
        // The first card is left out because it may show the hero who holds the place now. He must
        // not turn up a second time further down.
        Assert.DoesNotContain(GetCards().Skip(1), card => card.UserMercenary == party[0]);

        GetCard(party[1]!).OnClickCard();
        Until(() => Shows("Is in the party"));
        Assert.Null(chosen);

        var free = GetCards().First(card => !party.Contains(card.UserMercenary)).UserMercenary!;
        GetCard(free).OnClickCard();
        Assert.Same(free, chosen);
        Until(() => Find<SingleCharacterSelectionController>() == null);
    }

    [Fact]
    public void The_hubs_party_screen_replaces_a_hero_and_saves_on_the_way_back()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.PartyManagement);
        Until(() => Engine.Scenes.All<PartyManagementWidgetController>().Count == 3);
        var place = Engine.Scenes.All<PartyManagementWidgetController>()[2];
        place.OnChangeButton();
        Until(() => Find<SingleCharacterSelectionController>() != null && GetCards().Count > 0);
        var newcomer = GetCards().First(card => card.CardConfig is { IsDisabled: false }).UserMercenary!;
        GetCard(newcomer).OnClickCard();
        Until(() => place.Mercenary == newcomer, "the newcomer on the stage");

        Find<PartyManagementController>()!.OnBackButton();
        // Leaving is what saves here, so the wait covers both the closed screen and the change
        // flag.
        Until(() => Find<PartyManagementController>() == null && Parties.UserParties is { HasChangedMain: false });
        Assert.Equal(newcomer.ID, Parties.MainParty[2]);
        Until(() => Find<HubUIController>() != null);
    }

    [Fact]
    public void The_hubs_party_screen_replaces_the_hero_who_stands_behind_a_free_place()
    {
        Parties.ReplaceMercenaryMainPartySlot(1, "");
        string leader = Parties.MainParty[0];
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.PartyManagement);
        Until(() => Engine.Scenes.All<PartyManagementWidgetController>().Count == 3);
        var places = Engine.Scenes.All<PartyManagementWidgetController>();
        // The free place must stay a gap. If the third hero moved up, pressing the last place
        // would replace the wrong index.
        Assert.Equal([leader, null, Parties.MainParty[2]], places.Select(place => place.Mercenary?.ID));

        places[2].OnChangeButton();
        Until(() => Find<SingleCharacterSelectionController>() != null && GetCards().Count > 0);
        var newcomer = GetCards().First(card => card.CardConfig is { IsDisabled: false }).UserMercenary!;
        GetCard(newcomer).OnClickCard();
        Until(() => places[2].Mercenary == newcomer);
        Assert.Equal([leader, "", newcomer.ID], Parties.MainParty);
    }

    [Fact]
    public void A_leaders_skill_is_promised_only_once_his_evolution_has_it()
    {
        var party = OpenWindow(_ => true, () => { }).GetInChildren<UICharacterPartyView>()!;
        var leader = Parties.GetMainParty(includeEmpty: false)[0]!;
        var skill = party.Object.FindDescendant("_LeaderSkillInfo")!;
        Assert.True(skill.Active);

        leader.EvoId = "evo_1";
        // Setting EvoId by hand doesn't tell the view, so it has to be given the hero again before
        // the skill is checked.
        party.UpdateMercenariesState([leader]);
        Assert.False(skill.Active);
    }

    /// <summary>
    /// Takes the last list in the scene, so that a picker opened over another window is the one
    /// that is read. Cells scrolled out of view are missing.
    /// </summary>
    private static List<UICharacterCardView> GetCards() => [.. Engine.Scenes.All<ScrollView>().Last().GetVisibleCellsIterator().Select(cell => cell.GetInChildren<UICharacterCardView>()!)];

    /// <summary>
    /// Throws when the hero's card is not among the visible ones.
    /// </summary>
    private static UICharacterCardView GetCard(UserMercenary hero) => GetCards().First(card => card.UserMercenary == hero);

    private PartyManagementWindowController OpenWindow(Func<List<UserMercenary>, bool> isValid, Action start)
    {
        SarvikFeatureNavigation.ResetContext();
        return Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP, window => window.Init(new PartyManagementWindowController.Config
        {
            MultipleParties = true,
            StartButtonClicked = _ => start(),
            StartButtonText = "Start",
            CheckValidParty = isValid,
        }));
    }
}
