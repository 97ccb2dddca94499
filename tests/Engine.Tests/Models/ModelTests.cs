using System.Numerics;

namespace Engine.Tests.Models;

public sealed class ModelTests : HeadlessTest
{
    public ModelTests() => Engine.Assets.Install(RepositoryFiles.ContentFolder);

    [Fact]
    public void A_model_stands_in_the_scene_with_its_joints_as_objects()
    {
        var model = Stand("figures/heroes/runa");
        var hand = model.Object.FindBelow("handL")!;
        // Left of a figure that faces +z is −x.
        Assert.True(hand.Transform.WorldPosition.X < -0.2f);
        Assert.Equal(hand, model.Object.FindBelow("main")!.Parent);
        Assert.InRange(model.Bounds.Size.Y, 1.5f, 3);

        var copy = model.Object.Copy().Get<Model>()!;
        copy.Object.FindBelow("handL")!.Transform.WorldPosition += new Vector3(0, 5, 0);
        Assert.True(copy.Bounds.Max.Y > model.Bounds.Max.Y + 3);
    }

    private static Model Stand(string figure)
    {
        var model = new SceneObject("figure").Add<Model>();
        model.Source = Engine.Assets.Load<Figure>(figure);
        return model;
    }
}
