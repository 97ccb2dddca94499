/*
 * Plays a battle through the user interface and tells whether it was won. Play goes over the map
 * to the level, FightFromLevelInfo forms the party and starts, and FightAndLeave drives frames
 * until the last results show, then closes them. CollectReports must be called before a battle if
 * its report is to be checked: it fills the queue that ReplayReports empties after the fight,
 * where the simulation is run again and must end the same way.
 */
using System.Collections.Concurrent;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Road;

// Battles, from the level's window to the end of the results.
public abstract partial class RoadTest
{
    /// <summary>
    /// In game time: at 30 frames a second the loop gives up after 27,000 frames.
    /// </summary>
    private const int MaxBattleSeconds = 900;

    /// <summary>
    /// Filled by the listener on the route and emptied by ReplayReports, which may happen on
    /// different threads.
    /// </summary>
    private readonly ConcurrentQueue<JObject> reports = [];

    protected static int PartyMight => HeroPlan.PartyMight;

    /// <summary>How many reported battles were played again.</summary>
    protected int ReplayedBattles { get; private set; }

    /// <summary>The last results. Between the rooms of a siege there are others.</summary>
    private static bool IsShowingResults => Find<CombatHudResultsController>() != null
        || Find<ColiseumResultsScreenController>() != null
        || (Find<SiegeResultsScreenController>() != null && CombatGameManager.Instance is null or { Sim.MatchOver: true });

    /// <summary>
    /// A level without an entry for this player gives null and counts as not won.
    /// </summary>
    protected static bool HasWon(string levelId) => Get<CampaignManager>().GetUserCampaignLevel(levelId)?.HasBeenPlayed == true;

    protected static bool IsOnMap(ChapterLevelData level) => Get<CampaignManager>().GetUserCampaignLevel(level.ID) != null;

    protected static string Localize(string id) => Get<ILocalizationProvider>().Localize(id);

    /// <summary>From now on, each battle that the client reports is played again.</summary>
    protected void CollectReports() =>
        Server.Routes.Listen("/battle/complete", body => reports.Enqueue(JObject.Parse($"{body!["payload"]!["replayData"]}")));

    /// <summary>From the hub over the map into the level and back to the hub.</summary>
    protected bool Play(ChapterLevelData level)
    {
        // The order follows the windows: the difficulty has to be set before the level's name is
        // tapped, as it decides which list is shown.
        Visit("Campaign");
        UntilFront<CampaignWindowController>();
        Until(() => Shows(Localize("ID_CAMPAIGN_COMING_SOON")), "the whole map");
        Tap(level.ChapterID == "ch1" ? "Chapter1" : "Chapter2");
        UntilFront<CampaignLevelsWindowController>();
        Settle();
        ChooseDifficulty(level.Difficulty);
        Tap(Localize(level.GetLocalizedName()));
        return FightFromLevelInfo();
    }

    /// <summary>Fights on full auto and closes the results.</summary>
    protected bool FightAndLeave()
    {
        // Follow is called for its effect each time the battle isn't there yet; "&& false" keeps
        // its result from ending the wait.
        Until(() => CombatGameManager.Instance is { HasSim: true } || (Follow() && false), "the battle");
        var battle = CombatGameManager.Instance!;
        // Kept in a local, because the result is read after the loop, when the manager may no
        // longer have an instance.
        var sim = battle.Sim;
        for (int frame = 0; !IsShowingResults; frame++)
        {
            if (frame > MaxBattleSeconds * 30)
                throw Failure($"The battle doesn't end. Tick {sim.TotalTicks}, paused by {battle.PauseReasons}.");
            if (battle.GameState == CombatGameManager.GameStates.LOADING || sim.MatchOver)
                Thread.Sleep(1);
            else if (battle.AutoControl != AutoControlStates.FULL && frame % 30 == 0)
                Press("ControlTypeButtonController");
            // Every tenth frame makes one kind of press at most: reviving or forfeiting comes
            // first, then the results between siege rooms, and Follow only if neither pressed
            // anything.
            if (frame % 10 == 0 && !StandUpOrGiveUp() && !(Find<SiegeResultsScreenController>() != null && Press("ID_CONTINUE")))
                Follow();
            Frame(seconds: 1.0 / 30);
        }

        ReplayReports();
        bool isWon = sim.MatchResult == ResultTypes.WIN;
        Frame(120);
        // The normal results have a named button, while those of the coliseum and the siege are
        // found by their label.
        Tap(Find<CombatHudResultsController>() != null ? "_ContinueButton" : "ID_CONTINUE");
        Settle();
        return isWon;
    }

