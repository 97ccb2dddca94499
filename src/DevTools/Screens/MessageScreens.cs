/*
 * Opens one passing element per screen through the game's own alert, callout, tooltip and loading
 * calls. No screen here names a player, so the texts and the tooltip provider come from the
 * offline services, and ScreenPreview puts a background behind. The methods only open things and
 * leave them open; when the picture is taken is up to ScreenPreview.
 */
using System.Numerics;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows what lies over all screens for a moment: alerts, callouts, tooltips and loading views.</summary>
public static class MessageScreens
{
    /// <summary>
    /// Hands over the text keys themselves, while AlertIcon hands over texts that are already
    /// localized. The confirm action is empty, so pressing the button mutes nobody.
    /// </summary>
    [SampleScreen]
    public static void AlertQuestion() => Alert.AskToConfirm("ID_MUTE_CONFIRM_HEADER", "ID_MUTE_CONFIRM_TEXT", "ID_BUTTON_MUTE", static () => { });

    [SampleScreen]
    public static void AlertIcon() => Alert.Show(new()
    {
        PrefabName = Alert.GENERIC_ALERT_WITH_ICON_PREFAB,
        IconPath = Alert.ALERT_WIFI_ICON,
        Title = Texts.Localize("ID_UMBER_VALE_TITLE"),
        Message = Texts.Localize("ID_YOUAREABOUTTODOWNLOAD", 250) + '\n' + Texts.Localize("ID_BOOT_WIFI_RECOMMENDED"),
        ShowClose = false,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0)],
    });

    /// <summary>
    /// Twelve copies of one text, joined by spaces, show how the alert copes with a very long
    /// message.
    /// </summary>
    [SampleScreen]
    public static void AlertLong() => Alert.ShowGenericErrorAlert(
        string.Join(' ', Enumerable.Repeat(Texts.Localize("ID_BOOT_WIFI_RECOMMENDED"), 12)), UILayer.POPUP);

    /// <summary>
    /// IsBrief keeps the preview from waiting until movement and changes end, by which time a
    /// callout may have left.
    /// </summary>
    [SampleScreen(IsBrief = true)]
    public static void Callouts()
    {
        GlobalCalloutsController.ShowCallout(Texts.Localize("ID_BOOT_WIFI_RECOMMENDED"), closePrevious: false, allowMultiple: true);
        GlobalCalloutsController.ShowCallout(Texts.Localize("ID_NOT_ENOUGH_CURRENCY"), new Vector2(900, -900), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
    }

    /// <summary>
    /// The tooltip is placed by a world point, so the middle of the screen is converted first.
    /// </summary>
    [SampleScreen]
    public static void Tooltip() => ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
        new()
        {
            ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB,
            ObjConfig = new RewardItemTooltipWidget.Config
            {
                HeaderText = Texts.Localize("ID_FEATURE_HUB"),
                BodyText = Texts.Localize("ID_HINT_CASTLEMANAGEMENT"),
                ManaText = Const.INLINE_ICON_MANA + " 40",
                Locked = true,
                UnlockLevel = 12,
            },
        },
        WindowsManager.UIScreenToWorldPoint(new(Screen.Size / 2, 0)),
        pivot: GlobalTooltipManager.TooltipPivot.BOTTOMCENTER);

    [SampleScreen]
    public static void LoadingGeneric() => Show(LoadingViewType.GENERIC);

    [SampleScreen]
    public static void LoadingServer() => Show(LoadingViewType.SERVER);

    [SampleScreen]
    public static void LoadingDesync() => Show(LoadingViewType.DESYNC);

    [SampleScreen]
    public static void LoadingPurchase() => Show(LoadingViewType.IAP);

    [SampleScreen]
    public static void LoadingModeChange() => Show(LoadingViewType.MODE_CHANGE);

    [SampleScreen]
    public static void LoadingBattle() => Show(LoadingViewType.COMBAT_MODE);

    private static LocalizationManager Texts => LocalizationManager.Instance!;

    /// <summary>
    /// Nothing hides the view again, so the preview counts it as loading until its limit of 25
    /// seconds. The picture therefore follows only after about 26.5 seconds.
    /// </summary>
    private static void Show(LoadingViewType type) => WindowsManager.ShowLoading(type, blockInput: true);
}
