namespace Engine;

/// <summary>Modifies the pose of the virtual camera on its object once per frame, for example to shake it.</summary>
public abstract class CameraCorrection : Component
{
    protected internal abstract CameraPose Correct(CameraPose pose);
}
