using Brask.Client.Gamedata;
using Brask.Pellam;
using static Brask.Sarvik.Managers.FtueManager;

namespace Brask.Sarvik.Managers;

/// <summary>Which sequence of the tutorial may start for a player.</summary>
/// <param name="completed">The ids of the sequences that he has done.</param>
public sealed class FtueStartRules(FTEWrapper table, ICollection<string> completed, Func<string, bool> isAchievementUnlocked)
{
    /// <param name="isPrefix">Takes the first available sequence whose id begins with <paramref name="id"/>.</param>
    /// <returns>Null if none may start.</returns>
    public List<FTEData>? FindSequence(string id, bool isPrefix, FteType type)
    {
        if (isPrefix)
        {
            if (GetNextAvailableId(id, out bool isFirstId) is not { } next || (isFirstId && type == FteType.CONTEXTUAL))
                return null;
            id = next;
        }
        if (type != FteType.LEVEL && completed.Contains(id))
            return null;

        var sequence = table.GetFTESequence(id);
        if (sequence.Count == 0)
            LogManager.Log("Sequence is empty: " + id);
        return ArePreReqsMetForSequence(sequence) ? sequence : null;
    }

    private string? GetNextAvailableId(string prefix, out bool isFirstId)
    {
        var ids = table.GetIdsFromPrefix(prefix);
        int index = ids.FindIndex(id =>
            !completed.Contains(id) && table.GetFTESequence(id) is var sequence && ArePreReqsMetForSequence(sequence) && AreAchievementsMet(sequence));
        isFirstId = index == 0;
        return index < 0 ? null : ids[index];
    }

    private bool ArePreReqsMetForSequence(List<FTEData> sequence) => sequence is [var first, ..] && first.PrereqIds.TrueForAll(completed.Contains);

    private bool AreAchievementsMet(List<FTEData> sequence) => sequence is [var first, ..] && first.AchievementsRequired.TrueForAll(id => isAchievementUnlocked(id));
}
