/*
 * Puts a hero's rest on the card before the card is filled. RefreshStatus asks the provider,
 * writes IsHealing into the config, starts the countdown and lets subclasses show health, energy
 * or a restriction. Later changes come by events or from the timer: a shortened rest only moves
 * the countdown, while a finished one goes through Refresh and fills the card again.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card in the tower or arena, where heroes get tired and rest.</summary>
public abstract class UICharacterCardStatusContainerView : UICharacterCardContainerView
{
    private const string TIMER_FORMAT = Const.INLINE_ICON_TIME + "{0}";

    private ITimeProvider? _timeProvider;

    protected DateTime Now => (_timeProvider ??= ServiceLocator.Require<ITimeProvider>()).GetUTCDateTime();

    /// <param name="status">Null: the hero has not fought there yet.</param>
    protected abstract void ShowStatus(MercenaryStatus? status, bool isResting);

    protected sealed override void RefreshStatus(UICharacterCardView card, UICharacterCardView.Config config)
    {
        if (config is not { MercenaryStatusProvider: { } provider, UserMercenary: { } hero })
            return;
        var (status, now) = (provider.GetMercenaryStatus(hero.ID), Now);
        config.IsHealing = status?.IsResting(now) == true;
        // The card's Init comes after this and stops the timer only when both IsHealing and
        // IsCoolDown are false, so the countdown started here survives it.
        if (config.IsHealing)
            card.SetTimer(status!.TimeToFullRecovery(now), TimerExpired, TIMER_FORMAT);
        ShowStatus(status, config.IsHealing);
        ShowRestriction(card, config);
    }

    protected virtual void ShowRestriction(UICharacterCardView card, UICharacterCardView.Config config) { }

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_GUILD_HELP_TIME_UPDATED, UpdatedTime);
        Listen(GameEventsConstants.ON_PARTY_UPDATED, ShowWhoIsReady);
        Listen(GameEventsConstants.ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED, ShowWhoIsReady);
    }

    /// <summary>A film ends a rest before its time.</summary>
    private void ShowWhoIsReady()
    {
        // Only a card still marked as healing, whose hero no longer rests, is filled again. That
        // clears the mark, so further events pass this card by.
        if (_card?.CardConfig is { IsHealing: true, MercenaryStatusProvider: { } provider, UserMercenary: { } hero }
            && provider.GetMercenaryStatus(hero.ID)?.IsResting(Now) != true)
            Refresh(null);
    }

    /// <summary>Clan members have shortened a hero's rest.</summary>
    private void UpdatedTime(object? heroId)
    {
        if (_card?.CardConfig is { MercenaryStatusProvider: { } provider, UserMercenary: { } hero }
            && heroId is string id && id == hero.ID && provider.GetMercenaryStatus(id) is { } status)
            _card.UpdateTimer(status.TimeToFullRecovery(Now));
    }

    private void TimerExpired()
    {
        // The card is brought up to date before the others hear of it; once IsHealing is false,
        // its own listener ignores this broadcast.
        Refresh(null);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }
}
