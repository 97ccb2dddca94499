namespace Brask.Sarvik.DevTools;

/// <summary>A command line that can't be carried out. The program prints the message and fails.</summary>
public sealed class CommandException(string message, Exception? cause = null) : Exception(message, cause);