    private void ChooseDifficulty(string difficulty)
    {
        var (wanted, other) = (Localize("ID_DIFFICULTY_HARD"), Localize("ID_DIFFICULTY_NORMAL"));
        // Anything but "normal" counts as hard. For "normal" the labels swap, so Normal is wanted
        // and Hard is the other.
        if (difficulty == "normal")
            (wanted, other) = (other, wanted);
        // If the wanted label is already on screen, nothing needs a tap. Otherwise the other label
        // is tapped first to bring up the wanted one.
        if (FindControls<Control>(wanted).Count > 0)
            return;
        Tap(other);
        Tap(wanted);
        Settle();
    }

    private bool FightFromLevelInfo()
    {
        UntilFront<LevelInfoController>();
        // The same button name serves twice: here it leads to the party window, and after
        // FormParty it starts the battle.
        Tap("_StartButton");
        FormParty(UntilFront<PartyManagementWindowController>());
        Tap("_StartButton");
        return FightAndLeave();
    }

    /// <summary>A potion is worth it; glass buys heroes.</summary>
    private bool StandUpOrGiveUp()
    {
        // False lets the caller go on to its other presses; a window that is closing counts as
        // gone.
        if (Find<CombatHudReviveController>() is not { IsClosing: false })
            return false;
        // The potion window opens over the revive window, so it has to be looked for first.
        if (Find<CombatHudRevivePotionWindowController>() is { IsClosing: false })
            return Press("Drink");
        bool hasPotion = Get<InventoryManager>().GetQuantity("item_potion_small") > 0 && Scenes.Find("_UsePotionButton") is { ActiveInTree: true };
        return Press(hasPotion ? "_UsePotionButton" : "ID_FORFEIT");
    }

    /// <summary>Puts the strongest into the places of the others.</summary>
    private void FormParty(PartyManagementWindowController window)
    {
        var party = window.GetInChildren<UICharacterPartyView>()!;
        // ToList fixes the newcomers before the first tap, since the party changes during the
        // loop.
        foreach (var newcomer in HeroPlan.Strongest.Except(GetMembers()).OfType<UserMercenary>().ToList())
        {
            // A place is left for each newcomer, as Strongest names at most three. With A, B, C
            // strongest and a party of A, X and an empty place, B takes the place of X and C the
            // empty one.
            int place = GetMembers().FindIndex(hero => hero == null || !HeroPlan.Strongest.Contains(hero));
            if (GetMembers()[place] != null)
            {
                Tap(party.CharacterCards[place].GetInChildren<Control>()!);
                Frame(20);
                Press(Localize("ID_REPLACE"));
            }

            // Where heroes rest, a menu opens.
            TapCard(window, card => card.UserMercenary == newcomer);
            Frame(30);
            Press(Localize("ID_EQUIP"));
            Frame(20);
            Note($"{newcomer.GID} joins the party");
        }

        // Reads the window anew at each call, so it shows the last swap; null stands for an empty
        // place.
        List<UserMercenary?> GetMembers() => [.. Enumerable.Range(0, HeroPlan.PartySize).Select(party.GetMercenaryByIndex)];
    }

    private void ReplayReports()
    {
        // Without CollectReports the queue is empty and nothing is checked.
        while (reports.TryDequeue(out var report))
        {
            var replay = SimReplay.Read(report);
            var difference = AutoBattle.Replay(replay, Tables).GetSimResult().CompareSimResults(replay.SimResult);
            // The count rises only after a battle has passed, so the number in the message starts
            // at 0.
            Assert.True(difference == SimResultState.DesyncStatus.InSync, $"Battle {ReplayedBattles} ends differently when it is played again: {difference}");
            ReplayedBattles++;
        }
    }
}
