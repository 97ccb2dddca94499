using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

// Which party may enter the tower, and what a tap on a hero's card does.
public sealed partial class PitOfDespairWindowController
{
    protected override RestingPartyManager Manager => Tower;

    public static bool UserPodValidParty(List<UserMercenary> party) => UserPodPartyHasHealth(party) && UserPodFullParty(party);

    /// <summary>A hero without health can fight again after a rest.</summary>
    public static bool UserPodPartyHasHealth(List<UserMercenary> party)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return party.TrueForAll(hero => Tower.GetMercenaryStatus(hero.ID) is not { Hp: <= 0 } status || !status.IsResting(now));
    }

    public static bool UserPodFullParty(List<UserMercenary> party) => party.Count >= GameConstants.GetInt(Const.MAX_PARTY_SIZE, DEFAULT_PARTY_SIZE);

    protected override void OpenMenu(UICharacterCardView card, string selectText, Action? onSelect) => PitHeroMenu.Open(card, selectText, onSelect);
}
