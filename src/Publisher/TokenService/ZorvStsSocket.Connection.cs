/*
 * Drives one StsConnection from connecting through the login to its loss. Run opens it, sends the
 * first two login messages and then loops over Receive, handing each message to OnStsMessage. That
 * method answers the key exchange steps itself and passes other messages to Deliver. An exception
 * from any of these steps ends the loop and reaches Close. The shared connection field names the
 * connection in use, and both Run and Close compare against it, so an outdated connection neither
 * delivers messages nor reports its loss.
 */
using System.Net.Sockets;
using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.Sts;

// The life of one connection, on worker threads.
public sealed partial class ZorvStsSocket
{
    private async Task Run(StsConnection current, int programId)
    {
        try
        {
            await Open(current);
            StartLogin(current, programId);
            while (true)
            {
                foreach (StsMessage message in await current.Receive())
                {
                    // A handler may have closed it.
                    if (connection != current)
                        return;
                    // Only a reply has the type of its request.
                    string type = message.TransactionId == null ? "" : $"{message.MessageType} ";
                    Core.Utils.DebugLog($"[Response] [{DateTime.Now}] : {type}{message.headers}\n{message.body}");
                    OnStsMessage(current, message);
                }
            }
        }
        catch (Exception error)
        {
            Close(current, error);
        }
    }

    /// <summary>
    /// The failure is logged with its socket error code and rethrown, so that Run still closes the
    /// connection and reports it.
    /// </summary>
    private static async Task Open(StsConnection current)
    {
        try
        {
            await current.Connect();
            Core.Utils.DebugLog("Succeed channel OnConnected");
        }
        catch (SocketException error)
        {
            Core.Utils.DebugLog($"Failed channel OnConnected: {error.SocketErrorCode}");
            throw;
        }
    }

    // The service doesn't answer the first message.
    private void StartLogin(StsConnection current, int programId)
    {
        current.Send(StsMessage.Build("Sts", "Connect", null, StsMessageBodyFactory.ForStsConnect(
            StsDefaultSetting.ConnType, StsDefaultSetting.ProcessId, StsDefaultSetting.ProductType, StsDefaultSetting.AppIndex,
            Utils.localIPAddress, programId, StsDefaultSetting.Build)));
        current.Send(Request("Auth", "LoginTokenStart", current.Login.Start(), StsMessageType.RequestAuthLoginTokenStart));
    }

    private void OnStsMessage(StsConnection current, StsMessage message)
    {
        switch (message)
        {
            case { MessageType: StsMessageType.RequestAuthLoginTokenStart, statusCode: StsStatusCode.OK }:
                // SendToken checks the server's signature before it encrypts the token. If the
                // check throws, nothing is sent and Run closes the connection.
                current.Send(Request("Auth", "TokenKeyData", current.Login.SendToken(message.body), StsMessageType.RequestAuthTokenKeyData));
                break;

            case { MessageType: StsMessageType.RequestAuthTokenKeyData, statusCode: StsStatusCode.OK }:
                Core.Utils.DebugLog("Call AuthLoginFinish");
                // Passing the keys makes this the first encrypted message and lets it go out while
                // others are held back. Finish must run after SendToken, which stores the server's
                // random bytes. The held messages follow only afterwards, so that they are
                // encrypted behind this one in the same cipher stream.
                current.Send(
                    Request("Auth", "LoginFinish", StsMessageBodyFactory.ForAuthLoginFinish(), StsMessageType.RequestAuthLoginFinish),
                    current.Login.Finish());
                current.SendHeldBack();
                break;

            default:
                // Here the token step has failed, as its success is handled above. No keys will
                // come, so the waiting messages are released instead of being held on.
                if (message.MessageType == StsMessageType.RequestAuthTokenKeyData)
                    current.SendHeldBack();
                // Set before Deliver, so that a handler of this reply already sees the connection
                // as authenticated.
                if (message is { MessageType: StsMessageType.RequestAuthLoginFinish, statusCode: StsStatusCode.OK })
                    current.IsAuthenticated = true;
                Deliver(message);
                break;
        }
    }

    /// <summary>Reports the loss once, unless this client's owner closed the connection.</summary>
    private void Close(StsConnection current, Exception reason)
    {
        current.Dispose();
        // Clears the field only if it still holds this connection. If it already holds another
        // one, that one stays in place and this loss goes unreported.
        if (Interlocked.CompareExchange(ref connection, null, current) != current)
            return;

        Core.Utils.DebugLog($"The channel closed in step {current.Login.srpState}: {reason}");
        // Close runs inside Run's catch block, so an exception from a handler would otherwise
        // escape and fault Run's task.
        try
        {
            DeliverFailure(ErrorCode.ERR_CHANNEL_CONNECTION_FAILED, $"Channel connection failed: {reason.Message}");
        }
        catch (Exception error)
        {
            Log.Error("A handler of the token service failed", error);
        }
    }
}
