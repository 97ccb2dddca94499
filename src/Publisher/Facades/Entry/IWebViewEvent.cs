using ZorvSDK.Core;

namespace ZorvSDK.Base;

public interface IWebViewEvent : IMessageBody
{
    /// <summary>Fills the event from the device SDK's message and returns it.</summary>
    IWebViewEvent resultToEventMessage(string resultJson);
}
