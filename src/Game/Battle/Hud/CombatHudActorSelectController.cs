/*
 * An empty component that carries the listener interface through which a selected object is handed
 * on.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Reports taps on characters.</summary>
public sealed class CombatHudActorSelectController : Component
{
    public interface ICombatHudActorSelectControllerListener
    {
        void OnActorSelect(SceneObject selected);
    }
}
