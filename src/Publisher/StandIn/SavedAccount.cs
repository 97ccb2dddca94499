namespace ZorvSDK.StandIn;

/// <param name="Id">The game account at the publisher.</param>
public sealed record SavedAccount(string Id, string PlayerName, int Level);
