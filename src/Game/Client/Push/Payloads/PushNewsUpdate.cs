/*
 * Marks the news as forced on the news manager and then has it ask the server for them.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>There is news that the player should see.</summary>
public sealed class PushNewsUpdate() : SocketPushMessagePayload(SocketPushMessageType.PushNewsUpdate)
{
    public override void ProcessPush()
    {
        var news = ServiceLocator.Require<GiftsNewsManager>();
        // Comes before the request, so the flag already stands when news arrive.
        news.HasForcedNews = true;
        news.GetNewsFromServer();
    }
}
