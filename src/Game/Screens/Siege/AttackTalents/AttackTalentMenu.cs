/*
 * Builds the tooltip menu of a filled slot from the state of its talent. Info, unequip and the
 * video button are always listed; AddRecovery puts paid recovery and clan help between them when
 * the talent's stats allow it. The choices themselves are carried out by TalentPlaces and
 * AttackTalentRecovery.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using ButtonConfig = Brask.Sarvik.UI.ButtonListWidgetController.ButtonConfig;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>What can be done with an attack talent in its slot.</summary>
public static class AttackTalentMenu
{
    public static void Open(Component cell, TalentWidgetConfig config, int slot)
    {
        if (config.TalentData?.GetGamedata() is not { } talent)
            return;
        // Read once, so that the recovery and video buttons judge the rest by the same moment.
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        var stats = config.AttackConfig?.Stats;
        var buttons = new List<ButtonConfig>();
        CardMenu.AddTooltipButton(buttons, Texts.Localize("ID_INFO"), () => TalentInformationWindowController.Open(config, new() { ID = slot }));
        CardMenu.AddTooltipButton(buttons, Texts.Localize("ID_TALENT_UNEQUIP_BUTTON_TEXT"), () => TalentPlaces.Unequip(talent, slot));
        if (stats != null)
            AddRecovery(buttons, talent, stats, now);
        // Listed even when it can't be used: without stats, or with a talent that isn't resting,
        // it is inactive.
        CardMenu.AddWatchVideoButton(buttons, RewardedVideoPlacement.SiegeTalentRefresh, talent.ID, isActive: stats?.IsResting(now) == true);
        CardMenu.OpenTooltip(cell, buttons);
    }

    private static void AddRecovery(List<ButtonConfig> buttons, CastleTalentData talent, TalentStat stats, DateTime now)
    {
        if (stats.CanRecover(now, talent.ID))
        {
            string text = Texts.Localize("ID_RECOVER_INSTANT") + " " + stats.BuildCostString(talent.ID);
            CardMenu.AddTooltipButton(buttons, text, () => AttackTalentRecovery.Recharge(talent));
        }
        if (!stats.CanRecoverInstantly(now))
            return;
        // While help is cooling down the button stays visible but can't be pressed, and its text
        // shows the help received or the time left.
        var (help, canAsk) = AttackTalentRecovery.GetHelpButton(stats);
        CardMenu.AddTooltipButton(buttons, help, () => AttackTalentRecovery.RequestClanHelp(talent), canAsk);
    }
}
