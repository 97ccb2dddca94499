/*
 * Answers the prompts of IDeviceUI by opening sheets through PretendedSheetController and handing
 * back its task, so that the caller can await the player's choice. Ask folds a missing answer into
 * false, while Choose keeps yes, no and null apart. The static samples show the same sheets alone
 * and drop the task.
 */
using ZorvSDK.Base;
using ZorvSDK.StandIn;

namespace Brask.Sarvik.UI;

/// <summary>Shows the device stand-in's sheets as popups of the game.</summary>
public sealed class PretendedDeviceUI : IDeviceUI
{
    [SampleScreen]
    public static void AccountSheet() => _ = new PretendedDeviceUI().ConfirmAccount(AuthProviderCode.Facebook);

    [SampleScreen]
    public static void LostAccountSheet() => _ = new PretendedDeviceUI().ConfirmPlayer(new("", "Torvin", 12));

    [SampleScreen]
    public static void NewPlayerSheet() => _ = new PretendedDeviceUI().ConfirmNewPlayer();

    [SampleScreen]
    public static void KnownHereSheet() => _ = new PretendedDeviceUI().AskIfKnownHere();

    [SampleScreen]
    public static void NewHereSheet() => _ = PretendedSheetController.Ask(PretendedSheetController.NEW_HERE_PATH);

    [SampleScreen]
    public static void QueueSheet() => _ = new PretendedDeviceUI().ShowQueue(default);

    [SampleScreen]
    public static void PaymentSheet()
    {
        var ui = new PretendedDeviceUI();
        _ = ui.ConfirmPayment(ui.Translate("ID_PRODUCTS_ROSE_POUCH_NAME"), "$1.99");
    }

    public Task<bool> ConfirmAccount(AuthProviderCode provider)
    {
        var (name, icon) = provider == AuthProviderCode.Facebook
            ? ("ID_LOGIN_NETWORK_ACCOUNT", "icons/account-network")
            : ("ID_LOGIN_DEVICE_ACCOUNT", "icons/account-device");
        return PretendedSheetController.Ask(PretendedSheetController.ACCOUNT_PATH, Translate(name), icon: icon);
    }

    /// <summary>
    /// Null means that no answer was given, or that the sheet could not be opened, so a caller must
    /// not read it as a no.
    /// </summary>
    public Task<bool?> ConfirmPlayer(SavedAccount account) =>
        PretendedSheetController.Choose(PretendedSheetController.PLAYER_PATH, account.PlayerName, string.Format(Translate("ID_LOST_ACCOUNT_LEVEL"), account.Level));

    public Task<bool> ConfirmNewPlayer() => PretendedSheetController.Ask(PretendedSheetController.NEW_PLAYER_PATH);

    /// <summary>A slip would cost the player his progress, so he can go back.</summary>
    public async Task<bool?> AskIfKnownHere()
    {
        bool? answer;
        // A no is returned only once the second sheet confirms it; otherwise the first question is
        // asked again. Yes and null leave the loop at once.
        do
            answer = await PretendedSheetController.Choose(PretendedSheetController.KNOWN_HERE_PATH);
        while (answer == false && !await PretendedSheetController.Ask(PretendedSheetController.NEW_HERE_PATH));
        return answer;
    }

    /// <summary>
    /// Completes when the player dismisses the sheet or when the token is cancelled, whichever
    /// comes first. With the default token, as in the sample, only the former can happen.
    /// </summary>
    public Task ShowQueue(CancellationToken admitted) => PretendedSheetController.Choose(PretendedSheetController.QUEUE_PATH, end: admitted);

    public Task<bool> ConfirmPayment(string goodsName, string price) =>
        PretendedSheetController.Ask(PretendedSheetController.PAYMENT_PATH, goodsName, price);

    public void ShowHelpDesk() => GlobalCalloutsController.ShowInMiddle(Translate("ID_PRETENDED_HELP_DESK"));

    public string Translate(string textId) => Texts.Localize(textId);
}
