namespace Brask.Server;

/// <param name="StoresAnswer">The answer is stored under the request id, so that a resent request is not run again.</param>
internal sealed record Route(Handler Handler, bool NeedsSession, bool StoresAnswer);
