using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using ButtonConfig = Brask.Sarvik.UI.ButtonListWidgetController.ButtonConfig;

namespace Brask.Sarvik.UI;

/// <summary>What can be done with a hero in the tower: mostly, ways to get well again.</summary>
public sealed class PitHeroMenu
{
    private readonly List<ButtonConfig> buttons = [];
    private readonly UICharacterCardView card;
    private readonly UserMercenary hero;
    private readonly DateTime now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();

    private PitHeroMenu(UICharacterCardView card, UserMercenary hero) => (this.card, this.hero) = (card, hero);

    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    private PitOfDespairHelpData? Rules => ServiceLocator.Require<IGamedataProvider>().Gamedata!.PitOfDespairHelp.FindByPK(hero.EvoId);

    /// <param name="selectText">The text id of a first button that chooses the hero; without it there is none.</param>
    public static void Open(UICharacterCardView card, string selectText = "", Action? onSelect = null)
    {
        if (card.UserMercenary is not { } hero)
            return;
        var menu = new PitHeroMenu(card, hero);
        if (onSelect != null)
            menu.Add(Localize(selectText), onSelect);
        menu.Add(Localize("ID_INFO"), card.ShowCharacterInfo);
        menu.AddCures(Tower.GetMercenaryStatus(hero.ID));
        CardMenu.OpenTooltip(card, menu.buttons);
    }

    private static string Localize(string id, params object?[] args) => ServiceLocator.Require<ILocalizationProvider>().Localize(id, args);

    private void Add(string text, Action? onClick, bool isActive = true, bool isHeal = false) => CardMenu.AddTooltipButton(buttons, text, onClick, isActive, isHeal);

    private void AddVideo(bool isActive) => CardMenu.AddWatchVideoButton(buttons, RewardedVideoPlacement.PodMercRefresh, hero.ID, isActive);

    private void AddCures(MercenaryStatus? status)
    {
        if (status?.CanHeal(now) == true)
        {
            string duration = Rules is { } rules ? $" {Const.INLINE_ICON_TIME}{TimeSpan.FromMinutes(rules.Cooldown).GetFormattedTime(maxUnits: 3)}" : "";
            Add(Localize("ID_HEAL") + duration, Rest, isHeal: true);
            Add(Localize("ID_HELP"), null, isActive: false);
            AddVideo(isActive: false);
        }
        else if (status?.CanRecoverInstantly(now) == true)
        {
            var cost = Rules?.RefreshCost ?? [];
            Add(Localize("ID_HEAL_INSTANT").TrimEnd() + " " + string.Concat(cost.Select(GameCurrency.GetPriceTextFromKeyValue)), () => HealInstantly(cost), isHeal: true);
            AddHelp(status);
            AddVideo(isActive: true);
        }
        else
        {
            AddVideo(isActive: false);
            Add(Localize("ID_HEAL"), null, isActive: false, isHeal: true);
            Add(Localize("ID_HELP"), null, isActive: false, isHeal: true);
        }
    }

    private void AddHelp(MercenaryStatus status)
    {
        if (!status.IsCoolingDown(now))
            Add(Localize("ID_HELP"), RequestHelp, isHeal: true);
        else if (status.RequestedHelp(now))
            Add(Localize("ID_HELP_REQUEST", status.GetHelpCount(), status.GetMaxHelp()), null, isActive: false, isHeal: true);
        else
            Add(Localize("ID_HELP_REQUEST_COOLDOWN", (status.HelpCooldown - now).GetFormattedTime(maxUnits: 2)), null, isActive: false, isHeal: true);
    }

    private void Rest() => Tower.ForceRest(hero.ID, OnHealed);

    private void HealInstantly(List<GamedataKeyValueStringInteger> cost)
    {
        var upsell = ServiceLocator.Require<UpsellWindowManager>();
        if (upsell.ShouldOpenUpsellWindow(cost, 1))
            upsell.OpenUpsellWindow(UpsellType.Gem, upsell.GetUpsellWindowHelper().AmountNeeded, false);
        else
            Tower.PurchaseRest(hero.ID, OnHealed);
    }

    private void OnHealed(ResponseError? error)
    {
        if (error != null)
            return;
        card.Live()?.Refresh(null);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }

    private void RequestHelp()
    {
        var clan = ServiceLocator.Require<GuildManager>();
        clan.RequestPodHelp(hero.ID, (error, messageId) =>
        {
            if (error != null || messageId == null)
                return;
            Tower.SetMercenaryStatusMessageId(hero.ID, messageId);
            if (clan.GetOwnGuildHelpMessage(messageId) is { } message)
                Tower.SetMercenaryStatusHelpCooldown(hero.ID, message.ExpiresAt);
            GlobalCalloutsController.ShowInMiddle(Localize("ID_HELP_REQUESTED_CALLOUT", RichText.Quote(hero.LocalizedCustomName)));
        });
    }
}
