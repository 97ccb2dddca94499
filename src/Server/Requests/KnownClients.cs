using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Brask.Server;

/// <summary>
/// Whose tokens and secrets the server has issued or accepted. They tell who sends a request before it is read and without the
/// database, so whoever signs in again doesn't wait among strangers.
/// </summary>
internal sealed partial class KnownClients
{
    /// <summary>Far more than there are friends. Strangers can add few: an account has only so many tokens, and new accounts come slowly.</summary>
    private const int MaxCount = 100_000;

    /// <summary>Of the sessions, and of the secrets.</summary>
    private const int MaxLoaded = 10_000;

    /// <summary>A message with thousands of them is no sign-in.</summary>
    private const int MaxProofs = 4;

    /// <summary>By the hash of the token or secret.</summary>
    private readonly ConcurrentDictionary<string, (string Purpose, string Subject)> subjects = [];

    /// <summary>
    /// Friends who come back after a restart are known too: by the secret with which they sign in, or by the session of a game
    /// that has gone on. The oldest accounts come first, so that strangers who have made thousands push nobody out.
    /// </summary>
    public void Load(Database database)
    {
        foreach (var (hash, playerId) in database.QueryPairs("SELECT hash, subject FROM tokens WHERE purpose = ?1 ORDER BY subject LIMIT ?2", TokenPurpose.Session, MaxLoaded))
            subjects[hash] = (TokenPurpose.Session, playerId);
        foreach (var (hash, accountId) in DeviceIdentity.ListSecrets(database, MaxLoaded))
            subjects[hash] = (nameof(DeviceIdentity.Secret), accountId);
    }

    public void Add(string purpose, string hash, string subject)
    {
        if (!subjects.TryAdd(hash, (purpose, subject)) || subjects.Count <= MaxCount)
            return;
        subjects.Clear();
        subjects[hash] = (purpose, subject);
    }

    public void Remove(string hash) => subjects.TryRemove(hash, out _);

    /// <returns>Null for a token that is missing, unknown or meant for another purpose.</returns>
    public string? Find(string purpose, string? token) =>
        !string.IsNullOrEmpty(token) && subjects.GetValueOrDefault(TokenStore.Hash(token)) is var (kind, subject) && kind == purpose ? subject : null;

    /// <param name="message">A body, or a socket's message with its headers.</param>
    /// <returns>The player or account whose token or secret stands in it; null for somebody unknown.</returns>
    public string? FindSender(string message) =>
        Proof().Matches(message).Take(MaxProofs).Select(proof => subjects.GetValueOrDefault(TokenStore.Hash(proof.Groups[1].Value)).Subject).FirstOrDefault(subject => subject != null);

    // In a socket's message the quotes are escaped.
    [GeneratedRegex("""(?:secret|session|token)\\*"\s*:\s*\\*"(\w{32,})""")]
    private static partial Regex Proof();
}
