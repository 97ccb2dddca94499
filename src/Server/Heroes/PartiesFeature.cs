/*
 * Returns the stored parties, or replaces them with the first party of a request once its size and
 * heroes are checked.
 */
namespace Brask.Server;

/// <summary>The main party. The others stay on the device, and the server computes the mights itself.</summary>
public sealed class PartiesFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-parties/get", (PlayerCall call) => call.Player.Parties, storeAnswer: false);
        routes.Add("/user-parties/update", Update);
    }

    private static UserParties Update(PlayerCall call, List<UserParty> parties)
    {
        // The request needs at least one party with a list of slots. Empty slots count towards the
        // size, and any further parties are ignored.
        if (parties is not [{ MercenaryIds: { } slots }, ..] || slots.Count > call.Tables.Constants.GetIntConstant("max_party_size", 3))
            throw Refusal.BadRequest();
        // Only filled slots are looked up and compared, so several may be empty, while the same
        // hero in two is refused.
        var heroes = slots.Where(id => !string.IsNullOrEmpty(id)).Select(call.Player.GetHero).ToList();
        Refusal.Unless(heroes.Distinct().Count() == heroes.Count, "ID_ERROR_HERO_TWICE_IN_PARTY");
        // Positions are kept: a, null, b is stored as a, an empty string, b.
        call.Player.Parties.Parties = [new() { MercenaryIds = slots.ConvertAll(id => id ?? "") }];
        return call.Player.Parties;
    }
}
