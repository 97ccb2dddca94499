namespace Brask.Server;

/// <summary>The database file can't be used. The message is written for the player and names the file.</summary>
/// <param name="textId">The same in the game's window.</param>
public sealed class DatabaseException(string message, string textId, Exception? cause = null) : Exception(message, cause)
{
    public string TextId => textId;
}
