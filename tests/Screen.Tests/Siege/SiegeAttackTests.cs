/*
 * Checks the preparation of a siege: finding an opponent, drawing a path through the castle, using
 * the crow and skills, and starting the battle. FindOpponent comes first in nearly all tests,
 * because it registers the party, fills the manager's current siege and opens the window with its
 * map. Drag and Room then work on the room widgets of that map. The siege is shared through
 * SiegeManager, so tests change it there and broadcast an event to make the listeners catch up.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using Offer = Brask.Client.Model.Siege;

namespace Brask.Tests.Siege;

/// <summary>A siege from the opponent that was found to the battle.</summary>
public sealed class SiegeAttackTests : HubTest
{
    private static SiegeManager Sieges => Get<SiegeManager>();

    [Fact]
    public void The_path_is_dragged_through_the_rooms_and_the_attack_takes_it()
    {
        var window = FindOpponent();
        var map = Find<SiegeCastlePathController>()!;
        string hint = Texts.Localize("ID_SIEGE_DRAW_PATH");
        Assert.True(Shows(hint));
        // Without a path the button must explain itself with a callout and not start the battle.
        TapOver("SiegeButton");
        Until(() => GlobalCalloutsController.CurrentCallout?.Text == Texts.Localize("ID_SIEGE_PATH_MISSING"));

        Hand.Tap(Room("maingate"));
        // Tapping a room only opens its window; the room joins the path when the button there is
        // pressed.
        Assert.Empty(map.GetSelectedPath());
        UntilFront<CastleOverviewSiegeRoomWindowController>();
        Tap("SelectPathButton");
        UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.Equal(["maingate"], map.GetSelectedPath());

        Drag("maingate", "courtyard", "keep");
        // The keep can not follow the courtyard directly, so the drag leaves it out and the path
        // ends one room earlier.
        Assert.Equal(["maingate", "courtyard"], map.GetSelectedPath());
        // Drawing again must replace the line on the map and not lay a second one over it.
        Assert.Single(Scenes.All<CastlePathController>());

        bool isComplete = false;
        window.Listen(GameEventsConstants.CASTLE_SIEGE_PATH_COMPLETED, () => isComplete = true);
        // Starting over at the gate drops the earlier path, so the courtyard is gone. Reaching the
        // keep completes the path, raises the event and hides the hint.
        Drag("maingate", "kitchen", "drawbridge", "keep");
        Assert.Equal(["maingate", "kitchen", "drawbridge", "keep"], map.GetSelectedPath());
        Assert.True(isComplete);
        Assert.False(Shows(hint));

        Tap("SiegeButton");
        Until(() => GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.CombatMode);
    }

    [Fact]
    public void After_a_siege_that_ended_with_the_game_the_next_start_says_that_it_is_lost()
    {
        FindOpponent();
        Drag("maingate", "kitchen", "drawbridge", "keep");
        Tap("SiegeButton");
        Until(() => CombatGameManager.Instance is { HasSim: true });

        // Signing in during the battle stands for a restart of the game. The forced load then
        // builds the hub again as after a login, although the battle was never finished.
        SignIn();
        GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig { IsLogin = true }, forceLoad: true);
        Until(() => Shows(Texts.Localize("ID_SIEGE_ABANDONED")));
        // Showing the message has already taken the abandoned battle, so nothing is left to be
        // reported a second time.
        Assert.Equal(CombatModeTypes.NONE, Client.Service.BattleUnderWay.TakeAbandoned());
    }

    [Fact]
    public void A_tap_on_a_room_cuts_the_path_off_there_and_may_lead_it_on()
    {
        FindOpponent();
        var map = Find<SiegeCastlePathController>()!;
        Drag("maingate", "kitchen", "drawbridge", "keep");

        Hand.Tap(Room("kitchen"));
        var window = UntilFront<CastleOverviewSiegeRoomWindowController>();
        window.OnBackButton();
        UntilFront<SiegeOpponentOverviewWindowController>();
        // The kitchen was the second of four rooms: the tap removes it and all behind it, and
        // backing out of its window does not bring them back.
        Assert.Equal(["maingate"], map.GetSelectedPath());

        // The courtyard is then added to the shortened path, behind the gate.
        Hand.Tap(Room("courtyard"));
        UntilFront<CastleOverviewSiegeRoomWindowController>();
        Tap("SelectPathButton");
        UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.Equal(["maingate", "courtyard"], map.GetSelectedPath());
    }

    [Fact]
    public void The_crow_looks_into_rooms_once_for_each_opponent()
    {
        _ = Errors;
        FindOpponent();
        Tap("EspionageButton");
        UntilFront<EspionageConfirmPopupController>();
        using (Refusing("/siege/use-attack-talent"))
        {
            // This button belongs to the popup, though it has the same name as the one in the
            // window behind. After the refusal the popup must still be there for another try.
            Tap("EspionageButton");
            UntilFront<AlertController>().Close();
        }
        UntilFront<EspionageConfirmPopupController>();
        Tap("EspionageButton");
        UntilFront<EspionageResultsPopupController>();
        Tap("ID_CONTINUE");
        UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.NotEmpty(Sieges.EspionagedSections!);
        Assert.Equal(2, EspionageButtonWidget.GetCharges());

        // Charges remain, but this castle has already been looked into, so a tooltip appears
        // instead of the popup.
        Tap("EspionageButton");
        Until(() => Find<MercenaryCardTooltipController>() != null);
        Assert.True(Shows("One crow for each castle"));
        Assert.IsType<SiegeOpponentOverviewWindowController>(Front);
    }

    [Fact]
    public void Another_opponent_costs_more_each_time_and_without_one_this_one_stays()
    {
        _ = Errors;
        FindOpponent();
        string first = Sieges.Siege!.OpponentInfo!.Id;
        using (Refusing("/siege/get-next-opponent"))
        {
            Tap("NextOpponentButton");
            UntilFront<AlertController>().Close();
        }
        UntilFront<SiegeOpponentOverviewWindowController>();
        // A refused request must leave the opponent that is already shown.
        Assert.Equal(first, Sieges.Siege.OpponentInfo.Id);

        // The first change is free, then the price doubles from 100 to 400 and stays there: five
        // changes cost 1100 coins in all.
        foreach (int cost in (int[])[0, 100, 200, 400, 400])
        {
            // The > before the number is the end of a markup tag, so the price is matched as a
            // whole and not as the tail of a longer number.
            Until(() => Text("NextOpponentButton")!.EndsWith(cost == 0 ? "Free" : $">{cost}", StringComparison.Ordinal));
            int coins = Stored(player => player.Stat.SoftCurrency);
            string shown = Sieges.Siege.OpponentInfo.Id;
            Tap("NextOpponentButton");
            Until(() => Sieges.Siege.OpponentInfo.Id != shown);
            Assert.Equal(coins - cost, Stored(player => player.Stat.SoftCurrency));
        }
        Assert.NotEqual(first, Sieges.Siege.OpponentInfo.Id);
    }

    [Fact]
    public void A_skill_takes_as_many_slots_as_it_has_charges()
    {
        for (int slot = 0; slot < 3; slot++)
            Sieges.EquippedTalents[slot] = "attack_pebbles";
        FindOpponent();
        // Three slots were filled with the same skill, but only two may keep it; the last slot is
        // emptied first.
        Assert.Equal([0, 1], Sieges.EquippedTalents.Keys);

        // With this stat, whose cooldown never ends, the broadcast has to free slot 1 as well and
        // leave only slot 0.
        Sieges.Siege!.TalentStats["attack_pebbles"] = new TalentStat { Charges = 2, Cooldown = DateTime.MaxValue };
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED);
        Assert.Equal([0], Sieges.EquippedTalents.Keys);
    }

    [Fact]
    public void The_window_outlives_its_siege()
    {
        var window = FindOpponent();
        // The window first meets a siege without an opponent and then none at all. Neither the
        // events nor a reload of the map may throw or close it.
        Call<Offer>(Sieges.CreateEmptySiege);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED);
        Sieges.Siege = null;
        window.RefreshView(reloadMap: true);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED);
        Frame(10);
        Assert.Same(window, Front);
    }

    [Fact]
    public void Clan_help_shortens_a_skills_rest_and_keeps_the_opponent()
    {
        Stored(player =>
        {
            var talents = new AttackTalents(player);
            // The condition itself does the spending, so the loop needs no body; it stops when no
            // charge is left and the skill is resting.
            while (talents.TrySpend("attack_pebbles"))
            {
            }
            return 0;
        });
        // The opponent is fetched only now, so that the siege brings the stat with its running
        // cooldown.
        FindOpponent();
        var (opponent, end) = (Sieges.Siege!.OpponentInfo!.Id, Sieges.FindTalentStat("attack_pebbles")!.Cooldown);

        Stored(player =>
        {
            new AttackTalents(player).Find("attack_pebbles")!.DecreaseRestUntil(1200);
            return 0;
        });
        // The message names the skill and the helpers but no duration, so the client has to get
        // the new end from the server, where it was already shortened.
        var help = new AskAttackTalentHelpPayload { TalentId = "attack_pebbles", Helpers = { ["somebody"] = 1 } };
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_HELP_ATTACK_TALENT_RECIEVED, help);
        UntilIdle();
        // 1200 seconds are 20 minutes, and refreshing the skill must not have exchanged the
        // opponent.
        Assert.Equal((opponent, end.AddMinutes(-20)), (Sieges.Siege.OpponentInfo.Id, Sieges.FindTalentStat("attack_pebbles")!.Cooldown));
    }

    [Fact]
    public void The_player_can_attack_the_own_castle_which_is_not_the_last_opponents()
    {
        // Closing the window leaves the found opponent in the manager, whose name could then
        // wrongly appear in the intro for the player's own castle.
        FindOpponent().Close();
        string opponent = Brask.Client.Model.User.GetDisplayName(Sieges.Siege!.OpponentInfo!.Nickname)!;
        Open<CastleOverviewTestDefenseWindowController>(Const.CASTLE_MANAGEMENT_TEST_CASTLE_WINDOW_PREFAB, UILayer.POPUP);
        Drag("maingate", "courtyard", "drawbridge", "keep");
        Tap("SiegeButton");
        Until(() => Find<SiegeIntroScreenController>() != null);
        Assert.False(Shows(opponent));
    }

    /// <summary>
    /// Single throws unless exactly one widget has this room, so a second map on screen would be
    /// noticed here.
    /// </summary>
    private static CastleOverviewAttackRoomWidget Room(string id) =>
        Scenes.All<CastleOverviewAttackRoomWidget>().Single(room => room.RoomConfig.RoomData.ID == id);

    /// <summary>
    /// Empty places in the party are left out, so each hero has an id to register. The window opens
    /// only after the answer has come, because RefreshView draws the castle of the manager's
    /// current siege.
    /// </summary>
    private SiegeOpponentOverviewWindowController FindOpponent()
    {
        var party = Get<PartyManager>().GetMainParty(includeEmpty: false).ConvertAll(hero => hero!.ID);
        Call<Offer>(done => Sieges.RegisterPartyAndGetOpponent(party, [], done));
        return Open<SiegeOpponentOverviewWindowController>(
            Const.SIEGE_OPPONENT_OVERVIEW_SELECT_PREFAB, UILayer.POPUP, window => window.RefreshView(reloadMap: true));
    }

    /// <summary>
    /// Presses on the first room, moves over the centre of each further one and lets go on the
    /// last; at least one room is needed.
    /// </summary>
    private void Drag(params string[] rooms)
    {
        Hand.PressAt(ScreenState.CenterOf(Room(rooms[0]).Object));
        foreach (string room in rooms[1..])
            Hand.MoveTo(ScreenState.CenterOf(Room(room).Object));
        Hand.Release();
        Frame(3);
    }
}
