using System.Numerics;

namespace Brask;

/// <summary>The directions of the character lights in a victory cinematic, as Euler angles relative to its camera.</summary>
public sealed class RenderGlobalsDefaultLightSetup
{
    public Vector3 CharacterDiffuseDirection;
    public Vector3 CharacterSpecularDirection;
    public Vector3 CharacterSecondDiffuseDirection;
}
