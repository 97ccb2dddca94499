using Brask.Client.Model;
using Engine;
using ZorvSDK.Base;

namespace Brask.Pellam.Managers;

// The install and session logs that the publisher collects.
public sealed partial class UserManager
{
    private const string HasInstalledKey = "has_installed";
    private const string StoreName = "google";

    private bool startLogSent;

    /// <summary>Sends the session's start or end log. The two alternate: a repeat sends nothing.</summary>
    public void ChangeZorvLogState(bool end)
    {
        if (ZorvLogger.Instance is not { } logger || User is not { Zorvex: { } account })
            return;
        logger.SetUserId(account.Id);
        if (UserStat == null)
            return;
        logger.SetUserLevel(UserStat.Level);
        logger.SetStore(StoreName);

        if (end && startLogSent)
            logger.SendEndLog(GetLogTexts(User), LogUserData.Numbers(UserStat.Level), null);
        else if (!end && !startLogSent)
            logger.SendStartLog(GetLogTexts(User), LogUserData.Numbers(UserStat.Level), null);
        startLogSent = !end;
    }

    public void TrackFirstInstall()
    {
        if (ZorvLogger.Instance is not { } logger || User is not { Zorvex: { } account })
            return;
        logger.SetUserId(account.Id);
        if (Prefs.GetInt(HasInstalledKey) == 0)
        {
            Prefs.SetInt(HasInstalledKey, 1);
            logger.SetStore(StoreName);
            logger.SendInstallLog(GetLogTexts(User), null, null);
        }
        ChangeZorvLogState(end: false);
    }

    private static Dictionary<string, string> GetLogTexts(User user) => LogUserData.Texts(user.Zorvex?.Id ?? "", AttributionService.AdId, user.Id ?? "");
}
