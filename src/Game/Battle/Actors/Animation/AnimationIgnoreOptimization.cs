using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Marks an object that the animation optimisation leaves alone.</summary>
public sealed class AnimationIgnoreOptimization : Component;
