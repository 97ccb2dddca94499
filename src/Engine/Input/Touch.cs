/*
 * Describes a finger by its id, place, movement and current phase.
 */
using System.Numerics;

namespace Engine;

public enum TouchPhase
{
    Began, Moved, Stationary, Ended,
}

/// <summary>One finger this frame.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);
