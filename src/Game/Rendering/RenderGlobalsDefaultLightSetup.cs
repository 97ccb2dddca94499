using System.Numerics;

/// <summary>The default directions of the lights on characters, as Euler angles in degrees.</summary>
public sealed class RenderGlobalsDefaultLightSetup
{
    public Vector3 CharacterDiffuseDirection;
    public Vector3 CharacterSpecularDirection;
    public Vector3 CharacterSecondDiffuseDirection;
}
