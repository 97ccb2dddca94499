/*
 * Rebuilds a renderer's material list from remembered base materials each time the mode changes.
 * SwapMaterialsToMode captures the base set on first use, restores it, lays the awakened set over
 * it and then, in the front end, the front-end set. Starting from the base each time keeps one
 * look from leaking into the next.
 */
using Engine;

namespace Brask.Sarvik;

/// <summary>Swaps a renderer's materials between a hero's four looks: normal or awakened, in battle or in the front end.</summary>
public sealed class FEBaseMaterialValueOverride : Component
{
    private const string AwakenedMeshName = "Awakened_Mesh";

    private Material?[] baseMaterials = [];
    private Material?[] baseAwakenMaterials = [];

    public Mode currentMode;
    public Material?[] feMaterials = [];
    public Material?[] feAwakenMaterials = [];
    public SceneObject? AwakenedMesh;
    public float NormalIntensityOverride = 1;

    public enum Mode
    {
        Normal,
        Awaken,
        NormalFE,
        AwakenFE,
    }

    public static Mode GetMode(bool isAwakened, bool isFrontEnd) =>
        isFrontEnd ? isAwakened ? Mode.AwakenFE : Mode.NormalFE : isAwakened ? Mode.Awaken : Mode.Normal;

    public void SwapMaterialsToMode() => SwapMaterialsToMode(currentMode);

    public void SwapMaterialsToMode(Mode mode)
    {
        if (Get<Renderer>() is not { } renderer)
            return;
        // Must happen before the first swap; captured later, the swapped materials would pass for
        // the base ones.
        if (baseMaterials.Length == 0)
            InitMaterial();
        currentMode = mode;
        ShowAwakenedMesh(mode is Mode.Awaken or Mode.AwakenFE);
        SwapMaterials(renderer, mode switch
        {
            Mode.AwakenFE when feAwakenMaterials.Length > 0 => feAwakenMaterials,
            Mode.Awaken or Mode.AwakenFE => baseAwakenMaterials,
            _ => [],
        }, skipBaseMaterials: false);
        // Goes on top of the result so far. If "body" has already become "body_awk", a front-end
        // "body_fe" no longer matches that slot, because its name does not contain "body_awk".
        if (mode is Mode.NormalFE or Mode.AwakenFE)
            SwapMaterials(renderer, feMaterials, skipBaseMaterials: true);
        Get<HueShiftProcessor>()?.TriggerHueShiftVectors();
    }

    public void InitMaterial()
    {
        baseMaterials = [.. Get<Renderer>()?.SharedMaterials ?? []];
        // A copy, so clearing this array in OnDestroy leaves the helper's own array untouched.
        baseAwakenMaterials = [.. Get<AwakenedMaterialHelper>()?.Materials ?? []];
    }

    public void ShowAwakenedMesh(bool show)
    {
        // The search starts at the parent to reach sibling meshes, and includes inactive objects
        // because an earlier call may have hidden the mesh.
        AwakenedMesh = AwakenedMesh.Live() ?? (Object.Parent ?? Object).FindDescendant(AwakenedMeshName, inactive: true);
        AwakenedMesh?.Active = show;
    }

    /// <summary>Each material of the set replaces the first one whose name is part of its own.</summary>
    public void SwapMaterials(Renderer renderer, Material?[] set, bool skipBaseMaterials)
    {
        if (!skipBaseMaterials)
            renderer.SharedMaterials = [.. baseMaterials];
        SarvikCharacterUtility.ReplaceMaterials(renderer, set, (own, replacement) => replacement.Contains(own));
    }

    protected override void OnDestroy()
    {
        foreach (var set in (Material?[][])[baseMaterials, baseAwakenMaterials, feMaterials, feAwakenMaterials])
            Array.Clear(set);
    }
}
