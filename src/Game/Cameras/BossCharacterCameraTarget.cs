namespace Brask.Sarvik.Cameras;

/// <summary>Changes the battle camera while this boss is in the fight. Each value counts only with its switch.</summary>
public sealed class BossCharacterCameraTarget : CharacterCameraTarget
{
    public bool useGameRadius;
    public float gameRadius = 1;
    public bool useGameCameraAngle;
    public float gameCameraAngle;
    public bool useGameCameraHeight;

    /// <summary>The leader's position on the screen, from 0 (bottom) to 1 (top).</summary>
    public float gameCameraHeight = 0.53f;

    public bool useFOV;
    public float FOV = 40;
    public bool useMaxDistance;
    public float maxDistance = 20;
}
