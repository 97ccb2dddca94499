/*
 * Decides whether a tutorial sequence may start and makes it the current one. The public entry
 * points differ in type and in how they match ids, and meet in CheckAndStartSequenceInternal,
 * which asks FindStartableSequence for the steps, sets the shared current state and runs the first
 * step. A prefix is resolved to one id by GetNextAvailableId before the common checks.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

// Which sequence may start, and when.
public sealed partial class FtueManager
{
    private const string MissingManagersMessage = "Gamedata or Settings manager is null";

    /// <summary>The sequence that a level tutorial has interrupted.</summary>
    private (List<FTEData> Sequence, int Index, FteType Type)? parked;

    /// <summary>
    /// Without a settings manager nothing counts as completed.
    /// </summary>
    private static List<string> CompletedIds => SettingsManager.Instance?.GetCompletedFteIds() ?? [];

    /// <param name="isPrefix">Starts the first available sequence whose id begins with <paramref name="id"/>.</param>
    public static bool CheckAndStartSequence(string id, bool isPrefix) =>
        VimoBootParams.FTEEnabled && Instance?.CheckAndStartSequenceInternal(id, isPrefix, FteType.NORMAL) == true;

    /// <summary>Continues a series of sequences that has been begun elsewhere: it never starts the first of the prefix.</summary>
    public static bool CheckAndStartContextualSequence(string id) =>
        VimoBootParams.FTEEnabled && Instance?.CheckAndStartSequenceInternal(id, isPrefix: true, FteType.CONTEXTUAL) == true;

    /// <summary>Starts even when the tutorial is switched off, and parks a running sequence.</summary>
    public static bool CheckAndStartLevelSequence(string id) => Instance?.CheckAndStartSequenceInternal(id, isPrefix: true, FteType.LEVEL) == true;

    /// <summary>True also when no sequence has the prefix.</summary>
    public bool HasCompletedSequenceByPrefix(string prefix) => Table?.GetIdsFromPrefix(prefix).TrueForAll(CompletedIds.Contains) == true;

    /// <param name="doProcess">Runs the first step at once.</param>
    internal bool CheckAndStartSequenceInternal(string id, bool isPrefix, FteType type, bool doProcess = true)
    {
        // Only a level sequence may interrupt a running one.
        if (_inTutorial && type != FteType.LEVEL)
            return false;
        // Taken before the current fields are overwritten below.
        if (_inTutorial)
            parked = (_currentSequence, _currentIndex, _currentFteType);
        if (FindStartableSequence(id, isPrefix, type) is not { } sequence)
            return false;

        (_currentSequence, _currentIndex, _inTutorial, _currentFteType) = (sequence, 0, true, type);
        CrashReporter.SetKey(CrashReportKey, GetCurrentStepId());
        // With doProcess false the sequence is current at index 0, but no step has begun until
        // ProcessCurrentStep is called.
        if (doProcess)
            ProcessCurrentStep();
        return true;
    }

    private static List<FTEData>? FindStartableSequence(string id, bool isPrefix, FteType type)
    {
        if (Table is not { } table || SettingsManager.Instance == null)
        {
            LogManager.Log(MissingManagersMessage);
            return null;
        }
        if (isPrefix)
        {
            // With ids A, B and C and none completed, A is found at index 0 and a contextual start
            // is refused; once A is completed, B at index 1 may start.
            if (GetNextAvailableId(table, id, out bool isFirstId) is not { } next || (isFirstId && type == FteType.CONTEXTUAL))
                return null;
            id = next;
        }
        // Matters for an exact id, as the prefix search has already left out completed ones.
        if (type != FteType.LEVEL && CompletedIds.Contains(id))
            return null;

        var sequence = table.GetFTESequence(id);
        if (sequence.Count == 0)
            LogManager.Log("Sequence is empty: " + id);
        // An empty sequence fails this check too, so it is logged and not started.
        return ArePreReqsMetForSequence(sequence) ? sequence : null;
    }

    private static string? GetNextAvailableId(FTEWrapper table, string prefix, out bool isFirstId)
    {
        var ids = table.GetIdsFromPrefix(prefix);
        // The table's order decides: the first id that passes all three tests wins.
        int index = ids.FindIndex(id =>
            !CompletedIds.Contains(id) && table.GetFTESequence(id) is var sequence && ArePreReqsMetForSequence(sequence) && AreAchievementsMet(sequence));
        isFirstId = index == 0;
        return index < 0 ? null : ids[index];
    }

    /// <summary>
    /// Only the first step's prerequisites count for the whole sequence; an empty list of them
    /// passes.
    /// </summary>
    private static bool ArePreReqsMetForSequence(List<FTEData> sequence) => sequence is [var first, ..] && first.PrereqIds.TrueForAll(CompletedIds.Contains);

    /// <summary>
    /// Without a provider a required achievement counts as locked, while a sequence that requires
    /// none still passes.
    /// </summary>
    private static bool AreAchievementsMet(List<FTEData> sequence) =>
        sequence is [var first, ..] && first.AchievementsRequired.TrueForAll(id => ServiceLocator.Get<IAchievementProvider>()?.IsAchievementUnlocked(id) == true);

    private void RestoreParkedSequence()
    {
        if (parked is { } state)
            (_currentSequence, _currentIndex, _currentFteType) = state;
        // Cleared so that the same place isn't restored twice.
        parked = null;
    }
}
