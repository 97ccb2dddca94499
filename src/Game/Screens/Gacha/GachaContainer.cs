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
        if (gachaMain.Copy(Object).GetInChildren<Model>() is { } model && model.SharedMaterials.Length == mats.Count)
            model.SharedMaterials = [.. mats];
        appliedMaterials = true;
    }
}
