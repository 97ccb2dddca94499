using System.Security.Cryptography;
using System.Text;

namespace Brask.Server;

/// <summary>Random tokens, of which only the hash is stored.</summary>
public sealed class TokenStore
{
    /// <summary>For each purpose and subject; issuing one more revokes the oldest.</summary>
    private const int MaxTokens = 8;

    private readonly Database database;
    private readonly DateTime now;

    internal TokenStore(Database database, DateTime now) => (this.database, this.now) = (database, now);

    /// <param name="lifetime">Null: the token does not expire.</param>
    /// <param name="length">Hexadecimal digits.</param>
    public string Issue(string purpose, string subject, TimeSpan? lifetime = null, int length = 64)
    {
        string token = RandomNumberGenerator.GetHexString(length);
        database.Execute("INSERT INTO tokens VALUES (?1, ?2, ?3, ?4)", Hash(token), purpose, subject, (now + lifetime ?? DateTime.MaxValue).Ticks);
        database.Execute(
            "DELETE FROM tokens WHERE rowid IN (SELECT rowid FROM tokens WHERE purpose = ?1 AND subject = ?2 ORDER BY rowid DESC LIMIT -1 OFFSET ?3)",
            purpose, subject, MaxTokens);
        return token;
    }

    /// <returns>Null for a token that is missing, unknown, expired or meant for another purpose.</returns>
    public string? FindSubject(string purpose, string? token) => string.IsNullOrEmpty(token)
        ? null
        : database.Query("SELECT subject FROM tokens WHERE hash = ?1 AND purpose = ?2 AND expires > ?3", Hash(token), purpose, now.Ticks).FirstOrDefault();

    public void Revoke(string token) => database.Execute("DELETE FROM tokens WHERE hash = ?1", Hash(token));

    public void RevokeAll(string purpose, string subject) =>
        database.Execute("DELETE FROM tokens WHERE purpose = ?1 AND subject = ?2", purpose, subject);

    private static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
