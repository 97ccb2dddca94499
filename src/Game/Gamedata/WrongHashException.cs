namespace Brask.Client;

/// <summary>A document is not the one that the server announced.</summary>
internal sealed class WrongHashException(string message) : Exception(message);
