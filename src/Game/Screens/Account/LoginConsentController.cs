/*
 * Shows the consent popup, whose continue button works only while the consent box is ticked. The
 * opener must call Init, which stores the callback and sets the button's first state. Continuing
 * saves both answers in the preferences, closes the popup and then calls back. The class only
 * records consent; whether to ask at all is up to the caller.
 */
using Brask.Client;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>Asks once per installation for the player's consent to the terms, and whether marketing is welcome.</summary>
public sealed class LoginConsentController : WindowController
{
    public const string PATH = "Login/10.1.4_ConsentPopup";
    /// <summary>
    /// Only ever written as 1, and only on continuing, so a missing key means that consent was not
    /// recorded.
    /// </summary>
    public const string CONSENT_COMPLETE = "LOGIN_CONSENT_COMPLETE";
    public const string MARKETING_PREFS_KEY = "LOGIN_CONSENT_MARKETING_PREFS_KEY";

    [Stored] private CheckboxWidgetController _MarketingCheckbox = null!;
    [Stored] private CheckboxWidgetController _ConsentCheckbox = null!;
    [Stored] private ButtonBaseController _ContinueButton = null!;

    private Action? _onComplete;

    /// <summary>
    /// All three addresses differ only in the anchor. Locale "de" leads to the German page, and any
    /// other, such as "fr", to the English one.
    /// </summary>
    public static string TOS_URL => LegalPage("terms");

    public static string AGREEMENT_URL => LegalPage("agreement");

    public static string PRIV_URL => LegalPage("privacy");

    [SampleScreen]
    public static void LoginConsent() => WindowsManager.Open<LoginConsentController>(PATH, UILayer.POPUP)?.Init(onComplete: null);

    public void Init(Action? onComplete)
    {
        _onComplete = onComplete;
        UpdateContinueButton();
    }

    [Handler] public void OnClickTos() => WebPage.Open(TOS_URL);

    [Handler] public void OnClickAgreement() => WebPage.Open(AGREEMENT_URL);

    [Handler] public void OnClickPriv() => WebPage.Open(PRIV_URL);

    /// <summary>
    /// Marketing is optional, so this box does not touch the continue button.
    /// </summary>
    [Handler] public void OnClickMarketingCheckbox() => _MarketingCheckbox.SetCheck(!_MarketingCheckbox.Checked);

    [Handler]
    public void OnClickConsentCheckbox()
    {
        _ConsentCheckbox.SetCheck(!_ConsentCheckbox.Checked);
        UpdateContinueButton();
    }

    [Handler]
    public void OnClickContinue()
    {
        // Ignores a second click during closing, which would call back twice, and any click
        // without consent.
        if (IsClosing || !_ConsentCheckbox.Checked)
            return;
        // Saved before the callback, so that whatever runs next already finds the answers.
        Prefs.SetInt(CONSENT_COMPLETE, 1);
        Prefs.SetInt(MARKETING_PREFS_KEY, _MarketingCheckbox.Checked ? 1 : 0);
        Prefs.Save();
        Close();
        _onComplete?.Invoke();
    }

    private void UpdateContinueButton() => _ContinueButton.SetState(_ConsentCheckbox.Checked ? ButtonState.ACTIVE : ButtonState.DISABLED);

    // The content network hosts all three documents as one page for each language.
    private static string LegalPage(string anchor) =>
        $"{ClientManager.Instance?.ServerVersionInfo?.DlcHost}/legal/{(LocalizationManager.Locale == "de" ? "de" : "en")}.html#{anchor}";
}
