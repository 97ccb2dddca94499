namespace Brask.Client.Service;

/// <summary>Empty: what the revive cost arrives in the envelope.</summary>
public sealed class ReviveResponse;
