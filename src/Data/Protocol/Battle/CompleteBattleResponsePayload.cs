namespace Brask.Client.Service;

/// <summary>The part of a completion answer that depends on the kind of battle.</summary>
public abstract class CompleteBattleResponsePayload;
