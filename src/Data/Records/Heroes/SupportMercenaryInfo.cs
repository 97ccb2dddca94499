namespace Brask.Client.Model;

/// <summary>A hero that the player may borrow for a battle.</summary>
/// <param name="SupportId">The lender's user id, or an id that begins with "bot_".</param>
public readonly record struct SupportMercenaryInfo(string SupportId, string Username, PartyMemberInfo MercenaryInfo);
