/*
 * Plays through the features beside the campaign by pressing what their screens show. A method for
 * a feature that unlocks later asks IsOpen first, then Visit returns to the hub and opens the
 * place, and UntilFront waits for the expected window before anything in it is touched. The
 * fighting methods give true or false for the outcome and null where no fight took place; Gather
 * depends on that difference, since Tell notes nothing for null. Tower and arena share
 * StartIfRested, which must come after FormParty because it judges the party just formed.
 */
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Road;

// What opens beside the road: rewards, cellar, clan, tower, castle, siege and arena.
public abstract partial class RoadTest
{
    /// <summary>
    /// Compares the player's level with the one in the unlock table, so a level equal to the
    /// requirement is enough. The feature must have a row there, since the result of the lookup is
    /// used without a check.
    /// </summary>
    protected static bool IsOpen(string feature) => Stat.Level >= Tables.FeatureUnlock.FindByPK(feature)!.LevelRequirement;

    protected void CollectRewards()
    {
        // Leaves the whole method, so achievements and quests are not visited either until the
        // login rewards are open.
        if (!IsOpen("LoginRewards"))
            return;
        Visit(Localize("ID_FEATURE_LOGINREWARDS"));
        if (Press("_ClaimButton"))
            Note("took the morning's gift");
        Visit(Localize("ID_FEATURE_ACHIEVEMENTS"));
        foreach (string page in (string[])["ID_ACHIEVEMENTS_TAB_DAILY", "ID_ACHIEVEMENTS_TAB_WEEKLY", "ID_ACHIEVEMENTS_TAB_ONCE"])
        {
            Tap(page);
            Settle();
            // Repeats as long as Press reports success, so a page with no finished task is left at
            // once and one with several is emptied.
            while (Press("_ClaimButton"))
            {
                Settle();
                Note("claimed a task");
            }
        }

        if (!IsOpen("Quests"))
            return;
        Visit(Localize("ID_FEATURE_QUESTS"));
        if (!Press("ID_QUEST_TAKE_REWARD"))
            return;
        UntilFront<QuestRewardListController>();
        // The reward list stays open between rewards, so one visit takes them all.
        while (Press("ID_QUEST_TAKE"))
        {
            Settle();
            Note("took a contest's reward");
        }
    }

    protected void ReadMail()
    {
        Visit("TopBarWidget_BtnMailbox(Clone)");
        // The cells are searched anew in each round, as taking a reward changes the list. Only
        // letters whose reward icon is visible count, and the loop ends because a letter loses
        // that icon once its reward is taken.
        while (FindCells<MailCellController>().Find(letter => letter.Object.FindDescendant("_RewardIcon") is { ActiveInTree: true }) is { } letter)
        {
            Tap(letter.GetInChildren<Control>()!);
            UntilFront<MailMessageController>();
            Tap("ID_MAIL_TAKE");
            Note("took what was in a letter");
            Settle();
            PressKey(Key.Escape);
            Settle();
        }
    }

    /// <returns>Whether he won. Null if it is closed or done for today.</returns>
    protected bool? FightInCellar()
    {
        if (!IsOpen("DailyDungeon"))
            return null;
        Visit("Dungeons");
        UntilFront<DailyDungeonListController>();
        // The pattern needs at least one level cell and takes the first. An empty list, or the
        // callout for a completed level, means there is nothing to fight today.
        if (Scenes.All<DailyLevelCellController>() is not [var level, ..] || Shows(Localize("ID_CAMPAIGN_ALREADY_COMPLETED_CALLOUT")))
            return null;
        Tap(level.Get<Control>()!);
        return FightFromLevelInfo();
    }

