using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Client;

/// <summary>
/// A request is given up only after minutes. A player who can do nothing else meanwhile is asked whether he wants to wait that long.
/// </summary>
internal sealed class SilentServerQuestion
{
    private const double PatienceSeconds = 20;

    /// <summary>Over a slow line a long answer needs its time. Asked too soon, the player would throw away what has arrived.</summary>
    private const double SlowPatienceSeconds = 60;

    private double waitedSeconds;
    private AlertController? question;
    private bool isAboutSilence;

    /// <param name="isHeld">The player can do nothing until the server answers.</param>
    /// <param name="silence">The time since a part of a long request or answer has passed.</param>
    public void Update(bool isHeld, TimeSpan silence, double deltaSeconds)
    {
        bool isSilent = silence.TotalSeconds >= PatienceSeconds;
        if (!isHeld || (isAboutSilence && !isSilent))
            Close();
        if (!isHeld)
            waitedSeconds = 0;
        // Neither over itself nor over another message.
        else if (WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0
            && (waitedSeconds += deltaSeconds) >= (isSilent ? PatienceSeconds : SlowPatienceSeconds))
            Ask(isSilent);
    }

    private void Close()
    {
        question.Live()?.Close();
        (question, isAboutSilence) = (null, false);
    }

    private void Ask(bool isSilent)
    {
        (waitedSeconds, isAboutSilence) = (0, isSilent);
        var reconnect = Alert.GetGenericButton("ID_SERVER_SILENT_RECONNECT", 0, ClientErrorManager.OnConfirmQuit);
        var wait = Alert.GetGenericCloseButton("ID_SERVER_SILENT_WAIT", -1);
        // The better choice stands out.
        if (!isSilent)
            (wait.PrefabName, reconnect.PrefabName) = (reconnect.PrefabName, wait.PrefabName);
        question = Alert.Show(new()
        {
            Title = Texts.Localize(isSilent ? "ID_SERVER_SILENT_TITLE" : "ID_SERVER_SLOW_TITLE"),
            Message = Texts.Localize(isSilent ? "ID_SERVER_SILENT_TEXT" : "ID_SERVER_SLOW_TEXT"),
            ShowClose = false,
            ButtonConfigs = [reconnect, wait],
        });
    }
}
