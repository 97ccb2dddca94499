using ZorvSDK.Core;

namespace ZorvSDK.Base;

// Moves a game account to another sign-in method or another device.
public sealed partial class ZorvAuth
{
    /// <summary>Finds the provider's game account. The current session stays as it is.</summary>
    public void LoginForTransferAccount(AuthProviderCode targetAuthProviderCode, ZorvCallback? callback)
    {
        var request = Request<ReplyLoginForTransferAccount>(ErrorDomain.LOGIN_FOR_TRANSFER_ACCOUNT, callback);
        AddProvider(request, targetAuthProviderCode);
        SendParams(request, "loginForTransferAccount");
    }

    /// <summary>Replaces the account that <see cref="LoginForTransferAccount"/> found with the signed-in one.</summary>
    public void TransferAccount(string? targetGameAccountId, ZorvCallback? callback)
    {
        var request = Request<ReplyTransferAccount>(ErrorDomain.TRANSFER_ACCOUNT, callback);
        request.Param(targetGameAccountId).NotEmptyString();
        SendParams(request, "transferAccount");
    }

    public void GetGameAccountIdMovableState(ZorvCallback? callback) => Send(
        Request<ReplyGetGameAccountIdMovableState>(ErrorDomain.GET_GAMEACCOUNTID_MOVABLE_STATE, callback), "getGameAccountIdMovableState");

    public void MoveGameAccountId(string targetGameAccountId, ZorvCallback? callback)
    {
        var request = Request<ReplyMoveGameAccountId>(ErrorDomain.MOVE_GAME_ACCOUNT_ID, callback);
        request.Param(targetGameAccountId).NotEmptyString();
        SendParams(request, "moveGameAccountId");
    }

    public void CreateTransferCode(ZorvCallback? callback) =>
        Send(Request<ReplyCreateTransferCode>(ErrorDomain.CREATE_TRANSFERCODE, callback), "createTransferCode");

    public void MoveGameAccountIdByTransferCode(string transferCode, ZorvCallback? callback)
    {
        var request = Request<ReplyMoveGameAccountIdByTransferCode>(ErrorDomain.MOVE_GAMEACCOUNTID_BY_TRANSFERCODE, callback);
        request.Param(transferCode).NotEmptyString();
        SendParams(request, "moveGameAccountIdByTransferCode");
    }

    public void GetGameAccountInfoByTransferCode(string transferCode, ZorvCallback? callback)
    {
        var request = Request<ReplyGetGameAccountInfoByTransferCode>(ErrorDomain.GET_GAMEACCOUNTINFO_BY_TRANSFERCODE, callback);
        request.Param(transferCode).NotEmptyString();
        SendParams(request, "getGameAccountInfoByTransferCode");
    }
}
