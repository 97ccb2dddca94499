using ZorvSDK.Core;

namespace ZorvSDK.Base;

public delegate void ZorvWebViewEventHandler(WebViewEvent webViewEvent);

/// <summary>Something that happened in an open web view.</summary>
public sealed class WebViewEvent : IWebViewEvent
{
    [ReplyKey("event")] public string? Action { get; set; }
    [ReplyKey("values")] public string? Values { get; set; }

    public IWebViewEvent resultToEventMessage(string resultJson) => ReplyReader.Fill(this, SdkJson.Parse(resultJson));

    /// <summary>Hands a message of the device SDK to the handlers. Without any, the message isn't read.</summary>
    internal static void Raise(ZorvWebViewEventHandler? handlers, string resultJson) =>
        handlers?.Invoke((WebViewEvent)new WebViewEvent().resultToEventMessage(resultJson));
}
