using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik;

/// <summary>Sets the look of a character instance, in battle and in menus.</summary>
public static class SarvikCharacterUtility
{
    private const string AwakenedSuffix = "_awk";

    internal static bool IsInHub => GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.HubMode;

    public static void SetAwakened(SceneObject? instance, bool isAwakened)
    {
        if (instance.Live() is not { } character)
            return;
        character.Get<CombatWeaponModelManager>()?.InitWeaponModel(isAwakened);
        foreach (var model in GetModels(character))
        {
            if (model.Awakened != isAwakened)
                model.Awakened = isAwakened;
            if (model.Get<FEBaseMaterialValueOverride>() is { } materials)
            {
                if (GameModeManager.Instance != null)
                    materials.SwapMaterialsToMode(FEBaseMaterialValueOverride.GetMode(isAwakened, IsInHub));
            }
            else if (isAwakened && model.Get<AwakenedMaterialHelper>() is { } helper)
            {
                ReplaceMaterials(model, helper.Materials, (own, awakened) => awakened.StartsWith(own + AwakenedSuffix, StringComparison.OrdinalIgnoreCase));
            }
        }
    }

    /// <summary>Gives the character's effects and its erosion the colours of an affinity.</summary>
    public static void SetAffinity(SceneObject instance, SimMercenaryData.AffinityTypes affinity)
    {
        foreach (var model in GetModels(instance))
            model.GetOrAdd<ErosionMaterialOverride>().SetAffinity(affinity);
    }

    public static List<Model> GetModels(SceneObject instance)
    {
        var models = new List<Model>();
        instance.GetAllInChildren(models);
        return models;
    }

    /// <summary>Each material of the set replaces the first material of the renderer that it matches.</summary>
    /// <param name="matches">Takes the name of the renderer's material and the name of the replacement.</param>
    internal static void ReplaceMaterials(Renderer renderer, IEnumerable<Material?> set, Func<string, string, bool> matches)
    {
        Material?[] materials = [.. renderer.SharedMaterials];
        foreach (var replacement in set.OfType<Material>())
            if (Array.FindIndex(materials, own => own != null && matches(own.Name, replacement.Name)) is >= 0 and int slot)
                materials[slot] = replacement;
        if (!materials.SequenceEqual(renderer.SharedMaterials))
            renderer.SharedMaterials = materials;
    }
}
