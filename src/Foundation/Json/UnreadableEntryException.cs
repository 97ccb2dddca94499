using Newtonsoft.Json;

namespace Brask.Pellam;

/// <summary>
/// Something that this version of the game doesn't know. A list of a server answer leaves the entry out and keeps the
/// others; read alone, it fails.
/// </summary>
public sealed class UnreadableEntryException(string message, Exception cause) : JsonSerializationException(message, cause);
