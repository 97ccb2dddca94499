using Engine;

namespace Brask.Sarvik;

/// <summary>Gives a weapon its front-end material while the game is in the hub.</summary>
public sealed class FEWeaponMaterialValueOverride : Component
{
    public Material? feMaterial;

    public void InitAndSwapMaterial()
    {
        if (feMaterial != null && SarvikCharacterUtility.IsInHub)
            Get<Renderer>()?.SharedMaterials = [feMaterial];
    }
}
