/*
 * Runs through the stored responses and reports how many errors of each kind they have. Validate
 * caches the editor data, resets the counts and calls ValidateData, which loads the database and
 * checks each response's input id, then its rules, then its runner data. Every check ends in
 * Assert, which counts a failure and hands the condition back, so that callers can stop where
 * later checks depend on it.
 */
using System.Diagnostics;
using Engine;

namespace Brask.Pellam.FirstResponder;

/// <summary>Checks the stored responses against the events, rule parameters and values that the program knows, and counts the errors by kind.</summary>
public sealed partial class FirstResponderDataValidator(EditorDataCache editorData, IDataLoadable database)
{
    public enum Error
    {
        General = 0,
        Runner = 1,
        Rules = 2,
        InputId = 3,
    }

    // In the order in which the kinds first failed.
    private readonly OrderedDictionary<Error, int> errorCountMap = [];

    public FirstResponderDataValidator() : this(new(), new BundleAssetDataLoader())
    {
    }

    /// <summary>Also logs each error by itself.</summary>
    public bool IsLogging { get; set; }

    /// <summary>Logs nothing when there are no errors.</summary>
    public void Validate()
    {
        // Comes first, because the checks look up events and parameters in this data. It isn't
        // part of the measured time, while loading the database is.
        editorData.Cache();
        errorCountMap.Clear();
        long start = Stopwatch.GetTimestamp();
        ValidateData();
        int sum = errorCountMap.Values.Sum();
        if (sum < 1)
            return;
        Log.Error($"[First Responser] Validation has {sum} errors! Validation time[ms]={(long)Stopwatch.GetElapsedTime(start).TotalMilliseconds}");
        foreach (var (kind, count) in errorCountMap)
            Log.Error($"[First Responser] Validation error type=[{kind}] count={count}");
    }

    private void ValidateData()
    {
        database.LoadData();
        foreach (var response in database.GetAll())
        {
            // Rules are looked up by inputter type and uid, so they are checked only when the
            // input id is right. The runner check below doesn't depend on it.
            if (ValidateInputId(response))
                response.ruleTree?.TraverseDepthFirst((rule, _) => ValidateRule(response, rule), static (_, _) => { });
            Assert(response.executableDataAsset != null, "Missing Runner Data! ", response, Error.Runner);
        }
    }

    private bool ValidateInputId(ResponseData response)
    {
        var id = response.inputId;
        // The order matters: the lookups by type further down rely on the type being known. The
        // chain stops at the first failure, so a response adds at most one InputId error.
        return Check(id.inputterType != "", "Missing InputterType! ")
            && Check(editorData.EventInputterTypeFullNames.Contains(id.inputterType), "InputterType not known! ")
            && Check(editorData.GetEventIds(id.inputterType)!.Contains(id.eventName), "Unknow event name: " + id.eventName)
            && Check(id.uid == GetUid(editorData.GetEventInputtable(id.inputterType)!, id.eventName), "Event Unique Id (uid) is not correct!");

        bool Check(bool condition, string message) => Assert(condition, message, response, Error.InputId);
    }

    /// <summary>
    /// Computes the uid afresh from the hash codes of the type and the event, to compare it with
    /// the stored one.
    /// </summary>
    private static int GetUid(IInputtable inputter, string eventName) => InputId.GenerateUid(inputter.GetTypeHashCode(), inputter.GetEventHashCode(eventName));

    /// <returns>The condition.</returns>
    private bool Assert(bool condition, string message, ResponseData response, Error kind)
    {
        if (condition)
            return true;
        // A kind that hasn't failed yet starts from 0.
        errorCountMap[kind] = errorCountMap.GetValueOrDefault(kind) + 1;
        if (IsLogging)
            Log.Error($"[First Responder] Validation Error={message} ({response})");
        return false;
    }
}
