namespace Brask.Server;

/// <summary>The database file can't be used. The message is written for the player and names the file.</summary>
public sealed class DatabaseException(string message, Exception? cause = null) : Exception(message, cause);
