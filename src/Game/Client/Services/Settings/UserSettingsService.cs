/*
 * Reads the stored settings and the rendering profiles, and sends options, control type and
 * tutorial progress. Results arrive through callbacks, with a null error on success, and nothing
 * is kept here. Options and control type have separate paths, so saving one doesn't send the
 * other.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Sarvik;

namespace Brask.Client.Service;

/// <summary>The settings that the server stores, and the tutorial's checkpoints.</summary>
public sealed class UserSettingsService : BaseService
{
    public void GetSettings(Action<ResponseError?, UserSettings?>? callback) => DefaultGetHelper("/settings", callback);

    public void CompleteFTECheckpoint(string fteId, Action<ResponseError?, UserSettings?>? callback) =>
        DefaultPostHelper("/fte/checkpoint", new { fte_id = fteId }, callback);

    public void BatchUpdateFTE(List<string> fteIds, Action<ResponseError?, UserSettings?>? callback) =>
        DefaultPostHelper("/fte/batchUpdateFte", new { fte_list = fteIds }, callback);

    /// <summary>
    /// Sends no version, so the server decides which one is set.
    /// </summary>
    public void SetFteVersion(Action<ResponseError?, UserSettings?>? callback) => DefaultGetHelper("/fte/setVersion", callback);

    public void FTEChooseCard(string cardId, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/fte/choose-card", new { card_id = cardId }, callback);

    public void SaveOptions(UserSettings settings, Action<ResponseError?>? callback = null) =>
        DefaultPostHelper("/settings/options", new { options = settings.Options }, callback);

    /// <summary>
    /// The callback is required here, since it's invoked without a null check, unlike the optional
    /// one of SaveOptions.
    /// </summary>
    public void SaveControlType(UserSettings settings, Action<ResponseError?> callback) =>
        DefaultPostHelper("/settings/save-control-type", new { control = settings.ControlType }, error =>
        {
            // Logging doesn't consume the error; the caller still gets it below.
            if (error != null)
                LogManager.LogError("Error saving control type: " + error.message);
            callback(error);
        });

    /// <summary>
    /// Takes the list out of its wrapper. Without an answer the callback gets null, not an empty
    /// list.
    /// </summary>
    public void GetAllRenderingProfiles(Action<ResponseError?, List<RenderProfile>?>? callback) =>
        DefaultGetHelper<RenderProfileManager.RenderingProfileWrapper>("/get-all-rendering-profiles", (error, all) => callback?.Invoke(error, all?.profiles));
}
