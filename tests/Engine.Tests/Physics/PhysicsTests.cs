/*
 * Checks ray casts, overlaps and triggers against distances that can be worked out by hand. Make
 * places a collider of a given shape, and the tests query it directly or, for triggers, let
 * Host.Frame find the changes. Rays and overlaps need no frame in between: they see a moved,
 * turned or disabled collider at once.
 */
using System.Numerics;

namespace Engine.Tests.Physics;

public sealed class PhysicsTests : HeadlessTest
{
    /// <summary>
    /// The ray starts 5 in front of the centre. At radius 1 and 0.6 off the axis the sphere's
    /// surface lies 0.8 before the centre, so the distance is 4.2. The capsule of height 6 has its
    /// cap centres at 2 above and below, so y = 2.6 is again 0.6 off.
    /// </summary>
    [Theory]
    [InlineData(ColliderShape.Box, 0, 0, 4f)]
    [InlineData(ColliderShape.Box, 0.9f, 0.9f, 4f)]
    [InlineData(ColliderShape.Box, 1.1f, 0, null)]
    [InlineData(ColliderShape.Sphere, 0, 0, 4f)]
    [InlineData(ColliderShape.Sphere, 0.6f, 0, 4.2f)]
    [InlineData(ColliderShape.Sphere, 0.9f, 0.9f, null)]
    [InlineData(ColliderShape.Capsule, 0, 1.5f, 4f)]
    [InlineData(ColliderShape.Capsule, 0, 2.6f, 4.2f)]
    [InlineData(ColliderShape.Capsule, 0, 3.1f, null)]
    public void A_ray_returns_the_distance_and_the_normal_of_the_surface(ColliderShape shape, float x, float y, float? distance)
    {
        var collider = Make(shape, new(3, 1, 5));
        (collider.Size, collider.Radius, collider.Height) = (new(2), 1, 6);
        // The same turned as a whole: the answer turns along.
        foreach (var turn in (Quaternion[])[Quaternion.Identity, Angles.FromEuler(new(20, 70, -40))])
        {
            collider.Transform.WorldRotation = turn;
            var from = collider.Transform.WorldPosition + Vector3.Transform(new(x, y, -5), turn);
            // The direction has length 3 on purpose: the distance must come out in world units, 4
            // and not 4/3.
            var hit = Engine.Physics.Ray(new(from, Vector3.Transform(new(0, 0, 3), turn)));
            // A miss is compared as -1, which no real distance can be.
            Assert.Equal(distance ?? -1, hit?.Distance ?? -1, 0.001f);
            if (hit is not { } met)
                continue;
            Assert.Equal(1, met.Normal.Length(), 0.001f);
            // The normal must face the ray. At 0.6 off the axis of a round surface the product is
            // -0.8.
            Assert.True(Vector3.Dot(met.Normal, Vector3.Transform(Vector3.UnitZ, turn)) < -0.5f);
            // A ray that ends 0.01 before the surface must find nothing.
            Assert.Null(Engine.Physics.Ray(new(from, Vector3.Transform(Vector3.UnitZ, turn)), distance: met.Distance - 0.01f));
        }
    }

