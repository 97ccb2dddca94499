/*
 * Reports the install and the start and end of sessions to the publisher's logger. Without a
 * logger or a signed-in user with a publisher account, nothing is sent. TrackFirstInstall sends
 * the install log if its stored flag is unset, then opens the session through ChangeZorvLogState.
 */
using Brask.Client;
using Engine;
using ZorvSDK.Base;

namespace Brask.Pellam.Managers;

// The install and session logs that the publisher collects.
public sealed partial class UserManager
{
    private const string HasInstalledKey = "has_installed";

    /// <summary>
    /// Kept in memory only, so each run begins without a start log.
    /// </summary>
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
        logger.SetStore(PublisherLogData.StoreName);

        if (end && startLogSent)
            logger.SendEndLog(PublisherLogData.GetTexts(User), PublisherLogData.GetNumbers(UserStat), null);
        else if (!end && !startLogSent)
            logger.SendStartLog(PublisherLogData.GetTexts(User), PublisherLogData.GetNumbers(UserStat), null);
        // Reached only once the statistics are there, so a start that came too early can be tried
        // again.
        startLogSent = !end;
    }

    public void TrackFirstInstall()
    {
        if (ZorvLogger.Instance is not { } logger || User is not { Zorvex: { } account })
            return;
        logger.SetUserId(account.Id);
        if (Prefs.GetInt(HasInstalledKey) == 0)
        {
            // Set before sending, so an exception from the logger doesn't lead to a second install
            // log.
            Prefs.SetInt(HasInstalledKey, 1);
            logger.SetStore(PublisherLogData.StoreName);
            logger.SendInstallLog(PublisherLogData.GetTexts(User), null, null);
        }
        ChangeZorvLogState(end: false);
    }
}
