namespace Brask.Server;

/// <param name="StoresAnswer">The answer is stored under the request id, so that a resent request is not run again.</param>
/// <param name="BringsReplay">Its requests may be as long as a replay.</param>
internal sealed record Route(Handler Handler, bool NeedsSession, bool StoresAnswer, bool BringsReplay = false);
