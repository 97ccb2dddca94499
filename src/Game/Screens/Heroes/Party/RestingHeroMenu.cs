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

/// <summary>The menu of a hero's card in the tower and the coliseum: choose him, look at him, or get him back on his feet.</summary>
public abstract class RestingHeroMenu(UICharacterCardView card, UserMercenary hero)
{
    private readonly List<ButtonConfig> buttons = [];

    protected UserMercenary Hero => hero;

    protected DateTime Now { get; } = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();

    protected static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    protected static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    protected abstract RestingPartyManager Manager { get; }

    /// <param name="selectText">The text id of a first button that chooses the hero; without it there is none.</param>
    protected void Open(string selectText, Action? onSelect)
    {
        if (onSelect != null)
            Add(Texts.Localize(selectText), onSelect);
        Add(Texts.Localize("ID_INFO"), card.ShowCharacterInfo);
        AddCures(Manager.GetMercenaryStatus(hero.ID));
        CardMenu.OpenTooltip(card, buttons);
    }

    protected abstract void AddCures(MercenaryStatus? status);

    /// <param name="callback">Gets the id of the request in the clan's feed.</param>
    protected abstract void AskClan(Action<ResponseError?, string?> callback);

    protected void Add(string text, Action? onClick, bool isActive = true, bool isHeal = false) =>
        CardMenu.AddTooltipButton(buttons, text, onClick, isActive, isHeal);

    protected void AddVideo(RewardedVideoPlacement placement, bool isActive) => CardMenu.AddWatchVideoButton(buttons, placement, hero.ID, isActive);

    /// <param name="text">Translated; the price follows it.</param>
    /// <param name="cure">Called once the player has the price.</param>
    protected void AddPaidCure(string text, List<GamedataKeyValueStringInteger> cost, Action cure) => Add(
        text.TrimEnd() + " " + string.Concat(cost.Select(GameCurrency.GetPriceTextFromKeyValue)),
        () =>
        {
            if (!ServiceLocator.Require<UpsellWindowManager>().OfferMissing(cost))
                cure();
        },
        isHeal: true);

    protected void AddHelp(MercenaryStatus status)
    {
        if (!status.IsCoolingDown(Now))
            Add(Texts.Localize("ID_HELP"), RequestHelp, isHeal: true);
        else if (status.RequestedHelp(Now))
            Add(Texts.Localize("ID_HELP_REQUEST", status.GetHelpCount(), status.GetMaxHelp()), null, isActive: false, isHeal: true);
        else
            Add(Texts.Localize("ID_HELP_REQUEST_COOLDOWN", (status.HelpCooldown - Now).GetFormattedTime(maxUnits: 2)), null, isActive: false, isHeal: true);
    }

    /// <summary>Nothing can be pressed until the server has answered: the menu would offer the same again.</summary>
    protected void Cure(Action<Action<ResponseError?>> request)
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        request(error =>
        {
            loading.Dispose();
            if (error != null)
                return;
            card.Live()?.Refresh(null);
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
        });
    }

    private void RequestHelp()
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        AskClan((error, messageId) =>
        {
            loading.Dispose();
            ShowRequest(error, messageId);
        });
    }

    private void ShowRequest(ResponseError? error, string? messageId)
    {
        if (error != null || messageId == null)
            return;
        Manager.SetMercenaryStatusMessageId(hero.ID, messageId);
        if (Clan.GetOwnGuildHelpMessage(messageId) is { } message)
            Manager.SetMercenaryStatusHelpCooldown(hero.ID, message.ExpiresAt);
        GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_HELP_REQUESTED_CALLOUT", RichText.Quote(hero.LocalizedCustomName)));
    }
}
