using System.Security.Cryptography;
using System.Text;

namespace Brask.Server;

/// <summary>Random tokens, of which only the hash is stored.</summary>
public sealed class TokenStore
{
    /// <summary>For each purpose and subject; issuing one more revokes the oldest.</summary>
    private const int MaxTokens = 8;

    private readonly Database database;
    private readonly KnownClients known;
    private readonly DateTime now;

    internal TokenStore(Database database, KnownClients known, DateTime now) => (this.database, this.known, this.now) = (database, known, now);

    /// <param name="lifetime">Null: the token does not expire.</param>
    /// <param name="length">Hexadecimal digits.</param>
    public string Issue(string purpose, string subject, TimeSpan? lifetime = null, int length = 64)
    {
        string token = RandomNumberGenerator.GetHexString(length), hash = Hash(token);
        database.Execute("INSERT INTO tokens VALUES (?1, ?2, ?3, ?4)", hash, purpose, subject, (now + lifetime ?? DateTime.MaxValue).Ticks);
        known.Add(purpose, hash, subject);
        Delete("rowid IN (SELECT rowid FROM tokens WHERE purpose = ?1 AND subject = ?2 ORDER BY rowid DESC LIMIT -1 OFFSET ?3)", purpose, subject, MaxTokens);
        return token;
    }

    /// <returns>Null for a token that is missing, unknown, expired or meant for another purpose.</returns>
    public string? FindSubject(string purpose, string? token)
    {
        if (string.IsNullOrEmpty(token))
            return null;
        string hash = Hash(token);
        string? subject = database.Query("SELECT subject FROM tokens WHERE hash = ?1 AND purpose = ?2 AND expires > ?3", hash, purpose, now.Ticks).FirstOrDefault();
        if (subject != null)
            known.Add(purpose, hash, subject);
        return subject;
    }

    public void Revoke(string token) => Delete("hash = ?1", Hash(token));

    public void RevokeAll(string purpose, string subject) => Delete("purpose = ?1 AND subject = ?2", purpose, subject);

    /// <summary>Of every purpose.</summary>
    public void RevokeAll(string subject)
    {
        foreach (string purpose in TokenPurpose.All)
            RevokeAll(purpose, subject);
    }

    internal static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    private void Delete(string condition, params ReadOnlySpan<object> values) => database.Query($"DELETE FROM tokens WHERE {condition} RETURNING hash", values).ForEach(known.Remove);
}
