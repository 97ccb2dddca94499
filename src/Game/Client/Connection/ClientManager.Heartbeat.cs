using Engine;

namespace Brask.Client;

// The heartbeat. Its answers keep the player's statistics and the server's clock fresh.
public sealed partial class ClientManager
{
    private StepHandle? heartbeat;

    /// <summary>False from each start and restart until the player's state has arrived.</summary>
    public bool IsPlayerSetUp => heartbeat != null;

    public void StartHeartbeatCoroutine()
    {
        StopHeartbeat();
        heartbeat = Run(Heartbeat(GameConstants.Table!.GetHeartbeatTimeout()));
    }

    public void StopHeartbeat()
    {
        heartbeat?.Stop();
        heartbeat = null;
    }

    public void HeartbeatCall(Action<ResponseError?, ResponseWrapper<BaseResponseWrapper>?>? callback)
    {
        if (UserManager.User == null || Client == null)
            callback?.Invoke(null, null);
        else
            Client.At("/user/heartbeat").Get(callback);
    }

    private IEnumerator<Wait> Heartbeat(int intervalSeconds)
    {
        while (UserManager.User != null)
        {
            bool answered = false;
            HeartbeatCall((_, _) => answered = true);
            yield return Wait.Until(() => answered);
            yield return Wait.RealSeconds(intervalSeconds);
        }
    }
}
