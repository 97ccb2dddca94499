using Engine;

namespace Brask;

/// <summary>Points a cinematic's virtual camera at the characters of a skill.</summary>
public sealed class SarvikVirtualCameraExtension : Component
{
    public VirtualCamera? VirtualCamera => Get<VirtualCamera>();

    public void SetLookAndFollow(VirtualCamera? camera, SceneObject? source, SceneObject? target)
    {
        camera?.Follow = source?.Transform;
        camera?.LookAt = (target ?? source)?.Transform;
    }
}
