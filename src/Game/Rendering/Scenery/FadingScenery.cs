using Engine;

namespace Brask;

/// <summary>Makes the tall models below it fade when a camera comes too close.</summary>
public sealed class FadingScenery : Component
{
    public float MinHeight = 2.2f;

    protected override void OnStart()
    {
        List<Model> models = [];
        GetAllInChildren(models);
        foreach (var model in models.Where(model => model.Bounds.Max.Y >= MinHeight))
        {
            var bounds = model.Bounds.Transformed(model.Transform.ToLocal);
            var trigger = new SceneObject("FadeTrigger", model.Object) { Layer = GameLayers.Foreground }.Add<Collider>();
            // The model's bounds enclose spheres around its joints, which are far wider than a trunk or a column.
            (trigger.Shape, trigger.Center) = (ColliderShape.Capsule, bounds.Center);
            (trigger.Height, trigger.Radius) = (bounds.Size.Y, bounds.Size.Y / 8);
            model.Object.Add<EnvironmentAlphaController>();
        }
    }
}
