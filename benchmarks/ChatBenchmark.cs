using System.Diagnostics;
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;

namespace Brask.Benchmarks;

/// <summary>Messages that arrive while the chat is open, without a window.</summary>
public static class ChatBenchmark
{
    /// <summary>From the arrival to the frame that shows it. The goal is the same time among 5,000 kept messages as among 100.</summary>
    [Measure]
    public static string ArrivingMessage()
    {
        using var host = HubRun.Open();
        var messaging = ServiceLocator.Require<MessagingManager>();
        while (messaging.CurrentChannel(ChatType.Global) == null)
            host.Frame();
        string channel = messaging.CurrentChannel(ChatType.Global)!.FullChannelId, sender = UserInfo.GetLocalUserInfo()!.Id;
        WindowsManager.Open(Const.CHAT_SCREEN_PREFAB, UILayer.POPUP);
        HubRun.Settle(host, 60);
        int count = 0;
        return $"among 100: {Measure(100)}   among 5,000: {Measure(5000)}";

        string Measure(int kept)
        {
            while (count < kept)
                Post();
            HubRun.Settle(host, 30);
            return HubRun.Times(() =>
            {
                long start = Stopwatch.GetTimestamp();
                Post();
                host.Frame();
                var time = Stopwatch.GetElapsedTime(start);
                host.Frame();
                return time;
            });
        }

        void Post() => messaging.PostLocalMessage(new(channel, sender, new TextPayload { Message = $"Message {++count} of many" }));
    }
}
