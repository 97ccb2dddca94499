/*
 * Asks the player to confirm the espionage, sends it to the server and plays the flight. Init
 * stores the callback and fills the texts; a click starts the request, whose success leads to
 * PlayFlight, and that opens the results and closes this popup. The callback gets false if the
 * player backs out before the flight, and true once the results are left.
 */
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether to send the crow, and shows how it flies.</summary>
public sealed class EspionageConfirmPopupController : SarvikWindowController
{
    [Stored] private Label _EspionageText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private ButtonBaseController _EspionageButton = null!;
    [Stored] private SceneObject _Animation = null!;
    [Stored] private GenericWaitAnimationController _AnimationController = null!;

    private Action<bool>? _callback;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <param name="callback">Gets whether the crow has flown.</param>
    public void Init(Action<bool> callback)
    {
        _callback = callback;
        _EspionageText.Text = LocalizeText("ID_ESPIONAGE_TITLE_TEXT");
        _DescriptionText.Text = LocalizeText("ID_ESPIONAGE_DESCRIPTION");
        _EspionageButton.SetText(EspionageButtonWidget.GetButtonText());
        _EspionageButton.SetState(EspionageButtonWidget.GetCharges() < 1 ? ButtonState.DISABLED : ButtonState.ACTIVE);
    }

    [Handler]
    public void OnEspionageClicked()
    {
        // Keeps a second click from sending another request. Only a failure turns the button on
        // again, since success goes on to the flight.
        _EspionageButton.Interactable = false;
        CallServer<EspionageResult>(
            done => Sieges.UseEspionage(Const.ESPIONAGE_PK_ID, done),
            PlayFlight,
            _ => _EspionageButton.Interactable = true,
            LoadingViewType.UI);
    }

    public override void OnBackButton()
    {
        // The answer is already on its way to the results.
        if (IsClosing || _Animation.Active)
            return;
        _callback?.Invoke(false);
        base.OnBackButton();
    }

    private void PlayFlight(EspionageResult result)
    {
        // The active animation object is also the flag by which OnBackButton refuses to close, so
        // it is set before the sequence starts.
        _Animation.Active = true;
        _AnimationController.PlayAnimationSequence(() =>
        {
            if (Destroyed)
                return;
            _Animation.Active = false;
            // Without a results popup nobody would report the end of the flight, so the callback
            // is called at once; otherwise the opponent window's buttons would stay off.
            var results = WindowsManager.Open<EspionageResultsPopupController>(Const.SIEGE_ESPIONAGE_RESULTS_POPUP_PREFAB, UILayer.POPUP);
            if (results == null)
                _callback?.Invoke(true);
            else
                results.Init(result.Sections, () => _callback?.Invoke(true));
            // Close and not OnBackButton, which would report false for a flight that took place.
            Close();
        });
    }
}
