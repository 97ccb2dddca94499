/*
 * Stands figures in a scene and checks that the joints of a Model become scene objects which can
 * be found by name, posed, copied and hung with other things. The constructor installs the
 * repository's content, from which Stand loads a figure into a new object; the test of the
 * templates writes files of its own and installs those afterwards. Setting Source, Pose or
 * Awakened takes effect at once, so the tests read the joints without running a frame.
 */
using System.Numerics;

namespace Engine.Tests.Models;

public sealed class ModelTests : ContentTest
{
    public ModelTests() => Engine.Assets.Install(RepositoryFiles.ContentFolder);

    [Fact]
    public void A_model_stands_in_the_scene_with_its_joints_as_objects()
    {
        var model = Stand("heroes/runa");
        var hand = model.Object.FindDescendant("handL")!;
        // Left of a figure that faces +z is −x.
        Assert.True(hand.Transform.WorldPosition.X < -0.2f);
        Assert.Equal(hand, model.Object.FindDescendant("main")!.Parent);
        Assert.InRange(model.Bounds.Size.Y, 1.5f, 3);

        var copy = model.Object.Copy().Get<Model>()!;
        // Moving a hand of the copy by 5 must stretch the copy's bounds and leave the original's
        // alone, so the copy has joints of its own and its bounds follow them.
        copy.Object.FindDescendant("handL")!.Transform.WorldPosition += new Vector3(0, 5, 0);
        Assert.True(copy.Bounds.Max.Y > model.Bounds.Max.Y + 3);
    }

    /// <summary>Bones and skin agree when joints that stand as they were drawn leave every vertex where it is.</summary>
    [Fact]
    public void In_the_neutral_pose_no_joint_moves_the_mesh()
    {
        foreach (string id in ((string[])["heroes", "foes", "bosses", "props", "arms", "grounds"]).SelectMany(folder => Engine.Assets.List("figures/" + folder))
            .Where(id => !id.EndsWith(".md")))
        {
            // The listed ids begin with figures/, which Stand adds itself: figures/heroes/runa
            // becomes heroes/runa.
            var model = Stand(id["figures/".Length..]);
            model.Pose = "neutral";
            Assert.InRange(model.Joints.Count, 1, FigureMesh.MAX_JOINTS);
            for (int i = 0; i < model.Joints.Count; i++)
            {
                // The inverse bind pose takes a vertex into the space of its joint and ToWorld
                // takes it back out. The figure stands at the origin, so for a joint that stands
                // as drawn the two cancel out.
                var move = model.Figure!.InverseBindPose[i] * model.Joints[i].ToWorld;
                foreach (var corner in (Vector3[])[default, Vector3.One, new(1, 0, -1)])
                    Assert.True(Vector3.Distance(corner, Vector3.Transform(corner, move)) < 0.001f, $"{id}: {model.Joints[i].Object.Name} moves {corner}");
            }
            model.Object.DestroyNow();
        }
    }

    [Fact]
    public void Poses_turn_joints_in_the_authored_axes()
    {
        var chest = Stand("props/chest");
        var lid = chest.Object.FindDescendant("lid")!.Transform;
        chest.Pose = "open";
        // The hinge is at the back: what lay in front goes up.
        Assert.True(lid.PointToWorld(Vector3.UnitZ).Y > lid.WorldPosition.Y + 0.9f);
        chest.Pose = null;
        Assert.Equal(lid.WorldPosition.Y, lid.PointToWorld(Vector3.UnitZ).Y, 0.001f);

        // What turns the left leaf out turns the right one the other way.
        var gate = Stand("props/gate");
        gate.Pose = "open";
        var (left, right) = (gate.Object.FindDescendant("leafL")!.Transform, gate.Object.FindDescendant("leafR")!.Transform);
        Assert.Equal(left.Forward.X, -right.Forward.X, 0.001f);
        Assert.Throws<FormatException>(() => gate.Pose = "opne");
    }

    [Fact]
    public void What_hangs_on_a_joint_stays_when_the_hero_awakens()
    {
        var model = Stand("heroes/eskil");
        var hand = model.Object.FindDescendant("handR")!;
        var lantern = new SceneObject("lantern", hand);
        int before = model.Figure!.Mesh.IndexCount;
        // A joint that the awakened figure also has stays the same object, so what hangs on it
        // stays too. A source without such a joint takes it away, as the crate does below.
        model.Awakened = true;
        Assert.True(model.Figure.Mesh.IndexCount > before);
        Assert.Same(hand, model.Object.FindDescendant("handR"));
        Assert.Same(lantern, model.Object.FindDescendant("lantern"));

        model.Source = Engine.Assets.Load<Figure>("figures/props/crate");
        Assert.Null(model.Object.FindDescendant("handR"));
    }

    [Fact]
    public void Templates_hang_things_on_joints_and_every_copy_has_its_own()
    {
        Write("library/rig.json", """{"prop":{"joints":[["root",null,[0,0,0]],["arm","root",[1,2,0]]]}}""");
        Write("library/things/post.json", """{"rig":"prop","solids":[{"loft":[[0,0,0,1],[0,2,0,1]]}]}""");
        Write("stone.xml", """<Material lit="#FFFFFF00"/>""");
        Write("post.xml", """<Model SharedMaterials="stone" Source="library/things/post"><Node name="lamp" joint="arm" pos="0 1 0"/></Model>""");
        Install();
        var template = Engine.Assets.Load<SceneObject>("post")!;
        var (first, second) = (template.Copy(), template.Copy());
        second.FindDescendant("arm")!.Transform.LocalPosition = new(0, 9, 0);
        // The arm is authored at x = 1 but stands at −1, as x is mirrored in the scene; the lamp
        // sits 1 above its height of 2. Setting the arm's position in the second copy leaves the
        // first alone.
        Assert.Equal(new(-1, 3, 0), first.FindDescendant("lamp")!.Transform.WorldPosition);
        Assert.Equal(new(0, 10, 0), second.FindDescendant("lamp")!.Transform.WorldPosition);
        Assert.Equal("stone", Assert.Single(second.Get<Model>()!.SharedMaterials)!.Name);

        // A pose that doesn't exist throws when set in code, but a template with one still loads
        // and only logs the error.
        Write("bent.xml", """<Model Source="library/things/post" Pose="bent"/>""");
        Install();
        Assert.NotNull(Engine.Assets.Load<SceneObject>("bent"));
        Assert.Contains("no pose 'bent'", Assert.Single(Errors));
    }

    private static Model Stand(string figure)
    {
        var model = new SceneObject("figure").Add<Model>();
        model.Source = Engine.Assets.Load<Figure>("figures/" + figure);
        return model;
    }
}
