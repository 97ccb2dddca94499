using Brask.Gameplay.Combat;
using Engine;
using static Brask.Pellam.ExecutorSystem.ECExecutorData;

namespace Brask.Pellam.ExecutorSystem;

// Finding the objects that an effect plays on.
public sealed partial class ECExecutor
{
    // Misses are remembered too.
    private readonly Dictionary<string, SceneObject?> layoutObjectMap = [];

    // By the target's id.
    private readonly Dictionary<int, SceneObject> targetProxyMap = [];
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
        TargetObject.CameraTargetGroup => OneOrNone(SarvikCameraManager.Instance?.TargetGroup?.Object ?? Scenes.Find("TargetGroup")),
        TargetObject.TargetProxy when request?.target is { } target => [PlaceProxy(target)],
        _ => [],
    };

    private static SceneObject?[] OneOrNone(SceneObject? found) => found == null ? [] : [found];

    private static SceneObject?[] GetSourceTeam(ExecutableDataInstance? request, ECExecutorData data)
    {
        if (request?.source == null)
            LogManager.LogError($"[Executor] EC Executor missing Source for event={request} EcData={data}");
        return [.. ExecutorUtils.GetTeamOf(request?.source)];
    }

    private SceneObject? FindInLayout(ECExecutorData data)
    {
        string name = data.targetObjectName;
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

    private SceneObject PlaceProxy(SceneObject target)
    {
        var proxy = targetProxyMap[target.Id] = targetProxyMap.GetValueOrDefault(target.Id).Live() ?? new("fr_ec_proxy_" + target.Name);
        proxy.Transform.WorldPosition = target.Transform.WorldPosition;
        return proxy;
    }
}
