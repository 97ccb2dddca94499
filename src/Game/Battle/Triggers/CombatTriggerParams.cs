using Brask.Pellam.TriggerSystem;

namespace Brask.Gameplay.Combat.TriggerSystem;

public sealed class CombatTriggerParams : TriggerParams
{
    /// <summary>The hero who set the trigger off.</summary>
    public CombatActor? actor;
}
