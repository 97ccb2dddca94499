using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Ways to get the charges of an attack talent back before its rest is over.</summary>
public static class AttackTalentRecovery
{
    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>Buys the missing charges. A player who can't pay them is offered what is missing.</summary>
    /// <param name="onAnswer">Gets whether it was recharged. It is not called if nothing was sent.</param>
    /// <returns>Whether a request was sent.</returns>
    public static bool Recharge(CastleTalentData talent, Action<bool>? onAnswer = null)
    {
        var costs = ServiceLocator.Require<IGamedataProvider>().Gamedata!.AttackTalents.FindByPK(talent.ID)?.RefreshCost ?? [];
        int missingCharges = Sieges.FindTalentStat(talent.ID)?.GetMissingCharges(talent.ID) ?? 0;
        if (ServiceLocator.Require<UpsellWindowManager>().OfferMissing(costs, missingCharges))
            return false;
        Sieges.RechargeTalent(talent.ID, (error, _) =>
        {
            if (error == null)
            {
                GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED);
                TalentPlaces.Announce("ID_TALENT_RECHARGED", talent);
            }
            onAnswer?.Invoke(error == null);
        });
        return true;
    }

    /// <param name="onAnswer">Also called after a failure.</param>
    public static void RequestClanHelp(CastleTalentData talent, Action? onAnswer = null)
    {
        var clan = ServiceLocator.Require<GuildManager>();
        ClientUtils.RunAsync(() => clan.RequestAttackTalentHelp(talent.ID), (error, messageId) =>
        {
            if (error == null && messageId != null)
            {
                Sieges.SetMercenaryStatusMessageId(talent.ID, messageId);
                if (clan.GetOwnGuildHelpMessage(messageId) is { } message)
                    Sieges.SetMercenaryStatusHelpCooldown(talent.ID, message.ExpiresAt);
                TalentPlaces.Announce("ID_HELP_REQUESTED_CALLOUT", talent);
            }
            onAnswer?.Invoke();
        });
    }

    /// <returns>The text of a button that asks the clan for help, and whether it can be pressed.</returns>
    public static (string Text, bool IsActive) GetHelpButton(TalentStat stat)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        if (!stat.IsCoolingDown(now))
            return (Texts.Localize("ID_HELP"), true);
        string text = stat.RequestedHelp(now)
            ? Texts.Localize("ID_HELP_REQUEST", stat.GetHelpCount(), stat.GetMaxHelp())
            : Texts.Localize("ID_HELP_REQUEST_COOLDOWN", (stat.HelpCooldown - now).GetFormattedTime(maxUnits: 2));
        return (text, false);
    }
}
