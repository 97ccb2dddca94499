using Engine;

namespace Brask.Sarvik;

/// <summary>Writes the object's world position into a material every frame.</summary>
public sealed class SendObjectPosToMaterial : Component
{
    public Material? targetMaterial;
    public string materialGlobalName = "_ObjectPos";

    protected override void OnFrame() => targetMaterial?.Set(materialGlobalName, Transform.WorldPosition);
}
