/*
 * Checks the length of a moving trail, that it fades, and that it leaves no bridge across a jump
 * made while it isn't emitting.
 */
using System.Numerics;

namespace Engine.Tests.Particles;

public sealed class TrailTests : HeadlessTest
{
    [Fact]
    public void A_trail_follows_its_object_and_vanishes_after_its_lifetime()
    {
        var trail = new SceneObject("blade").Add<Trail>();
        trail.Lifetime = 0.2f;
        for (int i = 0; i < 60; i++)
        {
            trail.Transform.WorldPosition += new Vector3(0.1f, 0, 0);
            Host.Frame();
        }
        // 12 frames of 0.1 each, and the stretch in which it ends.
        Assert.InRange(trail.Bounds.Size.X, 1.1f, 1.35f);

        trail.Emitting = false;
        trail.Transform.WorldPosition += new Vector3(0, 5, 0);
        Host.Frame();
        trail.Emitting = true;
        // Together 0.24 seconds pass, longer than the lifetime of 0.2, so the old stretch is gone.
        // A bridge across the jump would show as height in the bounds.
        Host.Frame(0.19);
        Host.Frame(0.05);
        Assert.Equal(Vector3.Zero, trail.Bounds.Size);
    }
}
