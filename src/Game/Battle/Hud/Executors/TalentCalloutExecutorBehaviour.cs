/*
 * Carries talent callout executor data on a scene component and hands out that same instance.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Gameplay.Combat;

public sealed class TalentCalloutExecutorBehaviour : Component, IExecutableDataProvider
{
    public TalentCalloutExecutorData data = new();

    public ExecutableData GetData() => data;
}
