using System.Numerics;

namespace Engine;

/// <summary>A queued input event.</summary>
/// <param name="Code">The key, button, finger or character.</param>
internal readonly record struct InputEvent(InputEvent.Kind Type, int Code = 0, Vector2 Position = default)
{
    public enum Kind
    {
        Move, Press, Release, Scroll, KeyDown, KeyRepeat, KeyUp, Type, Touch, Lift,
    }
}
