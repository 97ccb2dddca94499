using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Client;

// Pausing, resuming and restarting.
public sealed partial class ClientManager
{
    private static readonly TimeSpan maxPause = TimeSpan.FromSeconds(60);

    private DateTimeOffset? pausedAt;

    /// <summary>The last step of a soft restart. The boot object answers it by running the second half of its chain again.</summary>
    public event Action? RestartRequested;

    /// <summary>From a soft restart until the next <see cref="Connect"/>.</summary>
    public bool IsRestarting { get; private set; }

    private static VimoNotificationManager? Notifications => ServiceLocator.Get<VimoNotificationManager>();

    public IEnumerator<Wait> RestartGame()
    {
        yield return Wait.Frame;
        ClientErrorManager.OnConfirmQuit();
    }

    /// <summary>Drops the expired session and signs in again. Further expired requests do not restart the restart.</summary>
    public void RenewToken()
    {
        UserManager.DeleteAccessToken();
        if (!IsRestarting)
            ClientErrorManager.OnConfirmQuit();
    }

    public void SwitchAccount() => ClientErrorManager.OnConfirmQuit();

    internal void RequestRestart()
    {
        IsRestarting = true;
        RestartRequested?.Invoke();
    }

    protected override void OnPause(bool paused)
    {
        if (!IsConnected)
            pausedAt = null;
        else if (paused)
            Pause();
        else
            Resume();
    }

    private void Pause()
    {
        Notifications?.ScheduleAllLocalNotifications();
        pausedAt = EasyTimer.Time.GetUtcNow();
        UserManager.ChangeZorvLogState(end: true);
    }

    private void Resume()
    {
        Notifications?.ClearLocalNotification();
        Clock.Scale = 1;
        if (EasyTimer.Time.GetUtcNow() - pausedAt >= maxPause && !CombatGameManager.IsUnderWay)
        {
            Run(RestartGame());
        }
        else
        {
            HeartbeatCall(null);
            ChatManager.Instance?.ResetChatConnection();
        }
        pausedAt = null;
        UserManager.ChangeZorvLogState(end: false);
    }
}
