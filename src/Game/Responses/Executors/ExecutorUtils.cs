/*
 * Stateless helpers for executors: one turns an activation mode into an on or off value, one gives
 * errors a common format and one looks up a team. InstancePrevValue is an OR: a request with
 * isActive false and a prevValue of true gives true. The team lookup gives an empty sequence when
 * the unit has no actor or agent, or when there is no actor manager.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Pellam.ExecutorSystem;

public static class ExecutorUtils
{
    /// <summary>Without a request, the modes that read it keep the current value.</summary>
    public static bool ResolveActivationModification(
        bool currentValue, ActivationModification modification, ExecutableDataInstance? dataInstance, bool prevValue) => modification switch
        {
            ActivationModification.Enable => true,
            ActivationModification.Disable => false,
            ActivationModification.Invert => !currentValue,
            ActivationModification.PreviousValue => prevValue,
            ActivationModification.Instance when dataInstance != null => dataInstance.isActive,
            ActivationModification.InstanceInvert when dataInstance != null => !dataInstance.isActive,
            ActivationModification.InstancePrevValue when dataInstance != null => dataInstance.isActive || prevValue,
            _ => currentValue,
        };

    /// <summary>
    /// Both records enter the text through their ToString; a null request prints as nothing.
    /// </summary>
    internal static void LogError(string problem, ExecutableDataInstance? dataInstance, ExecutableData data) =>
        LogManager.LogError($"[Executor] {problem} Instance: {dataInstance}, Data: {data}");

    /// <summary>The objects of all units on that unit's team, itself included.</summary>
    internal static IEnumerable<SceneObject> GetTeamOf(SceneObject? unit) =>
        unit?.Get<CombatActor>()?.Agent is { } agent && CombatActorManager.Instance is { } actors
            ? actors.GetAllActorsByTeam(agent.Registers.Team).Select(static actor => actor.Object)
            : [];
}
