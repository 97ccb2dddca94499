using Brask.Gameplay.Combat;
using Engine;

namespace Brask;

/// <summary>Points the virtual camera on its object at targets that are chosen by their role in a skill or cinematic.</summary>
public sealed class SarvikVirtualCameraExtension : Component
{
    public enum CameraTargetType
    {
        None = 0,
        TargetGroup = 2,
        SourceAgent = 3,
        DestinationAgent = 4,
        SourceAgentBone = 5,
        DestinationAgentBone = 6,
        SourceAgentTargetBone = 7,
        DestinationAgentTargetBone = 8,
    }

    private const string TargetBone = "target";

    public bool setupOnEnable;
    public CameraTargetType lookAtCameraTarget;
    public CameraTargetType followAtCameraTarget;

    /// <summary>Replaces the source.</summary>
    public SceneObject? customSourceTarget;

    /// <summary>The bone's name, for the target types that take one.</summary>
    public string LookAtTargetId = "";

    public string FollowAtTargetId = "";

    public VirtualCamera? VirtualCamera => Get<VirtualCamera>();

    /// <summary>The battle's target group, or outside battles the scene object of that name.</summary>
    public static SceneObject? FindTargetGroup() =>
        SarvikCameraManager.Instance?.TargetGroup?.Object ?? Scenes.Find(SarvikCameraManager.TargetGroupName);

    /// <summary>A target that can't be found stays as it is.</summary>
    public void SetLookAndFollow(VirtualCamera? camera, SceneObject? source, SceneObject? destination)
    {
        if (camera == null)
            return;
        source = customSourceTarget ?? source;
        camera.LookAt = FindTarget(lookAtCameraTarget, LookAtTargetId, source, destination)?.Transform ?? camera.LookAt;
        camera.Follow = followAtCameraTarget == lookAtCameraTarget && FollowAtTargetId == LookAtTargetId
            ? camera.LookAt
            : FindTarget(followAtCameraTarget, FollowAtTargetId, source, destination)?.Transform ?? camera.Follow;
    }

    protected override void OnEnable()
    {
        if (VirtualCamera == null)
        {
            Log.Error($"{this} needs a virtual camera on its object");
            Enabled = false;
        }
        else if (setupOnEnable)
        {
            SetLookAndFollow(VirtualCamera, null, null);
        }
    }

    private static SceneObject? FindTarget(CameraTargetType type, string bone, SceneObject? source, SceneObject? destination) => type switch
    {
        CameraTargetType.TargetGroup => FindTargetGroup(),
        CameraTargetType.SourceAgent => source,
        CameraTargetType.DestinationAgent => destination,
        CameraTargetType.SourceAgentBone => FindBone(source, bone),
        CameraTargetType.DestinationAgentBone => FindBone(destination, bone),
        CameraTargetType.SourceAgentTargetBone => FindBone(source, TargetBone),
        CameraTargetType.DestinationAgentTargetBone => FindBone(destination, TargetBone),
        _ => null,
    };

    private static SceneObject? FindBone(SceneObject? character, string name) => character?.FindDescendant(name) ?? character?.FindDescendant(TargetBone);
}
