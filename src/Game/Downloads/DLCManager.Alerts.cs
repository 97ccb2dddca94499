using System.Net.Sockets;
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask;

// What the player is told and asked.
public sealed partial class DLCManager
{
    private const int MaxMebibytesWithoutPrompt = 4;

    /// <summary>A failed file waits for the player's confirmation.</summary>
    private bool error;

    /// <summary>Calls back as soon as there is enough room. Until then, each press on the alert checks again.</summary>
    public void CheckDiskspace(ulong bytesRequired, Action callback)
    {
        ulong free = PlatformHelper.Instance?.GetFreeDiskspace() ?? ulong.MaxValue;
        if (free >= bytesRequired)
            callback();
        else
            ShowError(Texts.Localize("ID_OUTOFDISKSPACE_BODY", (bytesRequired + (1 << 20) - 1) >> 20, free >> 20), () => CheckDiskspace(bytesRequired, callback));
    }

    /// <summary>Calls back at once for a small download, else when the player has confirmed its size.</summary>
    public void CheckDownloadSize(ulong downloadSize, Action callback)
    {
        ulong mebibytes = downloadSize >> 20;
        if (mebibytes <= MaxMebibytesWithoutPrompt)
        {
            callback();
            return;
        }
        Alert.Show(new()
        {
            Title = Texts.Localize("ID_UMBER_VALE_TITLE"),
            Message = string.Join('\n',
                Texts.Localize("ID_YOUAREABOUTTODOWNLOAD", mebibytes),
                Texts.Localize("ID_BOOT_WIFI_BACKGROUND_DOWNLOAD"),
                Texts.Localize("ID_BOOT_WIFI_RECOMMENDED")),
            IconPath = Alert.ALERT_WIFI_ICON,
            PrefabName = Alert.GENERIC_ALERT_WITH_ICON_PREFAB,
            ShowClose = false,
            ButtonConfigs = [Alert.GetContinueButton("ID_BUTTON_CONTINUE", callback)],
        });
    }

    public void OnCloseError() => error = false;

    private static AlertController? ShowError(string message, Action onContinue) => Alert.Show(new()
    {
        Title = Texts.Localize("ID_GLOBAL_ERROR"),
        Message = message,
        ShowClose = false,
        ButtonConfigs = [Alert.GetContinueButton("ID_BUTTON_CONTINUE", onContinue)],
    });

    /// <returns>A text id, or a disk's own words, which name the file. Those of a connection help no player.</returns>
    private static string Describe(Exception failure) => failure switch
    {
        _ when ContentFolder.IsDiskFull(failure) => ResponseError.DISK_FULL,
        HttpIOException or { InnerException: SocketException } => PlainHttp.FailureText,
        InvalidDataException => "ID_ERROR_INVALID_GD_HASH",
        _ when ContentFolder.IsFileFailure(failure) => failure.Message,
        _ => PlainHttp.FailureText,
    };

    private IEnumerator<Wait> ShowTransferError(Exception failure)
    {
        error = true;
        var alert = ShowError(RichText.Quote(Texts.Localize(Describe(failure))), OnCloseError);
        LogManager.LogError("DLC: " + failure.Message, LogChannel.ASSETS);
        try
        {
            yield return Wait.Until(() => !error);
        }
        finally
        {
            // Stopped by a disconnect, which has an alert of its own.
            if (error && !App.Quitting)
                alert.Live()?.Close();
        }
    }
}
