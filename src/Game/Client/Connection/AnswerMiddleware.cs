/*
 * Takes each finished request down one of two paths. Without an error, the envelope's inventory,
 * server time and game data details are handed to their managers, once for each response id. With
 * an error, Handle chooses by status code first, and then by the error's flags, the connection and
 * whether a battle is under way. Without a ClientManager neither path runs.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client;

/// <summary>Applies every answer's envelope to the client's state, or acts on its error, before the request's callback runs.</summary>
internal sealed class AnswerMiddleware
{
    /// <summary>
    /// Add returns false for an id that is already here, so an answer delivered twice is applied
    /// once. Answers without an id skip this check.
    /// </summary>
    private readonly HashSet<string> appliedResponseIds = [];

    public void AfterResponse(ResponseError? error, BaseResponseWrapper? response)
    {
        if (ClientManager.Instance is not { } connection)
            return;
        if (error != null)
        {
            LogManager.LogError("Middleware: Response received (ERROR): " + error, LogChannel.SERVER);
            Handle(error, connection);
        }
        else if (string.IsNullOrEmpty(response?.ResponseId) || appliedResponseIds.Add(response.ResponseId))
        {
            ClientErrorManager.ResetErrorCounter();
            if (response != null)
                Apply(response, connection);
        }
    }

    private static void Apply(BaseResponseWrapper response, ClientManager connection)
    {
        connection.UserManager.AfterResponsetMiddleware(response);
        if (response.Inventory != null)
            ServiceLocator.Require<InventoryManager>().UpdateInventory(response.Inventory);
        ServiceLocator.Require<ITimeProvider>().UpdateLocalWithServerTime(response.TS);
        GamedataManager.Instance?.UpdateGameDataInfo(response.gamedata);
        LocalizationManager.Instance?.UpdateGameDataInfo(response.gamedata);
    }

    private static void Handle(ResponseError error, ClientManager connection)
    {
        // Stands ahead of the switch and not in it, so the same error is still judged below after
        // the rebuild.
        if (error.statusCode == 0 && connection.IsForceCloseSocketEnabled())
            connection.RebuildConnections();

        // The first match wins, so the order matters: an expired token is renewed even if the
        // error is silent.
        switch (error.statusCode)
        {
            case ClientErrorCodes.STATUS_MAINTENANCE_MODE:
                ClientErrorManager.HandleFatalError("ID_ERROR_MAINTENANCE_MODE");
                break;
            case ClientErrorCodes.INVALID_SESSION_FORCE_LOGOUT:
                ClientErrorManager.HandleFatalError("ID_ERROR_INVALID_SESSION");
                break;
            case ClientErrorCodes.STATUS_FORCE_UPDATE:
                ClientErrorManager.ForceUpdateError();
                connection.Client?.Disconnect();
                break;
            case ClientErrorCodes.TOKEN_EXPIRE_STATUS_CODE:
                connection.RenewToken();
                break;
            // A battle goes on without the server. Whoever needs the answer there tells the player, and asks again.
            case var _ when error.silent || (error.IsConnectionLost && CombatGameManager.IsUnderWay):
                break;
            // Outside a battle, a lost connection makes any error that gets this far fatal. In a
            // battle, a nonfatal one falls through to the message below.
            case var _ when error.fatal || !(connection.IsConnected || CombatGameManager.IsUnderWay):
                ClientErrorManager.HandleFatalError(error.message);
                break;
            // An error whose text starts with "unknown error" is only logged, and the player sees
            // no message from here.
            case var _ when !error.message.StartsWith("unknown error", StringComparison.OrdinalIgnoreCase):
                ClientErrorManager.ShowErrorMessage(error.message);
                break;
        }
    }
}
