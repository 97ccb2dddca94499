/*
 * Opens alerts on the real window layers and checks which answers are heard when they are tapped,
 * closed by key or closed by code. Show adds "closed" to the list when an alert closes, and Button
 * adds its own text when pressed, so the list holds the order of events. Closing takes several
 * frames, so the tests wait with Until for the layer to empty before they compare.
 */
using Brask.Events;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Alerts;

public sealed class AlertTests : UITest
{
    private readonly List<string> heard = [];

    /// <summary>
    /// Looks up the alert at each use, so one has to be open. A test that goes on after closing
    /// keeps its own reference.
    /// </summary>
    private static AlertController Alert => WindowsManager.GetLayerComponent<AlertController>(UILayer.CRITICAL)!;

    [Fact]
    public void Every_button_answers_once_and_closes()
    {
        Show(new() { ButtonConfigs = [Button("Sell", 1), Button("Keep", order: -1)] });
        // "Back" is not in the list given: the alert adds it as its close button and puts it
        // first. The others follow by their order, -1 before 1.
        Assert.Equal(["Back", "Keep", "Sell"], ButtonTexts());
        Tap("Sell");
        // While the alert moves out, its buttons can still be reached.
        foreach (var button in Scenes.All<ButtonBaseController>())
            button.onClick.Raise();
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0);
        // The answer comes before the closing, and the second round of clicks adds neither another
        // "Sell" nor a "Keep".
        Assert.Equal(["Sell", "closed"], heard);
    }

    [Fact]
    public void The_back_button_counts_as_the_close_button()
    {
        Show(new() { ButtonConfigs = [Button("Buy", 0), new() { ButtonText = "No", IsCloseButton = true, ButtonAction = () => heard.Add("No") }] });
        // A close button of one's own takes the place of "Back" and stands first, although it was
        // listed second.
        Assert.Equal(["No", "Buy"], ButtonTexts());
        var alert = Alert;
        alert.OnBackButton();
        // The second press comes while the alert is closing and must not give a second "No".
        alert.OnBackButton();
        Until(() => alert.Live() == null);
        Assert.Equal(["No", "closed"], heard);
    }

    /// <summary>
    /// Without a close button the key closes the alert and leaves the single button unanswered.
    /// Marked as the close button, it is pressed first.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { "Go on", "closed" })]
    [InlineData(false, new[] { "closed" })]
    public void The_back_key_presses_the_only_button_just_where_the_game_waits_for_it(bool gameWaits, string[] expected)
    {
        var button = Button("Go on", 0);
        button.IsCloseButton = gameWaits;
        Show(new() { ShowClose = false, ButtonConfigs = [button] });
        Frame(30);
        PressKey(Key.Escape);
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0);
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void Escape_answers_the_question_and_leaves_what_lies_beneath()
    {
        // This object has a back handler of its own on the layer below. The second Escape arrives
        // while the alert is still closing and must not get through to it.
        var beneath = new SceneObject("Beneath", rect: true);
        beneath.Add<ButtonBaseController>().onClick.Add(() => heard.Add("beneath"));
        beneath.Add<BackButtonEventController>();
        WindowsManager.AddToCanvas(beneath, UILayer.POPUP);
        Show(new() { ButtonConfigs = [Button("Mute", 0)] });
        Frame(30);
        PressKey(Key.Escape);
        PressKey(Key.Escape);
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0);
        Assert.Equal(["closed"], heard);
    }

    [Fact]
    public void Without_a_list_there_are_no_buttons_and_a_failing_answer_closes_too()
    {
        // Without a list not even "Back" is added, so the alert has to be closed from the code.
        Show(new());
        Assert.Empty(ButtonTexts());
        Alert.Close();
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0);

        // The exception ends up among the errors and does not keep the window open.
        Show(new() { ButtonConfigs = [new() { ButtonText = "Fail", ButtonAction = () => throw new InvalidOperationException("no server") }] });
        Tap("Fail");
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 0);
        Assert.Contains(Errors, error => error.Contains("no server"));
    }

    [Fact]
    public void Alerts_lie_one_over_the_other()
    {
        // Within this class the plain name Alert means the property above, so the call needs the
        // longer name of the type.
        Sarvik.UI.Alert.Show("First", "message", "ID_BUTTON_CONTINUE", null);
        Sarvik.UI.Alert.ShowGenericErrorAlert("ID_ERROR_CONNECTION_FAILED", UILayer.CRITICAL);
        Tap("Continue");
        Until(() => WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) == 1);
        // Both alerts were on the layer, and the tap closed the upper one, so the title left is
        // that of the first.
        Assert.Equal("First", Alert.Object.Child("Body/Ribbon/Title")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Replaces any OnClose in the config, so a test cannot set its own, and lets one frame pass
    /// before anything is read.
    /// </summary>
    private void Show(Alert.Config config)
    {
        config.OnClose = _ => heard.Add("closed");
        Sarvik.UI.Alert.Show(config);
        Frame();
    }

    private Alert.ButtonConfig Button(string text, int order) =>
        new() { ButtonText = text, Order = order, ButtonAction = () => heard.Add(text) };

    /// <summary>
    /// Lists the buttons of all scenes, not only those of the alert, in the order in which the
    /// scenes give them.
    /// </summary>
    private static IEnumerable<string> ButtonTexts() =>
        Scenes.All<ButtonBaseController>().Select(button => button.Object.GetInChildren<Label>()!.Text);
}
