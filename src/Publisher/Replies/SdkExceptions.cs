namespace ZorvSDK.Core;

// Exceptions that the bridge turns into their own error codes.

/// <summary>A REST call was made before the platform's address was set.</summary>
public sealed class NotSetServerUrlException(string message) : Exception(message);

/// <summary>A REST call lacks a parameter.</summary>
public sealed class InvalidParameterException(string message) : Exception(message);

/// <summary>A REST call needs a session and there is none.</summary>
public sealed class InvalidLoginException(string message) : Exception(message);
