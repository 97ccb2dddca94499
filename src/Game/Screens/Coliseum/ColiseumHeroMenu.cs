/*
 * Supplies the coliseum's part of the menu for a resting hero: its manager, its cures and its way
 * to ask the clan for help. The static Open builds the menu for a card's hero and leaves showing
 * it to the base class, which works through the overrides here.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>What can be done with a hero in the coliseum: mostly, ways to end his rest.</summary>
public sealed class ColiseumHeroMenu : RestingHeroMenu
{
    private ColiseumHeroMenu(UICharacterCardView card, UserMercenary hero) : base(card, hero)
    {
    }

    protected override RestingPartyManager Manager => Coliseums;

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    /// <inheritdoc cref="RestingHeroMenu.Open"/>
    public static void Open(UICharacterCardView card, string selectText = "", Action? onSelect = null)
    {
        // A card without a player's hero opens no menu.
        if (card.UserMercenary is { } hero)
            new ColiseumHeroMenu(card, hero).Open(selectText, onSelect);
    }

    protected override void AddCures(MercenaryStatus? status)
    {
        // The video entry is added in either case and is active only while the hero rests.
        AddVideo(RewardedVideoPlacement.ColiseumMercRefresh, isActive: status?.IsResting(Now) == true);
        if (status?.CanRecoverInstantly(Now) == true)
        {
            // The price depends on the hero's EvoId, while the cure itself goes by his own ID.
            // Missing settings give an empty cost.
            var cost = Gamedata.ColiseumSettings.FindByPK(Hero.EvoId)?.RefreshCost ?? [];
            AddPaidCure(Texts.Localize("ID_RECOVER_INSTANT"), cost, () => Cure(done => Coliseums.RefreshMerc(Hero.ID, done)));
            AddHelp(status);
        }
        else
        {
            // Both entries stay in the menu but inactive, so its layout is the same whether or not
            // the hero can recover at once. A null status ends up here too.
            Add(Texts.Localize("ID_RECOVER_INSTANT"), null, isActive: false, isHeal: true);
            Add(Texts.Localize("ID_HELP"), null, isActive: false, isHeal: true);
        }
    }

    protected override void AskClan(Action<ResponseError?, string?> callback) => Clan.RequestColiseumHelp(Hero.ID, callback);
}
