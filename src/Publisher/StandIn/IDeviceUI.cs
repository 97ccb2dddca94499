using ZorvSDK.Base;

namespace ZorvSDK.StandIn;

/// <summary>What a real device would show by itself. Each task ends once: true if the player agreed.</summary>
public interface IDeviceUI
{
    Task<bool> ConfirmAccount(AuthProviderCode provider);

    /// <summary>The device's identities are lost: asks whether this is the player.</summary>
    /// <returns>Null if he gives no answer.</returns>
    Task<bool?> ConfirmPlayer(SavedAccount account);

    /// <summary>The device's identities are lost, and the player is none of those that are known: asks whether to begin anew.</summary>
    Task<bool> ConfirmNewPlayer();

    /// <summary>Asks whether the player was on this server before it had an identity of its own.</summary>
    /// <returns>Null if he gives no answer.</returns>
    Task<bool?> AskIfKnownHere();

    /// <summary>Tells the player that he waits until the server lets him in.</summary>
    /// <param name="admitted">Takes the message away.</param>
    /// <returns>Ends when he doesn't want to wait any longer, or with the message.</returns>
    Task ShowQueue(CancellationToken admitted);

    Task<bool> ConfirmPayment(string goodsName, string price);

    /// <summary>Stands in for the support form.</summary>
    void ShowHelpDesk();

    /// <summary>Translates a text id of the store's listing into the player's language.</summary>
    string Translate(string textId);
}
