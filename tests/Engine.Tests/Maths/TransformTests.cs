/*
 * Checks positions, rotations and angles in a small tree that the constructor builds anew for each
 * test. The parent stands at (10, 0, 0), turned by 90° about y and scaled by 2; the child lies one
 * unit ahead of it, so it stands at (12, 0, 0) in the world. Near compares vectors by their
 * distance, as rotations leave rounding errors.
 */
using System.Numerics;

namespace Engine.Tests.Maths;

public sealed class TransformTests : HeadlessTest
{
    private readonly Transform parent;
    private readonly Transform child;

    public TransformTests()
    {
        var above = new SceneObject("parent");
        parent = above.Transform;
        child = new SceneObject("child", above).Transform;
        parent.LocalPosition = new(10, 0, 0);
        parent.LocalEuler = new(0, 90, 0);
        parent.LocalScale = new(2);
        child.LocalPosition = new(0, 0, 1);
    }

    [Fact]
    public void Children_follow_the_transform_of_their_parent()
    {
        // Turned by 90° about y, forward is right.
        Near(new(12, 0, 0), child.WorldPosition);
        Near(Vector3.UnitX, child.Forward);
        Near(new(2), child.WorldScale);
        Near(new(1, 2, 3), child.PointToLocal(child.PointToWorld(new(1, 2, 3))));
        // A vector takes on the scale, so its length becomes 2; a direction only turns and keeps
        // length 1.
        Near(new(0, 0, -2), child.VectorToWorld(Vector3.UnitX));
        Near(Vector3.UnitX, child.DirectionToLocal(new(0, 0, -1)));

        int version = child.Version;
        parent.LocalPosition = Vector3.Zero;
        Assert.NotEqual(version, child.Version);
        Near(new(2, 0, 0), child.WorldPosition);
    }

    [Fact]
    public void A_new_parent_keeps_the_world_or_the_local_position()
    {
        var (position, rotation) = (child.WorldPosition, child.WorldRotation);
        var elsewhere = new SceneObject("elsewhere");
        elsewhere.Transform.LocalEuler = new(30, 40, 50);
        elsewhere.Transform.LocalScale = new(0.5f);
        child.Object.SetParent(elsewhere, keepWorld: true);
        Near(position, child.WorldPosition);
        Near(new(2), child.WorldScale);
        // A quaternion and its negative are the same rotation, hence the absolute value.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(rotation, child.WorldRotation)), 4);

        var local = child.LocalPosition;
        child.Object.SetParent(null);
        Near(local, child.WorldPosition);
        Assert.Throws<ArgumentException>(() => parent.Object.SetParent(new SceneObject("below", parent.Object)));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 40, 50)]
    [InlineData(350, 200, 10)]
    [InlineData(90, 30, 0)]
    [InlineData(270, 30, 0)]
    public void Euler_angles_survive_the_conversion_to_a_rotation(float x, float y, float z)
    {
        var given = new Vector3(x, y, z);
        child.LocalRotation = Angles.FromEuler(given);
        // At an x of 90 or 270, y and z turn about the same axis and only their combination can be
        // found, so those cases have a z of 0.
        Near(given, child.LocalEuler, 0.05f);
        child.LocalEuler = given - new Vector3(360, 0, 0);
        Near(given, child.LocalEuler);
    }

    [Fact]
    public void Euler_angles_rotate_about_z_then_x_then_y()
    {
        child.Object.SetParent(null);
        child.LocalEuler = new(90, 0, 90);
        // z takes right to up, x takes up to forward.
        Near(Vector3.UnitZ, child.Right);
        // (130, 0, 90) is the same rotation as (50, 180, 270), so the angles as they were set must
        // come back, not others worked out from the rotation.
        child.LocalEuler += new Vector3(40, 0, 0);
        Near(new(130, 0, 90), child.LocalEuler);
    }

    [Fact]
    public void LookAt_turns_forward_to_the_point()
    {
        child.LookAt(new(12, 5, 5));
        Near(Vector3.Normalize(new(0, 1, 1)), child.Forward);
        // Its own position gives no direction, so the rotation stays as it was.
        child.LookAt(child.WorldPosition);
        Near(Vector3.Normalize(new(0, 1, 1)), child.Forward);
    }

    private static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.0001f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"Expected {expected}, got {actual}");
}
