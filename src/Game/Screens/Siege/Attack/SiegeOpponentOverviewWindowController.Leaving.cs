using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// The top bar and the way out.
public sealed partial class SiegeOpponentOverviewWindowController
{
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTopBar();
        UseTopBarButton(WidgetType.ClearSiegePathButton, ResetPathSelection);
        LetCurrenciesLeadAway(false);
        if (FtueManager.InTutorial)
            SetTopBarButtons(ButtonState.DISABLED);
    }

    public override void OnLeave()
    {
        ReleaseTopBar();
        base.OnLeave();
    }

    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        if (Sieges.EquippedTalents.Count == 0)
        {
            base.OnBackButton();
            return;
        }
        Alert.Show(new()
        {
            Title = LocalizeText("ID_SIEGE_LEAVE_WARNING_HEADER"),
            Message = LocalizeText("ID_SIEGE_LEAVE_WARNING_DESC"),
            UILayer = UILayer.POPUP,
            EmbeddedBackButton = true,
            ButtonConfigs =
            [
                Alert.GetGenericCloseButton("ID_BUTTON_QUIT", -1, base.OnBackButton),
                Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0),
            ],
        });
    }

    protected override void OnDestroy()
    {
        ReleaseTopBar();
        base.OnDestroy();
    }

    private void ShowTopBar()
    {
        if (_topBar.Live() is not { } bar || Sieges.Siege is not { OpponentInfo: { } opponent } siege)
            return;
        bar.SetWidgetText(WidgetType.Title, opponent.GetCastleName());
        bar.SetWidgetText(WidgetType.Might, GameCurrency.FormatCurrencyValue(siege.OpponentCastle?.averageMight ?? 0));
    }

    /// <summary>The tooltips of the counters have a button to the store, which would lose the opponent.</summary>
    private void LetCurrenciesLeadAway(bool canLeave)
    {
        foreach (var type in (ReadOnlySpan<WidgetType>)[WidgetType.SoftCurrency, WidgetType.PremiumCurrency])
            _topBar.Live()?.GetWidgetInstance<TopBarTooltipConfig>(type, checkCached: true)?.ShowButton = canLeave;
    }

    private void SetTopBarButtons(ButtonState state)
    {
        foreach (var type in (ReadOnlySpan<WidgetType>)[WidgetType.BackButton, WidgetType.ClearSiegePathButton])
            _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(type, checkCached: true)?.SetState(state);
    }

    // The other screens share its widgets.
    private void ReleaseTopBar()
    {
        LetCurrenciesLeadAway(true);
        SetTopBarButtons(ButtonState.ACTIVE);
    }
}
