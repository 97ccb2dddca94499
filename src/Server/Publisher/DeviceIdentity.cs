namespace Brask.Server;

/// <summary>How a device proves who it is at one provider: a random secret that only this installation knows.</summary>
internal sealed class DeviceIdentity
{
    private const int MinSecretLength = 32;

    public string Provider { get; set; } = "";
    public string Secret { get; set; } = "";

    /// <returns>The hashes of the secrets, and the account to which each leads. The oldest accounts come first, as ids count upwards.</returns>
    public static List<(string Hash, string AccountId)> ListSecrets(Database database, int count) => database.QueryPairs(
        "SELECT substr(key, instr(key, ':') + 1), ifnull(json_extract(json, '$.gameAccountId'), '') FROM documents WHERE kind = ?1 AND json_valid(json) ORDER BY 2 LIMIT ?2",
        nameof(PublisherUser),
        count);

    /// <summary>An unknown identity becomes a new user with a new account. Only the secret's hash is stored.</summary>
    public PublisherUser GetUser(ServerCall call)
    {
        string key = GetKey(Secret);
        var user = call.Store.Find<PublisherUser>(key);
        if (user == null)
        {
            call.AdmitNewPlayer();
            call.Store.Put(key, user = new PublisherUser { Id = call.NewId(), GameAccountId = call.NewId() });
        }
        call.Transaction.Dispatcher.KnownClients.Add(nameof(Secret), TokenStore.Hash(Secret), user.GameAccountId);
        return user;
    }

    /// <summary>Replaces the secret. A request that comes twice changes nothing, and neither does one for an unknown identity.</summary>
    /// <returns>The user if his secret was replaced.</returns>
    public PublisherUser? Renew(ServerCall call, string next)
    {
        string key = GetKey(Secret), nextKey = GetKey(next);
        if (call.Store.Find<PublisherUser>(key) is not { } user || call.Store.Find<PublisherUser>(nextKey) != null)
            return null;
        call.Store.Remove<PublisherUser>(key);
        call.Transaction.Dispatcher.KnownClients.Remove(TokenStore.Hash(Secret));
        call.Store.Put(nextKey, user);
        return user;
    }

    private string GetKey(string secret) => Provider is "guest" or "google" or "facebook" or "playzorv" && secret is { Length: >= MinSecretLength }
        ? $"{Provider}:{TokenStore.Hash(secret)}"
        : throw Refusal.BadRequest();
}
