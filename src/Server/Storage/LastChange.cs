namespace Brask.Server;

/// <param name="Time">When the database was last changed, by the server's clock.</param>
/// <param name="Number">Grows with each change, whatever the clock does. Earlier versions of the game leave it out.</param>
internal sealed record LastChange(DateTime Time, long Number = 0);
