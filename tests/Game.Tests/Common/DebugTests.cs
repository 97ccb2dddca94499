/*
 * Checks that developer lines are drawn only while they are switched on, and vanish when their
 * time is up. Seen samples the scene twice, early and late.
 */
using System.Numerics;
using Engine;

namespace Brask.Tests.Common;

public sealed class DebugTests : HostTest
{
    public override void Dispose()
    {
        // The switch is static and would stay on for other tests.
        Debug.EnableEditorDebug(false);
        base.Dispose();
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

    /// <summary>
    /// Looks after 0.1 and after 0.5 seconds; a line of 0.25 seconds is there the first time and
    /// gone the second.
    /// </summary>
    private bool[] Seen()
    {
        Host.Frame(0.1);
        bool isSeen = Scenes.Find("Developer lines") != null;
        for (int i = 0; i < 4; i++)
            Host.Frame(0.1);
        return [isSeen, Scenes.Find("Developer lines") != null];
    }
}
