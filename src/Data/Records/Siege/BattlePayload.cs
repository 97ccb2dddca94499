namespace Brask.Client.Model;

/// <summary>What only battles of one kind have.</summary>
public abstract class BattlePayload;
