/*
 * Closes the feedback popup, and opens the support window from the callback of Close if the player
 * asks for it.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>Offers somebody who doesn't like the game to tell why.</summary>
public sealed class GiveFeedbackController : NewsWindowController
{
    [SampleScreen(Player = "Veteran")]
    public static void GiveFeedback() =>
        WindowsManager.Open<NewsWindowController>(Const.RATE_MY_APP_FEEDBACK_PREFAB, UILayer.POPUP)?.Init(new() { _id = "sample" }, null, null);

    [Handler]
    public void ShowCustomerSupportWindow()
    {
        // A second tap during closing would otherwise ask for another support window.
        if (!IsClosing)
            Close(_ => SettingsController.ShowSupportWindow());
    }

    [Handler] public void MarkNewsAsReadAndClose() => Close();
}
