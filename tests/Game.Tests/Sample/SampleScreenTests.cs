/*
 * Opens the sample screen on a headless host and works it by the texts on its buttons, to check
 * that what is chosen in the party popup reaches the screen. Press runs a frame after each click,
 * so the next step sees its result.
 */
using Brask.Sarvik.Sample;
using Engine;

namespace Brask.Tests.Sample;

public sealed class SampleScreenTests : IDisposable
{
    private readonly EngineHost host = EngineHost.Headless();

    public SampleScreenTests()
    {
        SampleScreen.Open();
        Frames(1);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_party_goes_as_the_player_chose_and_named_it()
    {
        Press("Change party");
        // The outer spaces must be trimmed, while the tag must survive as plain text: the label
        // expected below reads "<b>Lamps" with Markup off.
        Find<PartyPopup>().GetInChildren<TextInput>()!.Text = " <b>Lamps ";
        Press("Eskil Tidewall");
        Press("Ama Lanternday");
        Press("Done");
        Frames(60);

        Assert.Empty(Scenes.All<PartyPopup>());
        Assert.Equal(["heroes/runa", "heroes/maren", "heroes/ama"], Shown("_Party"));
        Assert.Contains(Scenes.All<Label>(), label => label is { Text: "<b>Lamps", Markup: false });
        Assert.Contains(Scenes.All<Label>(), label => label.Text == "9,274");
    }

    private static T Find<T>() where T : Component => Assert.Single(Scenes.All<T>());

    private void Press(string text)
    {
        var label = Assert.Single(Scenes.All<Label>(), label => label.Text == text);
        // Raises the click on the button around the label directly, without going through the
        // input feed.
        label.GetInParents<Button>()!.Click.Raise();
        Frames(1);
    }

    /// <summary>
    /// Follows the order of the cards, so the test checks the order of the heroes as well as who
    /// they are.
    /// </summary>
    private static IEnumerable<string> Shown(string strip) =>
        Find<SampleScreen>().Object.FindDescendant(strip)!.Get<ScrollArea>()!.Content!.Object.Children
            .Select(card => card.FindDescendant("Hero")!.Get<Image>()!.Sprite!.Name);

    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            host.Frame();
    }
}
