using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Shows the weapon variants of a character that match its awakened state.</summary>
public sealed class CombatWeaponModelManager : Component
{
    private readonly List<CombatWeaponModel> weapons = [];

    /// <summary>In the game a variant stays hidden until the hero's look is set; a preview shows the normal ones.</summary>
    public void RegisterWeapon(SceneObject weapon, bool isAwakened)
    {
        weapons.Add(new(weapon, isAwakened));
        if (BraskBootParams.HasAppLaunched)
            weapon.Active = false;
        else if (!isAwakened)
            weapon.Active = true;
    }

    /// <summary>An awakened hero without an awakened weapon keeps the normal one.</summary>
    public void InitWeaponModel(bool characterIsAwakened)
    {
        bool showAwakened = characterIsAwakened && weapons.Exists(weapon => weapon.IsAwakened);
        foreach (var weapon in weapons)
            weapon.Go.Active = weapon.IsActive = weapon.IsAwakened == showAwakened;
    }

    public void Show(bool isShown)
    {
        foreach (var weapon in weapons)
            if (weapon.IsActive)
                weapon.Go.Active = isShown;
    }

    private sealed record CombatWeaponModel(SceneObject Go, bool IsAwakened)
    {
        public bool IsActive { get; set; }
    }
}
