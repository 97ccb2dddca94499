/*
 * Fills the party, dungeon and log name that the rest of SimTest uses to enter a battle.
 * SetupSmokeTestData looks up the row numbered smokeLevelCount: a row gives its own heroes through
 * MakeParty, and no row gives a party from MakeRandomParty. Both build heroes with
 * CreateUserMercenary.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.DevTools;

// Choosing the party and the dungeon: from the test table, or at random.
public sealed partial class SimTest
{
    private const int NUM_MERCS = 4;

    /// <summary>Random heroes are of one of the first evolutions.</summary>
    private const int SMOKE_MAX_MERC_EVO = 5;

    private static GamedataWrapper Gamedata => RecordContext.Current.Gamedata!;

    public static UserMercenary CreateUserMercenary(MercenaryData merc, int level, string evoId)
    {
        var hero = new UserMercenary { GID = merc.ID, Level = level, EvoId = evoId };
        hero.CreateSkills(merc.SkillIDs);
        return hero;
    }

    /// <param name="evo">An index into the evolution table.</param>
    /// <returns>Null when the table has no such hero or evolution.</returns>
    public static UserMercenary? MakeSmokeTestMerc(string mercId, int level, int evo) =>
        Gamedata.Mercenaries.FindByPK(mercId) is { } merc && Gamedata.Evolution.Items.ElementAtOrDefault(evo) is { } evolution
            ? CreateUserMercenary(merc, level, evolution.Id)
            : null;

    /// <summary>
    /// A missing row, an empty name and "random" all lead to a random dungeon. Any other name is
    /// returned without being looked up in the table.
    /// </summary>
    public static string GetSmokeDungeonLevel(SmokeTestData? row) =>
        row?.DungeonName is null or "" or "random" ? Pick(Gamedata.Dungeons.Items).DungeonID ?? "" : row.DungeonName;

    /// <summary>
    /// The list must not be empty, and the index stays in range only because Range leaves out its
    /// upper bound.
    /// </summary>
    private static T Pick<T>(IReadOnlyList<T> items) => items[Rand.Range(0, items.Count)];

    private void SetupSmokeTestData()
    {
        (sceneName, userMercs) = ("", new(NUM_MERCS));
        // Null past the end of the table, which then means a random dungeon and a random party.
        var row = Gamedata.SmokeTest.Items.ElementAtOrDefault(smokeLevelCount);
        if (row?.FTE == true)
        {
            // This path leaves the party and the scene name empty, so IsUserDataValid is false,
            // and no new log file is named.
            VimoBootParams.FTEEnabled = true;
            return;
        }
        dungeonLevel = GetSmokeDungeonLevel(row);
        userMercs.AddRange(row == null ? MakeRandomParty() : MakeParty(row));
        // FilePath contains the dungeon's name, so dungeonLevel must be set first. WriteSetup
        // comes after, because WriteLog skips the file while this name is empty.
        logFileFullName = FilePath + ".txt";
        WriteSetup();
    }

    /// <summary>
    /// OfType drops the nulls of unknown heroes or evolutions, so one bad entry gives a party of
    /// three.
    /// </summary>
    private static IEnumerable<UserMercenary> MakeParty(SmokeTestData row) => new[]
    {
        MakeSmokeTestMerc(row.Merc1, row.Level1, row.Evo1),
        MakeSmokeTestMerc(row.Merc2, row.Level2, row.Evo2),
        MakeSmokeTestMerc(row.Merc3, row.Level3, row.Evo3),
        MakeSmokeTestMerc(row.Merc4, row.Level4, row.Evo4),
    }.OfType<UserMercenary>();

    /// <summary>A hero may come twice. All have the same evolution.</summary>
    private static IEnumerable<UserMercenary> MakeRandomParty()
    {
        var candidates = Gamedata.Mercenaries.Items.FindAll(static merc => !merc.IsIdol && (merc.AwakenFrom != "" || merc.AwakenTo != ""));
        // Drawn once, before the loop, which is why the heroes share it. The table needs at least
        // SMOKE_MAX_MERC_EVO rows.
        var evolution = Gamedata.Evolution.Items[Rand.Range(0, SMOKE_MAX_MERC_EVO)];
        for (int i = 0; i < NUM_MERCS; i++)
            yield return CreateUserMercenary(Pick(candidates), Rand.Range(0, evolution.MaxLevel), evolution.Id);
    }

    private void WriteSetup()
    {
        WriteLog(new('-', 84));
        WriteLog($"<color=yellow>Starting smoke game - dungeon: {dungeonLevel}, log filename: {logFileFullName}</color>");
        for (int i = 0; i < userMercs.Count; i++)
            WriteLog($"<color=yellow>Merc {i}: {userMercs[i].GID}, evo: {userMercs[i].EvoId}, level: {userMercs[i].Level}</color>");
    }
}
