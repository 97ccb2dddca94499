using Brask.Client;
using Brask.Client.SocketPush;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>
/// Stands in for an ads service: shows a countdown in place of a video, and tells the local server when it was watched
/// to the end, as the service's own server would.
/// </summary>
internal sealed class RewardedVideoStandIn
{
    private string? appId;
    private PretendedVideoController? playing;

    public event Action? Opened;
    public event Action? Ended;
    public event Action? Closed;
    public event Action<string>? Rewarded;
    public event Action<string>? ShowFailed;

    public string? UserId { get; set; }

    public bool IsPaused { get; set; }

    public void Init(string key) => appId = key;

    public bool IsAvailable(string placement) =>
        appId != null && UserId != null && playing.Live() == null && Enum.IsDefined(typeof(RewardedVideoPlacement), placement);

    public void Show(string placement)
    {
        playing = WindowsManager.Open<PretendedVideoController>(PretendedVideoController.PATH, UILayer.CRITICAL);
        if (playing == null)
        {
            ShowFailed?.Invoke("The video's window could not be opened.");
            return;
        }

        playing.Init(() => IsPaused, wasWatched => Finish(placement, wasWatched));
        Opened?.Invoke();
    }

    private void Finish(string placement, bool wasWatched)
    {
        playing = null;
        if (wasWatched)
        {
            Ended?.Invoke();
            // The screen from which the video was started hands out the reward, so the player must not leave it yet.
            var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
            ClientManager.CurrentClient.At("/ads/video-ended").Body(new { placement }).Post<ResponseWrapper<SocketPushMessage>>((error, answer) =>
            {
                ClientUtils.Guard(() => answer?.result?.ProcessMessage());
                loading.Dispose();
                if (error == null)
                    Rewarded?.Invoke(placement);
            });
        }

        Closed?.Invoke();
    }
}
