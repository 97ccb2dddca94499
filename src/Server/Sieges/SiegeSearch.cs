namespace Brask.Server;

/// <summary>A player's paid search for a castle to attack. It ends when the battle starts.</summary>
internal sealed class SiegeSearch
{
    /// <summary>The party and its talents, with the opponent as he was when he was found.</summary>
    public Siege Offer { get; set; } = new();

    /// <summary>The current opponent's; null for a real player.</summary>
    public Risk? Risk { get; set; }

    /// <summary>Everyone offered in this search, the current opponent last.</summary>
    public List<string> OfferedIds { get; set; } = [];

    /// <summary>Whose castle the player left in the search before; null if that ended with a battle.</summary>
    public string? LeftId { get; set; }

    /// <summary>The current opponent's rooms that espionage has revealed.</summary>
    public List<string> RevealedRooms { get; set; } = [];

    /// <returns>Null without a search, and when a hero who was to go along is no longer there.</returns>
    public static OpenSiegeSearch? Describe(Player player) =>
        player.Call.Store.Find<SiegeSearch>(player.Id) is { } search && search.Offer.Party.TrueForAll(id => player.FindHero(id) != null)
            ? new() { Siege = search.Offer.WithCharges(player), Sections = search.RevealedRooms, Rerolls = search.OfferedIds.Count - 1 }
            : null;

    public static SiegeSearch Get(Player player) => player.Call.Store.Find<SiegeSearch>(player.Id) ?? throw new Refusal("ID_ERROR_NO_OPPONENT_YET");
}
