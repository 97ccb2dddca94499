using Engine;

namespace Brask.Sarvik;

/// <summary>Holds the awakened materials of the renderer on its object.</summary>
public sealed class AwakenedMaterialHelper : Component
{
    public Material?[] Materials = [];

    protected override void OnDestroy() => Array.Clear(Materials);
}