    [Fact]
    public void Rays_find_the_nearest_enabled_collider_on_the_given_layers()
    {
        var far = Make(ColliderShape.Box, new(0, 0, 9));
        var near = Make(ColliderShape.Sphere, new(0, 0, 3));
        var around = new SceneObject("area").Add<Trigger>();
        around.Size = new(4);
        near.Object.Layer = 4;
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);
        // What it begins in, such as the camera's area, doesn't count.
        Assert.Equal(near, Engine.Physics.Ray(ray)?.Collider);
        // The mask has a bit per layer; this one leaves out layer 4, and with it the nearer
        // sphere.
        Assert.Equal(far, Engine.Physics.Ray(ray, layerMask: ~(1 << 4))?.Collider);
        // Starting at -5 the ray is outside the area, whose front lies at -2, so the trigger is
        // now hit first.
        Assert.Equal(around, Engine.Physics.Ray(ray with { Origin = new(0, 0, -5) })?.Collider);
        near.Enabled = false;
        Assert.Equal(far, Engine.Physics.Ray(ray)?.Collider);
    }

    /// <summary>
    /// The offsets lie just inside or outside contact, and the results fit a radius of 0.5, a box
    /// side of 1 and a capsule height of 2. A sphere at (0.9, 0.9) from a box is 0.4 away on both
    /// axes, about 0.57 in all, so it misses.
    /// </summary>
    public static TheoryData<ColliderShape, ColliderShape, Vector3, bool> Pairs => new()
    {
        { ColliderShape.Sphere, ColliderShape.Sphere, new(0.9f, 0, 0), true },
        { ColliderShape.Sphere, ColliderShape.Sphere, new(0.8f, 0.8f, 0), false },
        { ColliderShape.Sphere, ColliderShape.Box, new(0.9f, 0.4f, 0), true },
        { ColliderShape.Sphere, ColliderShape.Box, new(0.9f, 0.9f, 0), false },
        { ColliderShape.Capsule, ColliderShape.Box, new(0.9f, 1.1f, 0), true },
        { ColliderShape.Capsule, ColliderShape.Box, new(0.9f, 1.4f, 0), false },
        { ColliderShape.Capsule, ColliderShape.Capsule, new(0.9f, 1.9f, 0), false },
        { ColliderShape.Capsule, ColliderShape.Capsule, new(0, 1.9f, 0), true },
        { ColliderShape.Box, ColliderShape.Box, new(0.9f, 0.9f, 0.9f), true },
        { ColliderShape.Box, ColliderShape.Box, new(1.1f, 0, 0), false },
    };

    [Theory, MemberData(nameof(Pairs))]
    public void Overlaps_are_found_between_shapes_of_every_kind(ColliderShape first, ColliderShape second, Vector3 way, bool touches)
    {
        var (a, b) = (Make(first, Vector3.Zero), Make(second, way));
        Assert.Equal(touches, WorldShape.Overlap(a.WorldShape, b.WorldShape));
        // Swapping the two must not change the answer, whichever shape comes first.
        Assert.Equal(touches, WorldShape.Overlap(b.WorldShape, a.WorldShape));
    }

    [Fact]
    public void A_rotated_box_reaches_further_with_its_edge()
    {
        var box = Make(ColliderShape.Box, new(1.1f, 0, 0));
        var found = new List<Collider>();
        Engine.Physics.Sphere(Vector3.Zero, 0.5f, found);
        Assert.Empty(found);
        // With a side of 1 the box begins at 0.6, beyond the sphere's 0.5. Turned by 45 degrees,
        // its edge reaches 0.71 from the centre and so comes to about 0.39.
        box.Transform.WorldEuler = new(0, 45, 0);
        Engine.Physics.Sphere(Vector3.Zero, 0.5f, found);
        Assert.Equal([box], found);
    }

    [Fact]
    public void A_trigger_reports_each_enter_and_exit_once()
    {
        var area = new SceneObject("area").Add<Trigger>();
        // The listener sits on the trigger's own object. This is its live list, so later asserts
        // see new entries.
        var events = area.Object.Add<Listener>().Events;
        var hero = Make(ColliderShape.Capsule, new(5, 0, 0));
        // This box lies inside the area but isn't marked as Moving, and the empty list below shows
        // that it raises no event.
        Make(ColliderShape.Box, new(0.2f, 0, 0));
        hero.Moving = true;
        Host.Frame();
        Assert.Empty(events);
        hero.Transform.WorldPosition = Vector3.Zero;
        Host.Frame();
        Host.Frame();
        Assert.Equal(["+"], events);
        // Leaving by being switched off counts as an exit, and coming back as a new enter. The
        // same holds when the trigger itself is disabled and enabled.
        hero.Object.Active = false;
        Host.Frame();
        hero.Object.Active = true;
        Host.Frame();
        area.Enabled = false;
        Host.Frame();
        Host.Frame();
        Assert.Equal(["+", "-", "+", "-"], events);
        area.Enabled = true;
        Host.Frame();
        // Destroy takes effect at the end of the first frame, so the exit may need the second one
        // to be reported.
        hero.Object.Destroy();
        Host.Frame();
        Host.Frame();
        Assert.Equal(["+", "-", "+", "-", "+", "-"], events);
    }

    /// <summary>
    /// Size, radius and height keep their defaults unless the test sets them afterwards.
    /// </summary>
    private static Collider Make(ColliderShape shape, Vector3 place)
    {
        var collider = new SceneObject(shape.ToString()).Add<Collider>();
        collider.Shape = shape;
        collider.Transform.WorldPosition = place;
        return collider;
    }

    private sealed class Listener : Component, ITriggerEnter, ITriggerExit
    {
        public readonly List<string> Events = [];

        public void OnTriggerEnter(Collider other) => Events.Add("+");

        public void OnTriggerExit(Collider other) => Events.Add("-");
    }
}
