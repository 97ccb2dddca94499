/*
 * Tracks which tutorial steps are done in a list of ids that is changed locally first and then
 * sent whole to the server. BatchUpdateFTE sends it and passes the answer to SettingsCallback,
 * which replaces the held settings and, if the answer carries a list, the ids through
 * ReplaceCompletedIds. The queries look up a step's id in the game constants and then in this
 * list.
 */
using Brask;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;

// The completed steps of the tutorial.
public sealed partial class SettingsManager
{
    private readonly List<string> _completedFteIds = [];

    public List<string> GetCompletedFteIds() => _completedFteIds;

    public void Clear() => _completedFteIds.Clear();

    public void AddToCompletedIds(string id)
    {
        if (!_completedFteIds.Contains(id))
            _completedFteIds.Add(id);
    }

    public void CompleteFteId(string id)
    {
        _completedFteIds.Add(id);
        BatchUpdateFTE(null);
    }

    public void BatchUpdateFTE(Action<ResponseError?, UserSettings?>? callback)
    {
        ManagerRequests.Save(answers, () => BaseService.AsTask<UserSettings>(done => Service.BatchUpdateFTE([.. _completedFteIds], done)), (error, settings) =>
        {
            // What the player is changing is not in the answer yet.
            settings?.Options = Settings.Options;
            settings?.ControlType = Settings.ControlType;
            SettingsCallback(error, settings, callback);
        });
    }

    /// <summary>
    /// Can be false even when the tutorial is switched off, unlike the two queries below.
    /// </summary>
    public bool HasCompletedFTEDownload() => HasCompletedStep("fte_download_step");

    public bool HasCompletedFTE() => HasCompletedStep("fte_last_step") || !VimoBootParams.FTEEnabled;

    public bool HasUnlockedCastleByFTE() => HasCompletedStep("fte_unlock_castle_step") || !VimoBootParams.FTEEnabled;

    /// <summary>When the game data brings a new tutorial version, completes the steps that it tells earlier players to skip.</summary>
    public void CheckAutoSkipFte()
    {
        if (GameConstants.Table is not { } constants || constants.GetIntConstant("tutorial_version", 0) == Settings.FteVersion)
            return;
        if (constants.GetStringListConstant("fte_auto_skip") is not { } skipped)
            return;
        skipped.ForEach(AddToCompletedIds);
        // The version goes out only once the request with the steps has been answered.
        BatchUpdateFTE((_, _) => ManagerRequests.Save(
            answers, () => BaseService.AsTask<UserSettings>(Service.SetFteVersion), (error, settings) => SettingsCallback(error, settings, null)));
    }

    /// <summary>
    /// A constant without a value makes the step count as not completed.
    /// </summary>
    private bool HasCompletedStep(string constant) => GameConstants.GetString(constant) is { } step && _completedFteIds.Contains(step);

    private void ReplaceCompletedIds(List<string> ids)
    {
        // Refills the same list object, so what GetCompletedFteIds handed out stays current. The
        // argument must not be that list, or the clearing would empty it too.
        _completedFteIds.Clear();
        _completedFteIds.AddRange(ids);
    }
}
