/*
 * Fills the top bar's widgets from the open tab and the tower's state. SetTopBarConfig lets the
 * base class set up the bar and then fills it, while RefreshTopBar fills it again after a tab
 * change or a tower update, but only with this window in front. Both end in ShowTopBar, which sets
 * each widget anew and so can be repeated.
 */
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

// What the top bar shows for each tab.
public sealed partial class PitOfDespairWindowController
{
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTopBar();
    }

    /// <summary>The tower's state may arrive while the party window or a hero's details are in front.</summary>
    private void RefreshTopBar()
    {
        // Otherwise the bar belongs to the window in front. Nothing is queued; the next
        // SetTopBarConfig shows the current state.
        if (WindowsManager.Instance?.GetTopWindowConfig()?.winController == this)
            ShowTopBar();
    }

    private void ShowTopBar()
    {
        if (_topBar.Live() is not { } bar)
            return;
        bar.GetWidgetInstance<TopBarInfoButton>(WidgetType.InfoButton)?.Init(OpenPodInfo);
        // Without a current season there is no end time to count down to, so the timer is hidden.
        bar.GetWidgetInstance<TopBarTimer>(WidgetType.Timer).SafeSetActive(Tower.GetCurrentPOD() != null);
        if (Tower.GetCurrentPOD() is { } pit)
        {
            bar.GetWidgetInstance<TopBarTimer>(WidgetType.Timer)
                ?.Init(pit.EndTime, null, LocalizeText("ID_POD_TIMER_RESET_FORMAT"), LocalizeText("ID_POD_SEASONENDSIN"));
        }

        bar.SetWidgetText(WidgetType.Title, LocalizeText(GetTitle(CurrentTab)));
        bar.GetWidgetInstance<Component>(WidgetType.PODKeys).SafeSetActive(CurrentTab == TabName.MainTab);
        bar.GetWidgetInstance<Component>(WidgetType.Keys).SafeSetActive(CurrentTab == TabName.MainTab);
        bar.GetWidgetInstance<Component>(WidgetType.PremiumCurrency).SafeSetActive(CurrentTab == TabName.CardCollection);
    }
}
