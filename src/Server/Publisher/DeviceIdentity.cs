using System.Security.Cryptography;
using System.Text;

namespace Brask.Server;

/// <summary>How a device proves who it is at one provider: a random secret that only this installation knows.</summary>
internal sealed class DeviceIdentity
{
    private const int MinSecretLength = 32;

    public string Provider { get; set; } = "";
    public string Secret { get; set; } = "";

    /// <summary>An unknown identity becomes a new user with a new account. Only the secret's hash is stored.</summary>
    public PublisherUser GetUser(ServerCall call)
    {
        if (Provider is not ("guest" or "google" or "facebook" or "playzorv") || Secret is not { Length: >= MinSecretLength })
            throw Refusal.BadRequest();

        string key = $"{Provider}:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Secret)))}";
        if (call.Store.Find<PublisherUser>(key) is not { } user)
            call.Store.Put(key, user = new PublisherUser { Id = call.NewId(), GameAccountId = call.NewId() });
        return user;
    }
}
