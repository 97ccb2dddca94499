using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Tests.Month;
using Brask.Tests.RandomPlay;
using Brask.Tests.Road;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Valley;

/// <summary>
/// Some days in the valley. At each visit the player reads every page and does what he can there; some visits last over midnight.
/// With the environment variable VALLEY he lives there for 45 days, and VALLEY names the file for his diary. The one beside it has what he read.
/// VALLEY_PLAYER=Veteran lets him begin with everything open.
/// </summary>
public sealed partial class ValleyLifeTests : MonthTest
{
    private static readonly string? diaryFile = Environment.GetEnvironmentVariable("VALLEY");
    private static readonly PlayerPreset player =
        diaryFile == null || Environment.GetEnvironmentVariable("VALLEY_PLAYER") == nameof(PlayerPreset.Veteran) ? PlayerPreset.Veteran : PlayerPreset.AfterTutorial;

    /// <summary>The short life sees a contest, an arena and a Stair end at midnight, and a siege season during an absence.</summary>
    private static readonly IEnumerable<int> days = diaryFile == null ? [1, 3, 5, 12] : Enumerable.Range(1, 45).Except(Enumerable.Range(13, 7));

    private readonly Diary diary = new(diaryFile);
    private readonly List<string> faults = [];

    public ValleyLifeTests()
        : base(folder: null)
    {
        _ = Errors;
        Server = StartServerForGuest(player);
    }

    protected override GameServer Server { get; }

    private static DateTimeOffset Now => EasyTimer.Time.GetUtcNow();

    public override void Dispose()
    {
        using (Server)
            base.Dispose();
    }

    [Fact]
    public void Days_pass_in_the_valley_and_nothing_goes_wrong()
    {
        Scenes.Load(VimoBoot.SCENE);
        FollowTutorial(_ => { });
        foreach (int day in days)
        {
            bool isLate = day % 7 is 3 or 5;
            if (day > 1)
                Step("come back", () => ComeBack(FrameClock.Start.Date.AddDays(day - 1).AddHours(isLate ? 23.8 : 20), leavesOpen: day % 4 == 0));
            SpendDay();
            if (!isLate)
                continue;
            // In turn on the pages of what may end then.
            var page = (day % 7, day / 7 % 2) switch { (3, 0) => Feature.Quests, (3, _) => Feature.CastleSiege, (_, 0) => Feature.PitOfDespair, _ => Feature.Coliseum };
            Step("stay over midnight", () => StayOverMidnight(page));
            SpendDay();
        }

        diary.Write($"sieges won: {siegesWon} of {sieges}");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>What fails is noted, and life goes on.</summary>
    protected override void Step(string name, Action play)
    {
        try
        {
            play();
        }
        catch (Exception failure)
        {
            AddFault($"{name}: {failure.Message}");
        }
        Errors.ForEach(error => AddFault($"{name}: {error}"));
        Errors.Clear();
    }

    protected override void OnAlert(AlertController alert)
    {
        var labels = new List<Label>();
        alert.GetAllInChildren(labels);
        AddFault("An alert says: " + string.Join(" | ", labels.Select(label => label.ShownText)));
        if (!Press("ID_CONTINUE"))
            PressKey(Key.Escape);
        Frame(30);
    }

    private void AddFault(string fault)
    {
        faults.Add($"{Now:MM-dd HH:mm} {fault}");
        diary.Write("WRONG: " + fault);
    }

    /// <param name="leavesOpen">The game stays open meanwhile. Otherwise it starts anew.</param>
    private void ComeBack(DateTimeOffset time, bool leavesOpen)
    {
        GoHome();
        Host.Minimized = !leavesOpen;
        Frame();
        Frame(seconds: (time - Now).TotalSeconds);
        Frame();
        Host.Minimized = false;
        Frame(5, seconds: 0.25);
        Until(
            () => GameModeManager.Instance is { CurrentModeType: GameModeManager.GameModeType.HubMode, IsSwitching: false }
                && ClientManager.Instance is { IsConnected: true, IsRestarting: false } && !ScreenState.IsLoading,
            "the hub again");
    }

    /// <summary>Frame by frame, as he would see it.</summary>
    private void StayOverMidnight(Feature page)
    {
        GoHome();
        if (IsOpen($"{page}"))
            GoToFeature(page);
        Settle();
        Frame(seconds: (Now.Date.AddDays(1) - Now.UtcDateTime).TotalSeconds - 5);
        for (int frame = 0; frame < 30 * 30; frame++)
        {
            Frame(seconds: 1.0 / 30);
            if (frame % 4 == 0)
                Thread.Sleep(1);
        }
        diary.Write("midnight has passed");
        Read($"{page} after midnight");
    }

    private void SpendDay()
    {
        Step("read what comes by itself", ReadNotices);
        Step("look at the pages", LookAround);
        Collect();
        Improve();
        FightBattles();
        Collect();
        Step("compare rankings", FollowRankings);
        Step("go home", GoHome);
        Step("compare the two sides", CompareSides);
    }

    private void Collect()
    {
        ClaimAchievements();
        ClaimMilestones();
        Step("read the letters", ReadLetters);
        ClaimMail();
    }

    private void Improve()
    {
        SellOddments();
        BuyAtTheStall();
        Summon();
        Step("raise the strongest", () =>
        {
            foreach (var hero in HeroPlan.Strongest)
            {
                while (HeroPlan.FindNextStep(hero) is { } step)
                {
                    Action<string, List<string>, Action<ResponseError?, UserMercenary?>> raise = step.IsEvolution ? Heroes.EvolveMercenary : Heroes.EnhanceMercenary;
                    Call<UserMercenary>(done => raise(step.Hero.ID, step.Materials.ConvertAll(material => material.ID), done));
                }
            }
        });
        FormStrongestParty();
        RefineParty();
        EquipParty();
    }

    private void FightBattles()
    {
        AdvanceCampaign();
        AdvanceCampaign("hard");
        FightDailyDungeon();
        ClimbTower();
        BuildCastle();
        LaySiege();
        LaySiege();
        // As the siege's own page does after a search.
        if (sieges > 0 && !SiegeSeasonEndWindowManager.HasSeasonEnded(Stat.SiegeSeason))
            SiegeSeasonEndWindowManager.StoreSeason();
        FightInColiseum();
        Train(battles: 2);
        Raid();
        if (Clans.CurrentGuild != null)
            HelpClanMates();
        else if (IsOpen("Clans"))
            Step("join a clan", () => Call<GuildInfo>(done => Clans.JoinGuild(Call<List<Guild>>(found => Clans.SearchGuild(new() { Name = "lamps" }, found))[0].Id, "", done)));
    }

    private void CompareSides()
    {
        UntilPushed();
        var gifts = Stored(player => player.Gifts.ToList());
        var achievements = Await(Get<AchievementService>().GetAchievementsAsync())!.Achievements!;
        // He builds the castle without its pages, which would take their badges away.
        foreach (string fault in TwoSides.FindDifferences(Server).Concat(Badges.FindWrong(gifts, achievements).Where(fault => !fault.Contains("CASTLE_"))))
            AddFault(fault);
    }
}
