/*
 * Collects an address and hands it to the callback given to Init. Confirming stores the text for
 * next time, while skipping passes HelpDesk.UNKNOWN and leaves the stored address as it was.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks for a contact address before a support request, and remembers it on the device.</summary>
public sealed class EnterEmailController : TextEntryPopup
{
    public const string PATH = Const.UI_DIR + "10.0_Settings/10.4.2_SupportEmailPopup";

    private const string EMAIL_KEY = "EMAIL";
    private const int MAX_LENGTH = 255;
    /// <summary>
    /// The part before the @ may hold letters, digits, '_', '-' and '.'. The last part after it
    /// needs 2 to 63 letters or 1 to 3 digits.
    /// </summary>
    private const string PATTERN = @"^([a-zA-Z0-9_\-\.]+)@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.)|(([a-zA-Z0-9\-]+\.)+))([a-zA-Z]{2,63}|[0-9]{1,3})(\]?)$";

    private Action<string>? _onEmailSelected;

    protected override string InvalidMessageId => "ID_SETTINGS_EMAIL_INVALID";

    [SampleScreen]
    public static void SupportEmail() => WindowsManager.Open<EnterEmailController>(PATH, UILayer.POPUP)?.Init((string _) => { });

    public void Init(Action<string> onEmailSelected)
    {
        _onEmailSelected = onEmailSelected;
        SetUpField(Prefs.GetText(EMAIL_KEY), PATTERN, 0, MAX_LENGTH);
    }

    [Handler]
    public void OnConfirmUsername()
    {
        Prefs.SetText(EMAIL_KEY, Text);
        Finish(Text);
    }

    [Handler]
    public void OnSkipUsername() => Finish(HelpDesk.UNKNOWN);

    private void Finish(string email)
    {
        if (IsClosing)
            return;

        // Closing comes first, so that a second tap stops at the check above and the callback runs
        // once.
        Close();
        _onEmailSelected?.Invoke(email);
    }
}
