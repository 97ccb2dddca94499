namespace Brask.Server;

/// <summary>The recent answers by player, path and request id.</summary>
internal sealed class AnswerLog(Database database)
{
    /// <summary>Of one player. Who asks without end would fill the disk.</summary>
    private const int MaxAnswers = 500;

    // The client gives up on a request after less than five minutes.
    private static readonly TimeSpan retention = TimeSpan.FromHours(1);

    public Answer? Find(string playerId, string request) =>
        database.Query("SELECT json FROM answers WHERE key = ?1", GetKey(playerId, request)) is [var json] ? ServerJson.Read<Answer>(json) : null;

    /// <param name="request">Its path and id.</param>
    public void Add(string playerId, string request, Answer answer, DateTime now)
    {
        database.Execute("DELETE FROM answers WHERE expires < ?1", now.Ticks);
        database.Execute("INSERT INTO answers VALUES (?1, ?2, ?3)", GetKey(playerId, request), ServerJson.Write(answer), (now + retention).Ticks);
        database.Execute(
            "DELETE FROM answers WHERE rowid IN (SELECT rowid FROM answers WHERE key >= ?1 AND key < ?2 ORDER BY rowid DESC LIMIT -1 OFFSET ?3)",
            GetKey(playerId, ""), GetKey(playerId, $"{char.MaxValue}"), MaxAnswers);
    }

    private static string GetKey(string playerId, string request) => $"{playerId} {request}";
}
