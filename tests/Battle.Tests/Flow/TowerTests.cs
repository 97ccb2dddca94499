/*
 * Climbs the tower through its windows: a floor is fought and left again, a fallen hero bars the
 * way on, and a resting hero is healed for gems. OpenTower comes first because StartFloor taps
 * buttons in the window that it opens. StartFloor goes through the party window into the battle
 * and sets the mode to which it returns. The tests then find controllers and texts on the screen
 * and ask the PODManager for the current floor and the heroes' condition.
 */
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Battle;

/// <summary>The veteran on the tower, with three floors won, one hero wounded and one resting.</summary>
public sealed class TowerTests() : HudTest("Veteran")
{
    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    [Theory]
    [InlineData("_ContinueButton")]
    [InlineData("_NextButton")]
    public void A_floor_is_fought_from_the_towers_window_and_leads_back_to_it(string wayOn)
    {
        OpenTower();
        // Kept before the fight, since the current level moves on when the floor is won.
        string floor = Tower.GetCurrentLevel()!.ID;
        StartFloor();
        PlayToTheEnd();
        // After an automatic battle the next one would begin at once.
        Battle.SetAutoControls(SimSystem.AutoControlStates.MANUAL);
        Play(() => Find<CombatHudResultsController>() != null);
        Seconds(6);
        Tap(wayOn);
        Until(() => Find<PitOfDespairFloorListController>() != null, "the tower's window");
        Assert.NotEqual(floor, Tower.GetCurrentLevel()!.ID);

        // The fourth floor is a checkpoint.
        Until(() => Find<PitOfDespairPopupController>() != null);
        Tap("On we go");
        Until(() => Find<PitOfDespairPopupController>() == null);
        Assert.True(Shows("Floor 5"));
    }

    [Fact]
    public void The_summary_says_why_a_party_with_a_fallen_hero_cannot_climb_on()
    {
        OpenTower();
        StartFloor();
        WaitForControl();
        // One party hero other than the leader gets a life span of 1, so that he falls while the
        // rest fight on. First throws if there is no such hero.
        Battle.ActorManager.GetAllActorsByTeam(0, actor => actor != Leader && actor.MercReg is { IsPartyHero: true }).First().MercReg!.LifeSpan = 1;
        PlayToTheEnd();
        Play(() => Find<CombatHudResultsController>() != null);
        // The text is filled in after the window has appeared, so an empty one is waited out
        // before the comparison.
        Play(() => Text("NextObstacle") != "");
        Assert.Equal("Somebody in this party can't take another step", Text("NextObstacle"));
    }

    [Fact]
    public void A_resting_hero_is_healed_for_gems_from_his_menu()
    {
        OpenTower();
        Tap("Heroes");
        Until(() => Find<SimpleCardCollectionController>() != null);
        // A hero without a status in the tower yields null, which is not equal to true, and is
        // passed over.
        var resting = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!.Find(hero => Tower.GetMercenaryStatus(hero.ID)?.IsResting(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime()) == true)!;
        int gems = GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium);
        // The menu is opened on a card built here, which needs the hero and the tower as the
        // source of his status.
        var card = new Engine.SceneObject("card", rect: true).Add<UICharacterCardView>();
        card.Init(new UICharacterCardView.Config { UserMercenary = resting, MercenaryStatusProvider = Tower });
        PitHeroMenu.Open(card);
        Until(() => Shows("Heal now"));
        Tap($"Heal now {Const.INLINE_ICON_HARDCURRENCY}5");
        // The gems are compared once the hero can fight again, that is, after the healing has gone
        // through.
        Until(() => Tower.MercenaryCanFight(resting.ID));
        Assert.True(GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium) < gems);
    }

    private void StartFloor()
    {
        Tap($"Fight {Const.INLINE_ICON_POD_KEY}1");
        Until(() => Find<PartyManagementWindowController>() != null && Shows("Start"));
        Enter(() => Tap("_StartButton"));
        // Set after Enter, because Battle refers to this fight only once it has begun.
        Battle.GameConfig.ReturnMode = GameModeType.HubMode;
    }

    private void OpenTower()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.PitOfDespair);
        Until(() => Find<PitOfDespairFloorInfoController>() != null);
        UntilLoaded();
        Seconds(1);
    }
}
