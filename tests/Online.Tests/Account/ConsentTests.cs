/*
 * Checks the consent popup that is shown before login. The constructor opens it with a callback
 * that counts completions, and the tests compare this count with the stored preferences.
 */
using Brask.Pellam.UI;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Account;

public sealed class ConsentTests : UITest
{
    private int completions;

    public ConsentTests() => Open<LoginConsentController>(LoginConsentController.PATH, UILayer.POPUP, popup => popup.Init(() => completions++));

    [Fact]
    public void Without_consent_nothing_goes_on()
    {
        Tap("ConsentCheckbox");
        // The second tap takes the consent back, so the button must do nothing.
        Tap("ConsentCheckbox");
        TapOver("ContinueButton");

        Assert.Equal(0, completions);
        Assert.False(Prefs.Has(LoginConsentController.CONSENT_COMPLETE));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Consent_is_stored_once_with_the_choice_about_news(int marketing)
    {
        Tap("ConsentCheckbox");
        if (marketing == 1)
            Tap("MarketingCheckbox");
        Tap("ContinueButton");
        // Continues a second time, past the button; the callback must still have run only once.
        Find<LoginConsentController>()!.OnClickContinue();

        Assert.Equal(1, completions);
        Assert.Equal(1, Prefs.GetInt(LoginConsentController.CONSENT_COMPLETE));
        // The fallback of -1 tells a stored 0, a refusal, from a choice that was never stored.
        Assert.Equal(marketing, Prefs.GetInt(LoginConsentController.MARKETING_PREFS_KEY, fallback: -1));
    }
}
