/*
 * Finds campaign levels by id, or by chapter and difficulty through a grouping that is made at the
 * first request.
 */
namespace Brask.Client.Gamedata;

public sealed class ChapterLevelsWrapper : BaseGameData<ChapterLevelData, string>
{
    private Dictionary<(string Chapter, string Difficulty), List<ChapterLevelData>>? levelsByChapter;

    public ChapterLevelData? GetChapterLevelDataByID(string? id) => FindByPK(id);

    /// <summary>
    /// Levels keep the order of the document. An unknown pair gives a new empty list, a known one
    /// the kept list itself, so callers must not modify it.
    /// </summary>
    public List<ChapterLevelData> GetLevelForChapterAndDifficulty(string chapter, string difficulty)
    {
        levelsByChapter ??= Items.GroupBy(level => (level.ChapterID, level.Difficulty))
            .ToDictionary(levels => levels.Key, levels => levels.ToList());
        return levelsByChapter.GetValueOrDefault((chapter, difficulty)) ?? [];
    }
}
