using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Marks a battle template for the sandbox. The sandbox's rules are the simulation's.</summary>
public sealed class CombatSandboxManager : Component;