    /// <returns>Whether he won. Null if it is closed or nobody can climb.</returns>
    protected bool? ClimbTower()
    {
        if (!IsOpen("PitOfDespair"))
            return null;
        Visit("Pit");
        UntilFront<PitOfDespairWindowController>();
        if (!Press("ButtonController"))
            return null;
        Settle();
        // The press does not have to lead to the party window. If another one is in front, nobody
        // can be sent and no fight is counted.
        if (Front is not PartyManagementWindowController window)
            return null;
        FormParty(window);
        return StartIfRested() ? FightAndLeave() : null;
    }

    protected void JoinClan()
    {
        if (!IsOpen("Clans") || Get<GuildManager>().CurrentGuild != null)
            return;
        Visit("Clans");
        Tap("ID_HEADER_GUILD_TAB_SEARCHCLAN");
        Settle();
        Type("Name", "lamps");
        Tap("ID_BUTTON_SEARCH");
        // Waits for exactly one cell, because the list may still show clans from before the
        // search. Only then is index 0 surely the clan that was looked for.
        Until(() => FindCells<GuildCellController>().Count == 1, "the only clan of that name");
        Tap(FindCells<GuildCellController>()[0].Get<Control>()!);
        UntilFront<GuildInfoPopupController>();
        Tap("JoinButton");
        // The tap only starts the joining. Waiting for the manager keeps the next call of JoinClan
        // from trying again.
        Until(() => Get<GuildManager>().CurrentGuild != null);
        Settle();
        Note("joined a clan");
    }

    protected void VisitCastle()
    {
        Visit("Castle");
        Tap("Rooms");
        UntilFront<CastleOverviewWindowController>();
        Settle();
    }

    /// <returns>Whether he won. Null if it is closed or he has no torches.</returns>
    protected bool? LaySiege()
    {
        if (!IsOpen("CastleSiege") || Stat.PVP.EnergyLeft == 0)
            return null;
        Visit("Siege");
        UntilFront<SiegeMainTabsController>();
        Tap("FindOpponentButton");
        FormParty(UntilFront<PartyManagementWindowController>());
        Tap("StartButton");
        UntilFront<SiegeOpponentOverviewWindowController>();
        Settle();
        var rooms = Scenes.All<CastleOverviewAttackRoomWidget>();
        var room = rooms.Find(room => room.RoomConfig.RoomData.PreviousPhase == "");
        // The button goes down here once and is released after the loop, so the whole route is a
        // single stroke.
        Hand.PressAt(ScreenState.CenterOf(room!.Object));
        while (room != null)
        {
            Hand.MoveTo(ScreenState.CenterOf(room.Object));
            // Takes the first room that the current one connects to. With A to B to C the pointer
            // visits all three, then Find gives null and the loop ends at C. Connections must not
            // lead in a circle, or it would never end.
            room = rooms.Find(next => room.RoomConfig.RoomData.Connections.Contains(next.RoomConfig.RoomData.ID));
        }

        Hand.Release();
        Tap("SiegeButton");
        return FightAndLeave();
    }

    /// <returns>Whether he won. Null if it is closed or his party may not fight.</returns>
    protected bool? FightInArena()
    {
        if (!IsOpen("Coliseum"))
            return null;
        Visit("Coliseum");
        UntilFront<ColiseumWindowController>();
        Tap(Localize("ID_COLISEUM_CELL_ENTER_BUTTON"));
        UntilFront<ColiseumInfoWindowController>();
        Settle();
        Tap("_NextButton");
        Settle();
        if (Front is not PartyManagementWindowController window)
            return null;
        FormParty(window);
        if (!StartIfRested())
            return null;
        UntilFront<ColiseumOpponentListWindowController>();
        Tap("ID_COLISEUM_FIGHT");
        return FightAndLeave();
    }

    /// <summary>
    /// Taps start only if the button is active. False means that the party may not fight, which the
    /// callers turn into null and not into a defeat.
    /// </summary>
    private bool StartIfRested()
    {
        if (Scenes.Find("_StartButton")!.Get<ButtonBaseController>()!.state != ButtonState.ACTIVE)
            return false;
        Tap("_StartButton");
        return true;
    }
}
