/*
 * Carries HUD executor data on a scene component and hands out that same instance.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Gameplay.Combat;

public sealed class HUDExecutorBehaviour : Component, IExecutableDataProvider
{
    public HUDExecutorData data = new();

    public ExecutableData GetData() => data;
}
