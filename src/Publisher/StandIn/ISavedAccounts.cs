namespace ZorvSDK.StandIn;

/// <summary>
/// The accounts in the saved game of this device's own server: the way back in when the device has lost its identities. No
/// request reaches it, or any visitor could take a player over.
/// </summary>
public interface ISavedAccounts
{
    /// <returns>The account played last comes first.</returns>
    IReadOnlyList<SavedAccount> List();

    /// <summary>From now on, this identity opens the account too.</summary>
    void AddIdentity(SavedAccount account, string provider, string secret);
}
