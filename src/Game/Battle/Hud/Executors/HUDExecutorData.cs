using Brask.Pellam.ExecutorSystem;

namespace Brask.Gameplay.Combat;

/// <summary>Lets a cinematic or a trigger switch the HUD, the automatic movement and the player's input.</summary>
public record HUDExecutorData : ExecutableData
{
    public ActivationModification hudVisibility;
    public ActivationModification autoMove;
    public ActivationModification allowInput;
}
