/*
 * Holds the light probe multiplier in a mutable field, overwritten in place during blending.
 */
namespace Brask;

public sealed record LightProbesModification
{
    public float Multiplier;
}
