/*
 * Checks what windows get from their base classes and the test rig: translated and fitted texts,
 * listeners, server calls behind a loading view, and the rig's own failure messages. Each test
 * starts with a fresh MailPopup on the popup layer, opened in German by the constructor. Events
 * reach it through GameEventsManager, and server answers are given by invoking the callbacks in
 * its Requests.
 */
using Brask.Client;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Xunit.Sdk;

namespace Brask.Tests.UI;

public sealed class ScreenPlumbingTests : UITest
{
    private readonly MailPopup popup;

    public ScreenPlumbingTests() : base(language: "de") => popup = Open<MailPopup>(MailPopup.PATH, UILayer.POPUP);

    [Fact]
    public void Authored_texts_follow_the_language_until_code_sets_them()
    {
        Assert.Equal("Zurück", Text("Back"));
        popup._Claim.SetText("ID_NEXT");

        // In this language a text shows its key, which reveals where it came from: "Back" still
        // has its authored key, while "Claim" keeps the ID_NEXT that code gave it.
        LocalizationManager.Instance!.SetLanguage("debug", null);

        Assert.Equal(("ID_FEATURE_MAILBOX", "ID_BACK", "ID_NEXT"), (Text("Title"), Text("Back"), Text("Claim")));
    }

    /// <summary>
    /// The font shrinks first and the text is cut only when that is not enough: "Der Laternenwart"
    /// fits whole at 14, the longest name still needs an ellipsis at 13. Keys and markup in a name
    /// are shown as typed.
    /// </summary>
    [Theory]
    [InlineData("Troll", "Troll", 16)]
    [InlineData("ID_BACK", "ID_BACK", 16)]
    [InlineData("<size=60>T", "<size=60>T", 16)]
    [InlineData("Der Laternenwart", "Der Laternenwart", 14)]
    [InlineData("Die Laternenwärterin des Tals", "Die Laternenwärt...", 13)]
    public void A_players_name_is_literal_and_stays_in_its_label(string name, string shown, float fontSize)
    {
        GameEventsManager.Instance.BroadcastMessage(MailPopup.MAIL_ARRIVED, name);

        Assert.Equal((shown, fontSize), (popup._Sender.ShownText, popup._Sender.ShownFontSize));
    }

    [Fact]
    public void Wrapped_text_is_cut_at_the_labels_height()
    {
        var label = popup._Sender;
        (label.Wrap, label.Markup, label.Rect.SizeDelta) = (true, true, new(120, 40));
        // The colour tags must not show up in the result, and the cut falls between them, so the
        // closing tag and the icon at the end are lost with the rest.
        label.Text = "Ein langer <color=red>Betreff über viele Zeilen, den niemand</color> zu Ende liest " + Const.INLINE_ICON_LOCK;

        Assert.Matches(@"^Ein langer Betreff über .{3,16}\.\.\.$", label.ShownText);
    }

    [Fact]
    public void A_long_caption_stays_inside_its_button()
    {
        var caption = popup._Claim.ButtonText!;
        caption.Text = "Alle Belohnungen auf einmal abholen";
        Frame(2);
        Assert.True(caption.IsCut);
        Assert.InRange(caption.Rect.Size.X, 100, 140);
        Assert.Equal(ScreenState.CenterOf(popup._Claim.Object).X, ScreenState.CenterOf(caption.Object).X, 1f);

        // A short text gets the full font size back, so the fitting for the long one leaves no
        // trace.
        caption.Text = "Ja";
        Frame(2);
        Assert.Equal(("Ja", caption.FontSize), (caption.ShownText, caption.ShownFontSize));
    }

    [Fact]
    public void A_listener_ends_with_its_window_even_during_a_broadcast()
    {
        // Taken with the first popup already listening, so the count at the end must cover that
        // one and nothing of the second.
        int before = GameEventsManager.Instance.ListenerCount;
        var second = Open<MailPopup>(MailPopup.PATH, UILayer.POPUP);
        // Registered before the recording listener, so the window is gone in the middle of the
        // broadcast and the next listener must stay silent.
        second.Listen(MailPopup.MAIL_ARRIVED, second.Object.DestroyNow);
        second.Listen(MailPopup.MAIL_ARRIVED, () => second.Outcomes.Add("heard"));

        GameEventsManager.Instance.BroadcastMessage(MailPopup.MAIL_ARRIVED, "Runa");

        Assert.Empty(second.Outcomes);
        // The first popup still hears the same broadcast.
        Assert.Equal("Runa", Text("Sender"));
        Assert.Equal(before, GameEventsManager.Instance.ListenerCount);
    }

    [Fact]
    public void The_loading_view_blocks_input_until_the_last_answer()
    {
        Tap("ID_BUTTON_CONFIRM");
        // The loading view of the first call lies over the button, so this tap must add no second
        // request.
        TapOver("Claim");
        Assert.Single(popup.Requests);
        // Called directly, past the blocked input, to have two calls open at once.
        popup.Claim();

        popup.Requests[0](null, "gift");
        // A repeated answer counts for nothing: it adds no outcome and does not end the loading
        // view, which still waits for the second call.
        popup.Requests[0](null, "gift again");
        Assert.True(ScreenState.IsLoading);
        popup.Requests[1](new ResponseError("refused"), null);

        Assert.False(ScreenState.IsLoading);
        Assert.Equal(["gift", "refused"], popup.Outcomes);
    }

    /// <summary>
    /// Answers once right after Close and once 60 frames later. Either way the loading view must
    /// end although the outcome is dropped.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void The_answer_to_a_closed_window_is_dropped(int framesAfterClosing)
    {
        Tap("Claim");
        popup.Close();
        Frame(framesAfterClosing);

        popup.Requests[0](null, "gift");

        Assert.Empty(popup.Outcomes);
        Assert.False(ScreenState.IsLoading);
    }

    [Fact]
    public void A_call_that_throws_leaves_no_loading_view()
    {
        Assert.Throws<InvalidOperationException>(popup.CallWithoutManager);
        Assert.False(ScreenState.IsLoading);
    }

    [Fact]
    public void A_template_can_bind_the_back_button()
    {
        Tap("Back");
        Until(() => popup.Destroyed);
        Assert.True(popup.IsClosedViaBackButton);
    }

    [Fact]
    public void The_rig_types_into_a_field()
    {
        Type("Reply", "Danke");
        // Typing replaces what the field held; otherwise it would read "DankeGrüße".
        Type("Reply", "Grüße");
        Assert.Equal("Grüße", Text("Reply"));
    }

    [Fact]
    public void The_rig_says_why_a_step_failed()
    {
        popup._Claim.Interactable = false;
        Assert.StartsWith("'Claim' is disabled", Assert.Throws<XunitException>(() => Tap("Claim")).Message);

        // Opened later on the same layer, the alert lies over the popup and its field.
        WindowsManager.Open(Alert.GENERIC_ALERT_PREFAB, UILayer.POPUP);
        Assert.StartsWith("'Reply' is covered by", Assert.Throws<XunitException>(() => Tap("Reply")).Message);

        // Lets Until give up without a real wait. Its message must name the condition as written
        // in the code, the open window and a text on the screen.
        Timeout = TimeSpan.Zero;
        string message = Assert.Throws<XunitException>(() => Until(() => popup.Destroyed)).Message;
        Assert.All(["`popup.Destroyed`", MailPopup.PATH, "\"Zurück\""], part => Assert.Contains(part, message));
    }
}
