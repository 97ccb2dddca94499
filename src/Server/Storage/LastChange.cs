namespace Brask.Server;

/// <summary>When the database was last changed, by the server's clock.</summary>
internal sealed record LastChange(DateTime Time);
