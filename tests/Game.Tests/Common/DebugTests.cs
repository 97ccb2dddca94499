using System.Numerics;
using Engine;

namespace Brask.Tests.Foundation;

public sealed class DebugTests : IDisposable
{
    private readonly EngineHost host = EngineHost.Headless();

    public void Dispose()
    {
        Debug.EnableEditorDebug(false);
        host.Dispose();
    }

    [Fact]
    public void Lines_stay_as_long_as_asked_while_they_are_wanted()
    {
        Debug.DrawLine(Vector3.Zero, Vector3.One, Color.White, 1);
        Assert.Equal([false, false], Seen());

        Debug.EnableEditorDebug(true);
        Debug.DrawLine(Vector3.Zero, Vector3.One, Color.White, 0.25f);
        Assert.Equal([true, false], Seen());
    }

    private bool[] Seen()
    {
        host.Frame(0.1);
        bool isSeen = Scenes.Find("Developer lines") != null;
        for (int i = 0; i < 4; i++)
            host.Frame(0.1);
        return [isSeen, Scenes.Find("Developer lines") != null];
    }
}
