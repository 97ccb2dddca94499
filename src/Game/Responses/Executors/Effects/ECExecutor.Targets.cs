/*
 * Turns an action's targetObject setting into the list of objects on which Execute stops and plays
 * effects. Agents and teams come from the request, while layout objects, the origin and the
 * proxies rely on state that is kept between calls until CleanUp. An empty list makes Execute do
 * nothing, whereas a null entry is still passed on when an effect is played.
 */
using Brask.Gameplay.Combat;
using Engine;
using static Brask.Pellam.ExecutorSystem.ECExecutorData;

namespace Brask.Pellam.ExecutorSystem;

// Finding the objects that an effect plays on.
public sealed partial class ECExecutor
{
    // Misses are remembered too.
    private readonly Dictionary<string, SceneObject?> layoutObjectMap = [];

    private readonly TargetProxies targetProxyMap = new("fr_ec_proxy_");
    /// <summary>
    /// Kept between calls so that a loop started at the origin can later be stopped under the same
    /// target id.
    /// </summary>
    private SceneObject? zeroZeroZero;

    /// <summary>A missing target or source is returned as null, for the effect manager to report.</summary>
    internal SceneObject?[] GetTargets(ExecutableDataInstance? request, ECExecutorData data) => data.targetObject switch
    {
        TargetObject.TargetAgent => [request?.target],
        TargetObject.SourceAgent => [request?.source],
        TargetObject.TargetAgentTeam => [.. ExecutorUtils.GetTeamOf(request?.target)],
        TargetObject.SourceAgentTeam => GetSourceTeam(request, data),
        TargetObject.Layout => OneOrNone(FindInLayout(data)),
        TargetObject.ZeroZeroZero => [zeroZeroZero = zeroZeroZero.Live() ?? new("ec_target_ZeroZeroZero")],
        TargetObject.CameraTargetGroup => OneOrNone(SarvikVirtualCameraExtension.FindTargetGroup()),
        TargetObject.TargetProxy when request?.target is { } target => [targetProxyMap.Place(target)],
        _ => [],
    };

    /// <summary>
    /// Turns a miss into an empty list, so that no null entry is passed on for these kinds of
    /// target.
    /// </summary>
    private static SceneObject?[] OneOrNone(SceneObject? found) => found == null ? [] : [found];

    private static SceneObject?[] GetSourceTeam(ExecutableDataInstance? request, ECExecutorData data)
    {
        // Only reports the missing source; the team lookup still runs and decides the result.
        if (request?.source == null)
            LogManager.LogError($"[Executor] EC Executor missing Source for event={request} EcData={data}");
        return [.. ExecutorUtils.GetTeamOf(request?.source)];
    }

    /// <summary>
    /// Looks a name up once and then answers from the map. A remembered miss stays a miss until
    /// CleanUp, even if an object of that name appears later.
    /// </summary>
    private SceneObject? FindInLayout(ECExecutorData data)
    {
        string name = data.targetObjectName;
        // Refused before the lookup, so an empty name never enters the map.
        if (name.Length == 0)
        {
            LogManager.LogError("[FExecutor] EC Executor missing TargetObjectName! EcData: " + data);
            return null;
        }
        // A destroyed object belonged to an earlier room's layout.
        if (!layoutObjectMap.TryGetValue(name, out var found) || found is { Destroyed: true })
            layoutObjectMap[name] = found = Utils.FindSceneObject(name, CombatDungeonManager.Instance?.LayoutInstance, true, true);
        return found;
    }
}
