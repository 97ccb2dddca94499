/*
 * Checks where renderers inside a canvas are placed in the drawing order. One frame is run first,
 * then the sort keys of both canvases and of the two renderers between them are compared for the
 * same camera.
 */
namespace Engine.Tests.Cameras;

public sealed class RenderersInCanvasTests : HeadlessTest
{
    [Fact]
    public void Renderers_in_a_canvas_are_drawn_over_its_graphics_and_below_higher_canvases()
    {
        var camera = new SceneObject("eye").Add<Camera>();
        var canvas = new SceneObject("canvas", rect: true).Add<Canvas>();
        canvas.Camera = camera;
        canvas.SortOrder = 3;
        canvas.Object.Add<Image>();
        var raised = new SceneObject("raised", canvas.Object).Add<Canvas>();
        (raised.OverrideSorting, raised.SortOrder) = (true, 4);
        raised.Object.Add<Image>();
        var box = new SceneObject("box", canvas.Object).Add<MeshRenderer>();
        var light = new SceneObject("light", canvas.Object).Add<Flare>();
        box.Transform.LocalScale = light.Transform.LocalScale = new(50);
        Host.Frame();

        var runs = Canvases.InOrder();
        DrawSortKey[] places = [Place(runs[0]), Place(box), Place(light), Place(runs[1])];
        // The keys are listed in the expected order, from the lower canvas through box and light
        // to the raised one, so sorting them must change nothing.
        Assert.Equal(places.Order(), places);

        canvas.Enabled = false;
        // Without its canvas enabled, a renderer has no key and isn't drawn at all.
        Assert.Null(((IDrawable)box).GetSortKey(camera));
        DrawSortKey Place(IDrawable thing) => thing.GetSortKey(camera)!.Value;
    }
}
