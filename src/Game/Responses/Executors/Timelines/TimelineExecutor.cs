/*
 * Execute finds a director, either the live one in the data or a fresh copy from the bundle, and
 * prepares it with the timeline manager under its object's name. It then plays it by that same
 * name, so preparing has to come first. GetTarget chooses the object handed over as target; the
 * proxy choice places a marker that stays in targetProxyMap until CleanUp.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Hands timelines to the battle's timeline manager, with the objects that their cameras look at.</summary>
public sealed class TimelineExecutor : IExecutable
{
    public const string AssetBundleName = "Cinematics_Bundle/";

    private readonly TargetProxies targetProxyMap = new("fr_tl_proxy_");

    public bool CanRunData(ExecutableData data) => data is TimelineExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        if (executableData is not TimelineExecutorData data)
        {
            LogManager.LogError($"[FirstResponder] ExecutableData is not a TimelineRunnerData type! Instance: {dataInstance}, Data: {executableData}");
            return;
        }
        // The manager is checked first, so without one no template is loaded or copied. A
        // destroyed timelineObject counts as missing and falls back to the bundle.
        if (SarvikTimelineManager.Instance is not { } timelines || (data.timelineObject.Live() ?? InstantiateTimeline(dataInstance, data)) is not { } director)
            return;
        bool keepsLastCamera = dataInstance is TimelineExecutableDataInstance { IsLastCameraPrioritized: true };
        timelines.PrepareTimelineForTargets(director.Object.Name, director, GetTarget(dataInstance, data), dataInstance?.source, keepsLastCamera);
        timelines.PlayTimeline(director.Object.Name);
    }

    public void CleanUp() => targetProxyMap.Clear();

    private static Director? InstantiateTimeline(ExecutableDataInstance? request, TimelineExecutorData data)
    {
        string id = AssetBundleName + data.timelineName + AssetId.TemplateExtension;
        // The template is checked before it is copied, so a missing or unsuitable one leaves no
        // stray object in the scene.
        if (AssetManager.Instance?.LoadOptionalTemplate(id, AssetManager.AssetStorage.PERMANENT) is not { } template)
            LogManager.LogError($"[Executor] TimelineExecutor: Missing timeline asset in bundles! Instance: {request}, Data: {data}, BundleId: {id}");
        else if (template.Get<Director>() == null)
            ExecutorUtils.LogError("TimelineExecutor: Missing PlayableDirector component!", request, data);
        else
            return template.Copy().Get<Director>();
        return null;
    }

    /// <summary>
    /// Null when the request, or the unit asked for, is missing.
    /// </summary>
    private SceneObject? GetTarget(ExecutableDataInstance? request, TimelineExecutorData data) => data.targetObject switch
    {
        TimelineExecutorData.TargetObject.TargetAgent => request?.target,
        TimelineExecutorData.TargetObject.SourceAgent => request?.source,
        TimelineExecutorData.TargetObject.CameraTargetGroup => SarvikVirtualCameraExtension.FindTargetGroup(),
        TimelineExecutorData.TargetObject.TargetProxy when request?.target is { } target => targetProxyMap.Place(target),
        _ => null,
    };
}
