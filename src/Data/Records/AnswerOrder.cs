namespace Brask.Client.Model;

/// <summary>
/// The order of the answers about a record that the client holds. They can overtake each other, and a lost request is repeated,
/// perhaps after a later one. So an answer counts only if the record hasn't changed since its request went out. Otherwise the
/// record is asked for once more.
/// </summary>
public sealed class AnswerOrder
{
    private int changes;
    private int waiting;

    /// <summary>Whether an answer is still to come.</summary>
    public bool IsWaiting => waiting > 0;

    /// <summary>Call it whenever the record changes, or the player's changes are sent.</summary>
    public void Changed() => changes++;

    /// <summary>
    /// Brings the first answer that nothing has overtaken. What the player has changed is saved once more then: nobody knows
    /// which of several saves the server has carried out last.
    /// </summary>
    /// <param name="again">Asks for the record as it is now; by default, the same request does.</param>
    public async Task<T?> GetLatest<T>(Func<Task<T?>> request, Func<Task<T?>>? again = null) where T : class
    {
        waiting++;
        try
        {
            int before = changes;
            var answer = await request();
            while (changes != before)
            {
                before = changes;
                answer = await (again ?? request)();
            }
            return answer;
        }
        finally
        {
            waiting--;
        }
    }
}
