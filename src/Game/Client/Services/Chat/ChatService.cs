/*
 * Opens and closes the chat connection and requests its messaging token. The requests are silent,
 * yet a failure still fails the task.
 */
namespace Brask.Client.Service;

public sealed class ChatService : BaseService
{
    public Task<ConnectResponse?> ConnectAsync() => DefaultPostHelper<ConnectResponse>("/chat/Connect", null, silent: true);

    public Task<BaseResponseWrapper?> DisconnectAsync() => DefaultPostHelper<BaseResponseWrapper>("/chat/Disconnect", null, silent: true);

    public Task<MessagingTokenResponse?> MessagingTokenRequestAsync() => DefaultPostHelper<MessagingTokenResponse>("/chat/MessagingToken", null, silent: true);
}
