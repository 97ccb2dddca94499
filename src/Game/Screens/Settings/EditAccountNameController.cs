/*
 * Asks for a nickname and reports the outcome to the callback given to Init. After a question,
 * KeepName reports null, or SendName asks the server and reports the name only if that succeeds.
 * Both end in OnUsernameValidated, which calls back, broadcasts the confirmation and closes. The
 * closing event comes separately, from OnDestroy.
 */
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose a nickname. The tutorial waits for its events.</summary>
public sealed class EditAccountNameController : TextEntryPopup
{
    public const string PATH = Const.UI_DIR + "10.0_Settings/10.4.1_NicknamePopup";
    public const string CONFIRMED_EVENT = "FTE_PVP_USERNAME_CONFIRMED";
    public const string CLOSED_EVENT = "OnEditAccountNameClosed";

    private Action<string?>? _onUsernameSelected;
    /// <summary>
    /// True from the request until it fails. After a success it stays true, since the window is
    /// closing and needn't be seen again.
    /// </summary>
    private bool isSending;

    [SampleScreen(Player = "AfterTutorial")]
    public static void Nickname() => WindowsManager.Open(PATH, UILayer.POPUP);

    /// <param name="onUsernameSelected">Gets null if the name stays as it was.</param>
    public void Init(Action<string?> onUsernameSelected)
    {
        _onUsernameSelected = onUsernameSelected;
        // Only the part before the first '#' can be edited: "Ann#1234" is shown as "Ann". A
        // missing user gives an empty field.
        string name = (ServiceLocator.Require<IUserProvider>().User?.Nickname ?? "").Split('#')[0];
        var constants = Gamedata.Constants;
        SetUpField(
            IsGuestName(name) ? "" : name, constants.GetUsernameRegexExpression(), constants.GetUsernameMinLength(), constants.GetUsernameMaxLength());
    }

    // The server names new players in its own language.
    private static bool IsGuestName(string name) =>
        name.StartsWith("Guest", StringComparison.Ordinal) || name.StartsWith(Texts.Localize("ID_NICKNAME_GUEST"), StringComparison.Ordinal);

    [Handler]
    public void OnConfirmUsername()
    {
        // An empty field means keeping the old name, after a warning. An unchanged name gets the
        // usual question, but Yes then leads to KeepName and no request is made.
        if (Text.Length == 0)
            AskToLeave("ID_GLOBAL_WARNING_TITLE", "ID_17_NAME_WARNING_EMPTY_MESSAGE", "ID_BUTTON_CONTINUE", KeepName);
        else
            ShowUsernameConfirmation(IsChanged ? SendName : KeepName);
    }

    public override void OnBackButton() => AskToLeave("ID_WARNING", "ID_SETNICKNAMEWARNING", "ID_BUTTON_LEAVE_GUILD", base.OnBackButton);

    public override void OnReturn()
    {
        base.OnReturn();
        ShowUnlessSending();
    }

    public void OnUsernameValidated(string? name)
    {
        // Once the window is closing, a further answer no longer reaches the callback.
        if (_onUsernameSelected == null || IsClosing)
            return;

        // The callback runs before the broadcast, so whoever waits for the event finds its work
        // done.
        _onUsernameSelected(name);
        GameEventsManager.Instance.BroadcastMessage(CONFIRMED_EVENT);
        Close();
    }

    public void ShowUsernameConfirmation(Action onYes) => ShowAlert(
        "ID_CONFIRM_NICKNAME_TITLE",
        LocalizeText("ID_CONFIRM_NICKNAME_DESC_FORMAT", RichText.Quote(Text)),
        new Alert.ButtonConfig { ButtonText = LocalizeText("ID_BUTTON_YES"), Order = 1, ButtonAction = onYes, IsEnterButton = true });

    public void ShowUsernameInvalidAlert() => ShowAlert("ID_17_USERNAME_INVALID_TITLE", LocalizeText("ID_17_USERNAME_INVALID_TEXT"));

    protected override void OnStart()
    {
        base.OnStart();
        // A window opened by path alone, as in Nickname, has had no Init. It needs one for its
        // text field, and OnUsernameValidated won't close the window without a callback.
        if (_onUsernameSelected == null)
            Init((string? _) => { });
    }

    protected override void OnDestroy()
    {
        // Sent whether or not a name was chosen, so the tutorial can go on in both cases.
        if (!App.Quitting)
            GameEventsManager.Instance.BroadcastMessage(CLOSED_EVENT);
        base.OnDestroy();
    }

    private void KeepName() => OnUsernameValidated(null);

    private void SendName()
    {
        // The name is checked only after Yes, so an invalid one brings up the explanation and
        // never reaches the server.
        if (!_TextValidator.IsValid)
        {
            ShowUsernameInvalidAlert();
            return;
        }

        // Copied so that the callback gets the name that was sent, whatever the field holds by
        // then.
        string name = Text;
        isSending = true;
        CallServer(done => ServiceLocator.Require<UserService>().SetNickname(name, done), () => OnUsernameValidated(name), _ =>
        {
            isSending = false;
            // Otherwise it comes back when the message about the failure has closed.
            if (TopMostWindow)
                ShowUnlessSending();
        });
    }

    // Back after the question, with its bright button, it would look as if the name had been refused.
    private void ShowUnlessSending() => GetOrAdd<OpacityGroup>().Alpha = isSending ? 0 : 1;

    private void AskToLeave(string titleId, string messageId, string buttonId, Action onLeave) =>
        Alert.AskToLeave(titleId, messageId, "ID_RETURN", buttonId, onLeave, onStay: TypeOn);

    private void ShowAlert(string titleId, string message, params Alert.ButtonConfig[] buttons) => Alert.Show(new()
    {
        Title = LocalizeText(titleId),
        Message = message,
        UILayer = UILayer.POPUP,
        ButtonConfigs = [Alert.GetGenericCloseButton("ID_RETURN", 0, TypeOn), .. buttons],
    });
}
