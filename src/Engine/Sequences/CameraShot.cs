namespace Engine;

/// <summary>The view of a virtual camera on a <see cref="CameraTrack"/>. The camera need not be switched on.</summary>
public sealed class CameraShot : ClipBehaviour
{
    /// <summary>By the name that the director has for it.</summary>
    public string Camera { get; set; } = "";
}
