using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

public sealed class SampleScreenTests : UITest
{
    public static TheoryData<string> Screens => [.. SampleScreens.All.Keys];

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_opens_alone(string name)
    {
        SampleScreens.All[name]();
        Frame(30);
        Assert.NotEmpty(WindowsManager.Instance!.GetInChildren<Canvas>()!.Object.Children);
    }
}
