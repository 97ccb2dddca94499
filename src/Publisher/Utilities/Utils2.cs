/*
 * Queues each reply and schedules one delayed call for it, which takes the oldest entry and runs
 * its callback.
 */
namespace ZorvSDK.Core;

/// <summary>Hands finished replies to their callbacks a moment later, in the order of the calls.</summary>
public sealed class Utils2 : SdkSingleton<Utils2>
{
    private const float DelaySeconds = 0.1f;

    private readonly Queue<(ZorvCallback Callback, Reply Reply)> waiting = [];

    public static void AsyncInvoke(ZorvCallback callback, Reply reply)
    {
        Instance.waiting.Enqueue((callback, reply));
        Instance.Later(DelaySeconds, Instance.internalInvokingMethod);
    }

    protected override AndroidJavaClass? GetAndroidJavaClass() => null;

    private void internalInvokingMethod()
    {
        var (callback, reply) = waiting.Dequeue();
        try
        {
            callback(reply);
        }
        finally
        {
            // Runs even if the callback throws. A callback that queues another reply keeps the
            // instance alive, as the count is read afterwards.
            if (waiting.Count == 0)
                Dispose();
        }
    }
}
