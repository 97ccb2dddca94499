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

    /// <summary>A hero without health rests, and a resting hero can't fight.</summary>
    public static bool UserPodPartyHasHealth(List<UserMercenary> party) => party.TrueForAll(hero => Tower.MercenaryCanFight(hero.ID));

    public static bool UserPodFullParty(List<UserMercenary> party) => party.Count >= GameConstants.GetInt(Const.MAX_PARTY_SIZE, DEFAULT_PARTY_SIZE);

    protected override void OpenMenu(UICharacterCardView card, string selectText, Action? onSelect) => PitHeroMenu.Open(card, selectText, onSelect);
}
