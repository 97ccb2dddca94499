using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Builds a lamp from a figure and the materials that make its kind.</summary>
public sealed class GachaContainer : Component
{
    public SceneObject? gachaMain;
    public List<Material> mats = [];
    public bool appliedMaterials;

    protected override void OnStart()
    {
        if (appliedMaterials || gachaMain == null || mats.Count == 0)
            return;
        var figure = gachaMain.Copy(Object);
        figure.Transform.LocalPosition = default;
        if (figure.GetInChildren<Model>() is { } model && model.SharedMaterials.Length == mats.Count)
            model.SharedMaterials = [.. mats];
        appliedMaterials = true;
    }
}
