/*
 * Writes one of the player's counters into a label and rewrites it when it may have changed.
 * OnCreate fetches the stats provider, listens to the stat and inventory events and, for energies,
 * creates a scheduled task. Events and task all lead to OnUserStatUpdate, which plans the next
 * energy point and then redraws the label. Without a provider OnCreate subscribes to nothing and
 * leaves the label as it is.
 */
using System.Globalization;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A label that keeps one of the player's currencies, energies or trophies up to date.</summary>
public sealed class UserStatWidget : Component
{
    public enum Stat
    {
        SoftCurrency = 0,
        PremiumCurrency = 1,
        EnergyPVE = 2,
        Trophies = 3,
        PvpCurrency = 4,
        EnergyPVP = 5,
        SiegePoints = 6,
        GuildCurrency = 7,
        PODKeys = 8,
        RaidTickets = 9,
        SoulDust = 10,
    }

    public const string TASK_EVENT_ID_PREFIX = "TASK_EVENT_ID_";

    public Stat ShowStat;
    public string Format = "{0}";
    public bool UseFormat;

    /// <summary>Set where the template shows the icon as an image of its own.</summary>
    public bool HideInlineIcon;
    public Label? Label;
    public string TaskEventId = TASK_EVENT_ID_PREFIX;

    private IUserStatProvider? stats;
    private ScheduledRefresh? nextEnergyPoint;

    /// <returns>The amount behind its inline icon.</returns>
    public string GetStat(Stat stat) => GetAmount(stat) is { Length: > 0 } amount ? stat.GetInlineIcon() + amount : "";

    public void UpdateView()
    {
        string text = HideInlineIcon ? GetAmount(ShowStat) : GetStat(ShowStat);
        // The format also applies to an empty amount, so its fixed text shows even while there are
        // no stats.
        Label.SafeSetText(UseFormat ? string.Format(CultureInfo.CurrentCulture, Format, text) : text);
    }

    /// <summary>Schedules a refresh for the next energy point. Each label has at most one task.</summary>
    public void CheckTimer()
    {
        // With 3 of 5 free energy the task is set for the next recovery, and its refresh comes
        // back here to plan the following one. A full energy or missing stats cancel it.
        if (ShowStat.FindEnergy(stats?.UserStat) is { } energy && energy.FreeEnergyAvailable < energy.MaxEnergy)
            nextEnergyPoint?.ScheduleAt(energy.GetNextRecoverUTC());
        else
            nextEnergyPoint?.Cancel();
    }

    public void OnUserStatUpdate()
    {
        CheckTimer();
        UpdateView();
    }

    protected override void OnCreate()
    {
        if ((stats = ServiceLocator.Get<IUserStatProvider>()) == null)
            return;
        this.Listen(GameEventsConstants.USER_STATS_UPDATED, OnUserStatUpdate);
        this.Listen(GameEventsConstants.ON_INVENTORY_UPDATED, OnUserStatUpdate);
        // With the default prefix the ID becomes, for example, TASK_EVENT_ID_ENERGYPVE. For other
        // counters the field stays null, which makes CheckTimer do nothing.
        if (ShowStat is Stat.EnergyPVE or Stat.EnergyPVP)
            nextEnergyPoint = DisposeOnDestroy(new ScheduledRefresh(TaskEventId + ShowStat.ToString().ToUpperInvariant(), OnUserStatUpdate));
        OnUserStatUpdate();
    }

    protected override void OnStart() => Get<TopBarTooltipConfig>()?.Init(ShowStat, stats);

    /// <summary>
    /// An empty result makes GetStat drop the icon too, so no icon stands without an amount.
    /// </summary>
    private string GetAmount(Stat stat)
    {
        if (stats?.UserStat is not { } userStat)
            return "";
        if (stat.FindEnergy(userStat) is { } energy)
            return $"{GameCurrency.FormatCurrencyValue(energy.EnergyLeft)}/{energy.MaxEnergy}";
        return stat == Stat.Trophies ? $"{userStat.Influences}"
            : stat.GetCurrency() is var currency and not GameCurrency.Type.None ? GameCurrency.GetFormattedUserCurrency(currency, includeIcon: false)
            : "";
    }
}
