using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class PartyService : BaseService
{
    public void GetUserParties(Action<ResponseError?, UserParties?>? callback) => DefaultGetHelper("/user-parties/get", callback);

    /// <summary>Silent, because a hero may be sold or used up before a late save of his party arrives.</summary>
    /// <param name="mights">The might of each hero in the parties, by hero id.</param>
    public void UpdateUserParties(UserParties userParties, Dictionary<string, int> mights, Action<ResponseError?, UserParties?>? callback) =>
        DefaultPostHelper("/user-parties/update", new { parties = userParties.Parties, mights }, callback, silent: true);
}
