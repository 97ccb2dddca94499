/*
 * Defines what a joystick listener must handle: a 2D direction, a tapped 3D point and the input's
 * end.
 */
using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The joystick.</summary>
public sealed class CombatHudMoveController : Component
{
    public interface ICombatHudMoveControllerListener
    {
        void OnJoystickInput(Vector2 direction);

        void OnTapInput(Vector3 point);

        void OnEndJoystickInput();
    }
}
