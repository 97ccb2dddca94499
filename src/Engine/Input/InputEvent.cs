using System.Numerics;

namespace Engine;

/// <summary>One thing that the player did, waiting for its frame.</summary>
/// <param name="Number">The key, button, finger or character.</param>
internal readonly record struct InputEvent(InputEvent.Kind What, int Number = 0, Vector2 Place = default)
{
    public enum Kind
    {
        Move, Press, Release, Scroll, KeyDown, KeyRepeat, KeyUp, Type, Touch, Lift,
    }
}
