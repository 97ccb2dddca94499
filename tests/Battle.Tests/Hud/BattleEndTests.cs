/*
 * Plays battles started by the local server to their end and checks what is offered then: revives,
 * results, the next battle, the story and the notice of a new level. Start enters a level and
 * waits for control, and WaitForResults plays on until the results window has stood for three
 * seconds. WinNewLevel returns earlier, while the experience is being shown, so that a test can
 * leave or fight on before the new level appears. On full auto the game moves on by itself, so
 * tests in that mode have to keep an eye on how much time they let pass.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>Revives and results of battles that the local server has started.</summary>
public sealed class BattleEndTests() : HudTest("Veteran")
{
    private const string Potion = "item_potion_small";

    /// <summary>
    /// Looked up on every read, so it is null before the window opens and again once the next
    /// battle has replaced it.
    /// </summary>
    private static CombatHudResultsController? Results => Find<CombatHudResultsController>();
    private static int Gems => GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium);

    [Fact]
    public void A_fallen_party_is_revived_once_for_gems_and_then_gives_up()
    {
        Start(FIRST_LEVEL);
        int gems = Gems;
        KillParty();
        Seconds(0.5);
        Assert.Empty(ScreenState.FindBrokenTexts());
        var popup = Find<CombatHudReviveController>()!;
        Tap("Gems");
        Until(() => Find<PurchaseProductTooltipController>() != null);
        Seconds(0.5);
        Assert.Empty(ScreenState.FindBrokenTexts());
        // Each Escape acts on the topmost window: the first closes the tooltip, the second opens
        // the forfeit screen over the revive popup, and the third closes that screen. The popup
        // has to outlive all three.
        PressKey(Key.Escape);
        Until(() => Find<PurchaseProductTooltipController>() == null);
        Seconds(0.5);
        PressKey(Key.Escape);
        Until(() => Find<ForfeitScreen>() is { IsIntroComplete: true });
        PressKey(Key.Escape);
        Until(() => Find<ForfeitScreen>() == null);
        Assert.False(popup.IsClosing);

        // The three clicks come without a frame between them. The first has to win: a second
        // revive would charge again, and giving up would end the battle.
        popup.OnClickRevive();
        popup.OnClickRevive();
        popup.OnClickGiveUp();
        Until(() => popup.Destroyed);
        WaitForControl();

        // Exactly one revive price is gone; a second charge would leave the gems lower by the same
        // amount.
        Assert.Equal(gems - Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL)!.ReviveCost[0].GetValue(), Gems);
        Assert.Equal([CombatHudPortrait.StateAnim.Active, CombatHudPortrait.StateAnim.Idle, CombatHudPortrait.StateAnim.Idle],
            Hud.CharacterPortraitsContainer.Children.Select(child => child.Get<CombatHudPortrait>()!.CurrentState));
        // Recording starts before the key is pressed, so that the cast cannot be missed.
        var casts = Record(SimEventTypes.USE_SKILL);
        // Full mana removes the one reason besides the revive for which the skill might not be
        // cast.
        Leader.MercReg!.Mana = Leader.MercReg.ManaMax;
        PressKey(Key.Q);
        Play(() => casts.Count == 1, maxSeconds: 10);

        PressKey(Key.Escape);
        Tap("Quit");
        Tap("QuitButton");
        WaitForResults();
        Assert.Equal((true, true, false), (Shows("Defeat"), Shows("You called your heroes back."), Shows("Next")));
    }

    [Fact]
    public void The_second_fall_loses_a_level_with_one_revive()
    {
        // Chosen by its properties instead of by id, so the test follows the game data; First
        // throws if no level fits.
        Start(Gamedata.ChapterLevels.Items.First(level => level is { ReviveLimit: 1, GameMode: "campaign", ChapterID: not "tutorial" }).ID);
        KillParty();
        Find<CombatHudReviveController>()!.OnClickRevive();
        Until(() => Find<CombatHudReviveController>() == null);
        WaitForControl();

        KillParty();
        // With the single revive used up, no popup opens and the match is already lost.
        Assert.Equal((null, ResultTypes.LOSS), (Find<CombatHudReviveController>(), Sim.MatchResult));
    }

    [Fact]
    public void A_double_click_spends_one_potion()
    {
        var inventory = ServiceLocator.Require<InventoryManager>();
        // Read before the battle, as the inventory reports the current amount.
        int potions = inventory.GetQuantity(Potion);
        Start(Gamedata.ChapterLevels.Items.First(level => level is { ReviveLimit: -1, GameMode: "campaign", ChapterID: not "tutorial" }).ID);
        KillParty();
        Tap("UsePotionButton");
        Seconds(0.5);
        var picker = Find<CombatHudRevivePotionWindowController>()!;
        // Two uses and a step back follow each other without a frame between them, and the first
        // use has to be the one that counts.
        picker.OnUsePotion();
        picker.OnUsePotion();
        picker.OnBackButtonClicked();
        Until(() => Find<CombatHudReviveController>() == null);
        WaitForControl();

        Assert.Equal(potions - 1, inventory.GetQuantity(Potion));
        // The simulation keeps its own list, so this shows that the battle too applied the potion
        // once.
        Assert.Equal(["revive_small"], Sim.RevivedPotions);
    }

    [Fact]
    public void An_automatic_win_shows_stars_and_rewards_and_goes_on_once_the_level_up_is_closed()
    {
        Start(FIRST_LEVEL, AutoControlStates.FULL);
        WaitForResults();
        Assert.True(Results!.StarContainers[0].Active && Shows("Victory") && Shows("Coins") && Shows("Next battle in"));
        Assert.Empty(ScreenState.FindBrokenTexts());

        // Keeps the finished battle for the comparison, since the instance changes when the next
        // one begins.
        var first = Battle;
        GameEventsManager.Instance.BroadcastMessage(ON_LEVEL_UP_NOTIFIER_LOADING);
        // Longer than the countdown to the next battle, which the notice of a new level has to
        // hold up until it is closed.
        Seconds(12);
        Assert.Same(first, CombatGameManager.Instance);

        // The closing message and the seconds after it lie inside Enter, because the next battle
        // begins during them.
        Enter(() =>
        {
            GameEventsManager.Instance.BroadcastMessage(ON_LEVEL_UP_NOTIFIER_CLOSED);
            Seconds(8);
        });
        Assert.Equal("campaign_normal_ch1_2", Battle.GameConfig.LevelDataID);
        WaitForControl();
        Assert.Null(Results);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_presses_next_himself_or_is_too_weak_sees_the_next_level_before_he_fights(bool waits)
    {
        Start(FIRST_LEVEL, AutoControlStates.FULL);
        WaitForResults();
        // With waits set, nobody taps: the party is made weak and the countdown runs out.
        // Otherwise Next is tapped with the party as it is. Both ways have to end at the screen
        // before the battle.
        if (waits)
        {
            foreach (var hero in ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false))
            {
                (hero!.Level, hero.EvoId, hero.Rarity) = (1, "evo_1", 1);
                hero.EquippedTalismans.Clear();
            }
            Seconds(12);
        }
        else
        {
            Tap("_NextButton");
        }
        // The hub must know the reason as well: it reports a party too weak for full auto in the
        // waiting case and not after the tap.
        Until(() => GameModeManager.Instance!.CurrentModeData is HubMode.HubModeConfig { ShowPrebattleScreen: true, LevelID: "campaign_normal_ch1_2" } hub
            && hub.IsTooWeakForFullAuto == waits);
    }

    [Fact]
    public void The_last_level_of_a_chapter_leads_only_back_to_the_map()
    {
        Start("campaign_normal_ch1_5", AutoControlStates.FULL);
        WaitForResults();
        Assert.Equal((true, false), (Shows("Again"), Shows("Next")));

        Tap("ContinueButton");
        Until(() => GameModeManager.Instance!.CurrentModeData is HubMode.HubModeConfig { Victory: true, ShowPrebattleScreen: false });
    }

    [Fact]
    public void A_victory_counts_while_its_story_is_still_being_told_and_the_story_needs_no_tap()
    {
        // Read before the start, so that the reward shows as a rise.
        long coins = ServiceLocator.Require<IUserStatProvider>().UserStat!.SoftCurrency;
        Start(FIRST_LEVEL, AutoControlStates.FULL);
        Play(() => Battle.HasMatchEnded);
        Until(() => Find<DialogController>() != null);
        Until(() => ServiceLocator.Require<IUserStatProvider>().UserStat!.SoftCurrency > coins);
        // The story is still open although the coins have risen, so the reward did not wait for
        // its end.
        Assert.NotNull(Find<DialogController>());
        // No longer than the story: after the results, full auto goes on to the next battle.
        for (int second = 0; second < 30 && Find<DialogController>() != null; second++)
            Seconds(1);
        // Nothing has been tapped, so the results appear once the story has gone on by itself.
        Until(() => Results != null);
    }

    /// <summary>Whoever is called away meanwhile would lose his keys, and by hand also the battle.</summary>
    [Theory]
    [InlineData(AutoControlStates.MANUAL)]
    [InlineData(AutoControlStates.FULL)]
    public void Only_on_full_auto_does_a_battle_begin_before_the_player_has_heard_its_story(AutoControlStates control)
    {
        // Set before the level is loaded, as the control type decides whether the story waits for
        // the player.
        SettingsManager.Instance!.Settings.ControlType = control;
        CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL));
        Until(() => Find<DialogController>() != null);
        Seconds(40);
        // After forty seconds the story must still be open under manual control and gone on full
        // auto; the comparison covers both cases.
        Assert.Equal(control == AutoControlStates.MANUAL, Find<DialogController>() != null);
    }

    [Fact]
    public void Who_leaves_a_victory_at_once_sees_his_new_level_back_in_the_hub()
    {
        WinNewLevel();
        // Set while Battle is still the won fight, before the tap leaves it.
        Battle.GameConfig.ReturnMode = GameModeManager.GameModeType.HubMode;
        // Counts how often the notice has been loaded; it is shown again until it has been
        // confirmed.
        int celebrations = 0;
        using var listeners = new EventListeners();
        listeners.Listen(ON_LEVEL_UP_NOTIFIER_LOADED, () => celebrations++);
        Tap("ContinueButton");
        Until(() => celebrations > 0);
        Assert.Equal(GameModeManager.GameModeType.HubMode, GameModeManager.Instance!.CurrentModeType);

        // Not even now is it lost: the next fight begins before it has been confirmed.
        FightOn();
        // The count stays at 1 while the fight begins; the second notice has to wait for the
        // results.
        Assert.Equal(1, celebrations);
        WaitForResults();
        Until(() => celebrations == 2);
        Find<PlayerLevelUpNotifier>()!.ClickedContinue();
        Seconds(10);
        // After the confirmation ten seconds pass without a third notice, and none is left on the
        // screen.
        Assert.Equal((2, null), (celebrations, Find<BaseNotifier>()));
    }

    [Fact]
    public void A_new_level_does_not_interrupt_the_next_fight()
    {
        WinNewLevel();
        FightOn();
        Seconds(5);
        Assert.Null(Find<BaseNotifier>());
        PlayToTheEnd();
        // The notice that was held back during the fight comes up after it, together with the
        // results.
        UntilAfterStory(() => Find<PlayerLevelUpNotifier>() != null);
        Assert.NotNull(Results);
    }

    [Fact]
    public void Once_the_fight_is_won_the_chat_closes_and_a_late_press_changes_no_mode()
    {
        Start(FIRST_LEVEL, AutoControlStates.FULL);
        Tap(Hud.ChatButton!.GetInChildren<ButtonBaseController>()!);
        Until(() => Find<ChatTabsController>() is { IsIntroComplete: true });
        // The text is typed but not sent, so that there is a draft to lose when the chat closes.
        Type("_MessageInput", "Nearly done here");
        Play(() => Battle.HasMatchEnded);
        Seconds(0.5);
        Assert.Null(Find<ChatTabsController>());

        // Both buttons are pressed after the end; neither may change the stored control type or
        // open the chat again.
        Tap(Hud.ControlTypeButtonController!);
        Tap(Hud.ChatButton!.GetInChildren<ButtonBaseController>()!);
        WaitForResults();
        Assert.Equal((AutoControlStates.FULL, null), (SettingsManager.Instance!.Settings!.ControlType, Find<ChatTabsController>()));
        // Closing the chat by force keeps the unsent text as the draft of its channel.
        Assert.Equal("Nearly done here", ServiceLocator.Require<MessagingManager>().Drafts[ChatType.Global]);
    }

    [Fact]
    public void A_tower_floor_shows_its_times_and_its_own_summary()
    {
        var tower = ServiceLocator.Require<PODManager>();
        var floor = tower.GetCurrentLevel()!;
        Enter(() => CombatGameManager.LoadBattleLevel(floor, tower), AutoControlStates.MANUAL);
        WaitForControl();
        PressKey(Key.Escape);
        Seconds(0.5);
        Assert.StartsWith("00m:", Text("PlayerCurrentTime"));
        Tap("ID_BUTTON_QUIT");
        Until(() => Find<ForfeitScreen>() is { IsIntroComplete: true });
        Assert.Contains("Bone Key", Text("_DescriptionText"));
        Tap("ID_BACK");
        // Hands the fight to automatic control before going on, so that it can be played out
        // without input.
        Tap("ID_CONTROL_AUTOMATIC");
        Tap("ID_CONTINUE");

        WaitForResults();
        Assert.True(Shows($"Floor {floor.Level} "));
    }

    /// <summary>
    /// Manual control is the default, so that a test on full auto has to ask for it and for the
    /// countdown that comes with it.
    /// </summary>
    private void Start(string levelId, AutoControlStates control = AutoControlStates.MANUAL)
    {
        Enter(() => CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(levelId)), control);
        WaitForControl();
    }

    /// <summary>Returns while the experience is still being shown, before the new level.</summary>
    private void WinNewLevel()
    {
        var next = Gamedata.PlayerExperience.Items[^1];
        // Puts the player one point short of the last level in the table: if that were level 50 at
        // 9000 points, he would get level 49 and 8999, and the next victory would lift him.
        var stat = ServiceLocator.Require<IUserStatProvider>().UserStat!;
        (stat.Level, stat.XP) = (next.Level - 1, next.XpReq - 1);
        // The server keeps its own copy and has to get the same values, or it would reckon the new
        // experience from the old level.
        Boot.Get<PreparedSession>()!.Server.Run(call =>
        {
            var stored = call.GetPlayer(ClientManager.Instance!.UserManager.User!.Id!).Stat;
            return (stored.Level, stored.XP) = (stat.Level, stat.XP);
        });
        Start(FIRST_LEVEL, AutoControlStates.FULL);
        PlayToTheEnd();
        UntilAfterStory(() => Find<PlayerXPNotifier>() != null);
        // Makes sure that the new level is still to come, which the callers depend on.
        Assert.Null(Find<PlayerLevelUpNotifier>());
    }

    private void FightOn()
    {
        Enter(() => CombatGameManager.LoadBattleLevel(Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL)));
        WaitForControl();
    }

    private void WaitForResults()
    {
        PlayToTheEnd();
        // The story may come between the battle's end and the results, so the wait has to get past
        // it.
        UntilAfterStory(() => Results != null);
        Seconds(3);
    }
}
