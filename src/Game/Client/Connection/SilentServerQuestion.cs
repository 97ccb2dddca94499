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

    private double waitedSeconds;
    private AlertController? question;

    /// <param name="isHeld">The player can do nothing until the server answers.</param>
    public void Update(bool isHeld, double deltaSeconds)
    {
        if (!isHeld)
        {
            waitedSeconds = 0;
            question.Live()?.Close();
            question = null;
        }
        else if (question.Live() == null && (waitedSeconds += deltaSeconds) >= PatienceSeconds)
        {
            waitedSeconds = 0;
            question = Ask();
        }
    }

    private static AlertController? Ask() => Alert.Show(new()
    {
        Title = Texts.Localize("ID_SERVER_SILENT_TITLE"),
        Message = Texts.Localize("ID_SERVER_SILENT_TEXT"),
        ShowClose = false,
        ButtonConfigs =
        [
            Alert.GetGenericButton("ID_SERVER_SILENT_RECONNECT", 0, ClientErrorManager.OnConfirmQuit),
            Alert.GetGenericCloseButton("ID_SERVER_SILENT_WAIT", -1),
        ],
    });
}
