using System.Runtime.InteropServices;
using Engine;

namespace ZorvSDK.Core;

/// <summary>What is kept of a request while it waits for its answer.</summary>
public class RequestData(ZorvCallback? callback, IHttpReply? replyClass) : IDisposable
{
    public ZorvCallback? Callback { get; } = callback;

    public IHttpReply? ReplyClass { get; } = replyClass;

    /// <summary>Native copies of texts that were handed out for this request.</summary>
    public List<IntPtr> IntPtrs { get; } = [];

    /// <returns>A native UTF-8 copy of the text, valid until the request ends.</returns>
    public IntPtr GetIntPtr(string text)
    {
        IntPtrs.Add(Marshal.StringToCoTaskMemUTF8(text));
        return IntPtrs[^1];
    }

    public void ReleaseIntPtr()
    {
        IntPtrs.ForEach(Marshal.FreeCoTaskMem);
        IntPtrs.Clear();
    }

    public void Dispose() => ReleaseIntPtr();

    /// <summary>Calls the callback. Its exceptions are logged, so that they are never taken for the request's.</summary>
    internal virtual void Answer(Reply reply) => LogExceptions(() => Callback?.Invoke(reply));

    internal static void LogExceptions(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Error("An SDK callback failed", error);
        }
    }
}
