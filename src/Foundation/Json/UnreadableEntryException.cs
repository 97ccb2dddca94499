using Newtonsoft.Json;

namespace Brask.Pellam;

/// <summary>
/// An entry that this version of the game doesn't know. Lists in server responses skip it; on its own it is an error.
/// </summary>
public sealed class UnreadableEntryException(string message, Exception cause) : JsonSerializationException(message, cause);
