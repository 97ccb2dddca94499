using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Selectors;

public sealed class ArrowSelectorTests : UITest
{
    private readonly List<string> told = [];

    [Theory]
    [InlineData(2, 1, 3)]
    [InlineData(4, 1, 5)]
    [InlineData(5, 1, 1)]
    [InlineData(2, -1, 1)]
    [InlineData(1, -1, 5)]
    [InlineData(5, -1, 4)]
    [InlineData(-1, 1, 2)]
    [InlineData(9, -1, 4)]
    public void Numbers_go_round_within_their_bounds(int start, int way, int expected)
    {
        var selector = Open<ArrowNumberSelectorController>("elements/numberselector");
        selector.Init(1, 5, start, () => told.Add($"{selector.GetCurrentAmount()}"));
        if (way > 0)
            selector.NextArrowClicked();
        else
            selector.PreviousArrowClicked();
        Assert.Equal(expected, selector.GetCurrentAmount());
        Assert.Equal($"{expected}", TextOf(selector));
        Assert.Equal([$"{expected}"], told);
    }

    [Fact]
    public void Options_go_round_and_the_text_changes_out_of_sight()
    {
        var selector = Open<ArrowListSelectorController>("elements/arrowselector");
        selector.Init(["one", "two"], 0);
        selector.Init(
            [new() { Text = "any", Color = new(1, 0, 0) }, new() { Text = "free" }, new() { Text = "closed" }], 2,
            (option, index) => told.Add($"{option.Text} {index}"));
        selector.SetOnValueChanged(() => told.Add($"shows {selector.GetCurrentIndex()}"));
        selector.NextArrowClicked();
        Assert.Equal(("closed", 0), (TextOf(selector), selector.GetCurrentIndex()));
        Until(() => TextOf(selector) == "any");
        selector.PreviousArrowClicked();
        Until(() => TextOf(selector) == "closed");
        Assert.Equal(["any 0", "shows 0", "closed 2", "shows 2"], told);

        // Hidden before the text has changed.
        selector.PreviousArrowClicked();
        Frame();
        selector.Object.Active = false;
        selector.Object.Active = true;
        Assert.Equal("free", TextOf(selector));
    }

    private static string TextOf(ArrowSelectorController selector) => selector.Object.FindDescendant("Option")!.Get<Label>()!.Text;

    private T Open<T>(string element) where T : ArrowSelectorController
    {
        var template = Assets.Load<SceneObject>(element)!;
        if (template.Get<ArrowNumberSelectorController>() is { } numbers)
            Step(numbers) = 1;
        var opened = template.Copy();
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        Frame();
        return opened.Get<T>()!;
    }

    [System.Runtime.CompilerServices.UnsafeAccessor(System.Runtime.CompilerServices.UnsafeAccessorKind.Field, Name = "_IncrementAmount")]
    private static extern ref int Step(ArrowNumberSelectorController selector);
}
