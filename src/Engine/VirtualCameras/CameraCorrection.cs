namespace Engine;

/// <summary>Changes what the virtual camera on its object shows, once a frame: a shake, for one.</summary>
public abstract class CameraCorrection : Component
{
    protected internal abstract CameraPose Correct(CameraPose pose);
}
