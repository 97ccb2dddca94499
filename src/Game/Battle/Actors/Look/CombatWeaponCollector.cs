using Brask.Pellam;
using Brask.Sarvik;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Registers its children as weapon variants. Those whose name ends in "_awk" are the awakened ones.</summary>
public sealed class CombatWeaponCollector : Component
{
    protected override void OnCreate()
    {
        if (GetInParents<CombatWeaponModelManager>() is not { } manager)
        {
            LogManager.Log($"Unable to register weapons for {Object.Path.TrimStart('/').Split('/')[0]} as weapon manager not found!");
            return;
        }
        foreach (var weapon in Object.Children)
        {
            weapon.Get<FEWeaponMaterialValueOverride>()?.InitAndSwapMaterial();
            manager.RegisterWeapon(weapon, isAwakened: weapon.Name.EndsWith("_awk", StringComparison.OrdinalIgnoreCase));
        }
    }
}
