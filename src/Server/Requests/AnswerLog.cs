namespace Brask.Server;

/// <summary>The recent answers by player, path and request id.</summary>
internal sealed class AnswerLog(Database database)
{
    // The client gives up on a request after less than five minutes.
    private static readonly TimeSpan retention = TimeSpan.FromHours(1);

    public Answer? Find(string key) =>
        database.Query("SELECT json FROM answers WHERE key = ?1", key) is [var json] ? ServerJson.Read<Answer>(json) : null;

    public void Add(string key, Answer answer, DateTime now)
    {
        database.Execute("DELETE FROM answers WHERE expires < ?1", now.Ticks);
        database.Execute("INSERT INTO answers VALUES (?1, ?2, ?3)", key, ServerJson.Write(answer), (now + retention).Ticks);
    }
}
