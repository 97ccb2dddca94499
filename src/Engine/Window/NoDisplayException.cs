namespace Engine;

/// <summary>The window can't open here. The message is for the player.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
