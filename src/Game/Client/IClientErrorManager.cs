namespace Brask.Client;

/// <summary>Tells the player of errors.</summary>
public interface IClientErrorManager
{
    /// <summary>The game can't go on: once the player has confirmed the message, it starts again.</summary>
    /// <param name="message">A text id or the text itself.</param>
    void HandleFatalError(string message);
}
