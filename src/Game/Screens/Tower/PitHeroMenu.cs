/*
 * Fills the hero menu with the cures that the tower offers. Open creates a menu for the hero on a
 * card, and AddCures chooses the entries from the hero's status: start a rest, pay to end it, or
 * show what is not possible yet. The actions go through Cure to the PODManager, while AskClan
 * sends the request for help to the clan.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>What can be done with a hero in the tower: mostly, ways to get well again.</summary>
public sealed class PitHeroMenu : RestingHeroMenu
{
    private PitHeroMenu(UICharacterCardView card, UserMercenary hero) : base(card, hero)
    {
    }

    protected override RestingPartyManager Manager => Tower;

    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    private PitOfDespairHelpData? Rules => Gamedata.PitOfDespairHelp.FindByPK(Hero.EvoId);

    /// <inheritdoc cref="RestingHeroMenu.Open"/>
    public static void Open(UICharacterCardView card, string selectText = "", Action? onSelect = null)
    {
        // A card without a hero opens no menu.
        if (card.UserMercenary is { } hero)
            new PitHeroMenu(card, hero).Open(selectText, onSelect);
    }

    /// <summary>
    /// A null status fails both checks and ends in the last branch, where the entries are inactive.
    /// </summary>
    protected override void AddCures(MercenaryStatus? status)
    {
        if (status?.CanHeal(Now) == true)
        {
            // Cooldown is in minutes; without rules for the hero's EvoId the entry stands without
            // a duration.
            string duration = Rules is { } rules ? $" {Const.INLINE_ICON_TIME}{TimeSpan.FromMinutes(rules.Cooldown).GetFormattedTime(maxUnits: 3)}" : "";
            Add(Texts.Localize("ID_HEAL") + duration, () => Cure(done => Tower.ForceRest(Hero.ID, done)), isHeal: true);
            Add(Texts.Localize("ID_HELP_AFTER_HEAL"), null, isActive: false);
            // The video is listed but inactive here, since it becomes usable only in the branch
            // for instant recovery.
            AddVideo(RewardedVideoPlacement.PodMercRefresh, isActive: false);
        }
        else if (status?.CanRecoverInstantly(Now) == true)
        {
            AddPaidCure(Texts.Localize("ID_HEAL_INSTANT"), Rules?.RefreshCost ?? [], () => Cure(done => Tower.PurchaseRest(Hero.ID, done)));
            AddHelp(status);
            AddVideo(RewardedVideoPlacement.PodMercRefresh, isActive: true);
        }
        else
        {
            AddVideo(RewardedVideoPlacement.PodMercRefresh, isActive: false);
            Add(Texts.Localize("ID_HEAL_BELOW", MercenaryStatus.HealsBelow), null, isActive: false, isHeal: true);
            Add(Texts.Localize("ID_HELP_AFTER_HEAL"), null, isActive: false, isHeal: true);
        }
    }

    protected override void AskClan(Action<ResponseError?, string?> callback) => Clan.RequestPodHelp(Hero.ID, callback);
}
