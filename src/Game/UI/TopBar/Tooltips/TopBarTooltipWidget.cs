/*
 * Fills the tooltip of a stat and, if the stat has an energy, keeps its recharge text current.
 * Init takes the stat and its provider from the config, then SetRechargeWidget shows or hides the
 * recharge group and starts CountDown. CountDown rewrites the text about once a second until the
 * energy is full.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Explains a currency or energy, and counts down to the next energy point.</summary>
public sealed class TopBarTooltipWidget : TopBarTooltipBase<TopBarTooltipConfig>
{
    public int MaxTimeUnits = 2;
    public string RechargeTextFormat = "{0}";
    public bool UseRechargeTextFormat;

    [Stored] private SceneObject? _RechargeGroup = null;
    [Stored] private Label? _RechargeText = null;

    private IUserStatProvider? statsProvider;
    private UserStatWidget.Stat statType;

    private EnergyInfo? Energy => statType.FindEnergy(statsProvider?.UserStat);

    public override void Init(TopBarTooltipConfig config)
    {
        base.Init(config);
        (statsProvider, statType) = (config.StatsProvider, config.StatType);
        // Comes after the assignment above, because Energy is looked up from both fields.
        SetRechargeWidget();

        bool showButton = config.ShowButton && !FtueManager.InTutorial;
        // ACTIVE is only a wish: SetButton turns it into DISABLED while navigation is locked.
        SetButton(showButton, config.ButtonTextLocId, ButtonState.ACTIVE);
        _Button?.Get<GoToFeatureComponent>()?.SetFeature(config.ButtonFeature, config.ButtonTab);
    }

    public void SetRechargeWidget()
    {
        // Both Init and OnEnable lead here. Stopping the run of that name first keeps two
        // countdowns from writing to the same label.
        StopSteps(nameof(CountDown));
        _RechargeGroup.SafeSetActive(Energy != null);
        if (Energy != null)
            Run(CountDown(), nameof(CountDown));
    }

    /// <returns>One unit of the stat with its icon; for trophies the player's score.</returns>
    public string GetStatString(UserStatWidget.Stat stat) => stat switch
    {
        UserStatWidget.Stat.Trophies => Const.INLINE_ICON_TROPHY + statsProvider?.UserStat?.Influences,
        <= UserStatWidget.Stat.GuildCurrency => GameCurrency.FormatWithIcon(stat.GetCurrency(), 1),
        _ => "",
    };

    protected override void OnEnable() => SetRechargeWidget();

    private IEnumerator<Wait> CountDown()
    {
        string gain = GetStatString(statType);
        if (UseRechargeTextFormat)
            gain = string.Format(CultureInfo.CurrentCulture, RechargeTextFormat, gain);

        // Energy is read anew in each round, so a changed amount is noticed. At 5 of 5 the loop is
        // skipped and the full text appears at once. Once ended, the countdown resumes only
        // through SetRechargeWidget.
        while (Energy is { } energy && energy.EnergyLeft < energy.MaxEnergy)
        {
            var timeLeft = UnixTime.ToSpan(energy.GetNextRecoverUTC() - ServiceLocator.Require<ITimeProvider>().GetUTCTime());
            _RechargeText.SafeSetText(LocalizeText("ID_USER_STAT_TOOLTIP", gain, timeLeft.GetFormattedTime(MaxTimeUnits)));
            yield return Wait.RealSeconds(1);
        }
        _RechargeText.SafeSetText(LocalizeText("ID_USER_STAT_FULL_TOOLTIP"));
    }
}
