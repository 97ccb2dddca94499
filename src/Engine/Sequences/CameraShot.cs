namespace Engine;

/// <summary>A clip on a <see cref="CameraTrack"/> that shows a virtual camera, which need not be enabled.</summary>
public sealed class CameraShot : ClipBehaviour
{
    /// <summary>The camera's name in the director's references.</summary>
    public string Camera { get; set; } = "";
}
