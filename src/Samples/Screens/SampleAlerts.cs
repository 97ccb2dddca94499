/*
 * Opens three alerts that differ in shape: a question with one button, one with an icon and
 * without a close button, and a long error text. The methods take and return nothing, as
 * SampleScreens needs to turn them into actions listed by method name.
 */
namespace Brask.Sarvik.UI;

/// <summary>Alerts to look at.</summary>
public static class SampleAlerts
{
    [SampleScreen]
    public static void AlertQuestion() => Alert.Show(new()
    {
        Title = "Sell the axe?",
        Message = "You get 1,200 gold for it. What is sold does not come back.",
        ButtonConfigs = [Alert.GetGenericButton("Sell", 0)],
    });

    [SampleScreen]
    public static void AlertIcon() => Alert.Show(new()
    {
        PrefabName = Alert.GENERIC_ALERT_WITH_ICON_PREFAB,
        IconPath = Alert.ALERT_WIFI_ICON,
        Title = "No connection",
        Message = "No way through to the server. Is this device online? The game tries again as soon as you press the button; nothing of what you have done is lost.",
        ShowClose = false,
        ButtonConfigs = [Alert.GetGenericButton("Try again", 0)],
    });

    /// <summary>
    /// Six copies of one sentence, joined by spaces, show how the alert copes with a long text.
    /// </summary>
    [SampleScreen]
    public static void AlertLong() => Alert.ShowGenericErrorAlert(
        string.Join(' ', Enumerable.Repeat("The server is being looked after. Please come back a little later.", 6)), UILayer.POPUP);
}
