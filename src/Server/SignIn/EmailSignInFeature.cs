/*
 * Registers and signs in accounts kept in the store under the lower-cased address, with a player
 * id, a salt and a password hash. Register makes the hash, then the player, then the account;
 * SignIn hashes the given password with the stored salt and compares. Both hash on the slow lane
 * and hand the player to Sessions.Begin.
 */
using System.Security.Cryptography;

namespace Brask.Server;

/// <summary>Accounts with an e-mail address and a password.</summary>
public sealed class EmailSignInFeature : ServerFeature
{
    /// <summary>
    /// Not stored with the account: after a change of this count, existing hashes would no longer
    /// match.
    /// </summary>
    private const int HashIterations = 210_000;
    private const int MaxLength = 254;

    public override void MapRoutes(Routes routes)
    {
        routes.AddOpen("/user/register", Register);
        routes.AddOpen("/user/login", SignIn);
    }

    private static User Register(ServerCall call, string email, string password)
    {
        if (!email.Contains('@') || email.Length > MaxLength || password.Length is 0 or > MaxLength || FindAccount(call, email) != null)
            throw Sessions.RefuseSignIn(ClientErrorCodes.CONFLICT);
        var (salt, hash) = call.RunSlowly(call.SlowLanes.Hashing, () => password, HashWithNewSalt);
        // Comes after the checks and before Create, so that a refused registration makes no
        // player.
        call.AdmitNewPlayer();
        var player = PlayerFactory.Create(call, call.NewPlayers);
        (player.User.Email, player.User.Guest) = (email, false);
        call.Store.Put(email.ToLowerInvariant(), new EmailAccount(player.Id, salt, hash));
        // Without a device, Begin leaves the user's language, country and consent as they were
        // created.
        Sessions.Begin(call, player, null);
        return player.User;
    }

    private static UserLoginResponse SignIn(ServerCall call, string email, string password, [Body] User device)
    {
        var account = FindAccount(call, email) ?? throw Sessions.RefuseSignIn();
        byte[] hash = call.RunSlowly(call.SlowLanes.Hashing, () => (password, account.Salt), Hash);
        // An unknown address and a wrong password get the same refusal.
        if (!CryptographicOperations.FixedTimeEquals(account.PasswordHash, hash))
            throw Sessions.RefuseSignIn();
        return Sessions.Begin(call, call.GetPlayer(account.PlayerId), device);
    }

    private static EmailAccount? FindAccount(ServerCall call, string email) => call.Store.Find<EmailAccount>(email.ToLowerInvariant());

    private static (byte[] Salt, byte[] Hash) HashWithNewSalt(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return (salt, Hash((password, salt)));
    }

    private static byte[] Hash((string Password, byte[] Salt) input) => Rfc2898DeriveBytes.Pbkdf2(input.Password, input.Salt, HashIterations, HashAlgorithmName.SHA512, 32);

    private sealed record EmailAccount(string PlayerId, byte[] Salt, byte[] PasswordHash);
}
