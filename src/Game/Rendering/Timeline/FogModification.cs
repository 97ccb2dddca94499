/*
 * Carries fog values in mutable fields, which the timeline code overwrites in place.
 */
using System.Numerics;
using Engine;

namespace Brask;

public sealed record FogModification
{
    public Color color;
    public Vector2 nearFar;
    public Vector2 topBottom;
}
