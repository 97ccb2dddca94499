namespace Brask.Gameplay.Combat;

/// <summary>Registers and plays the cinematics of a battle.</summary>
public sealed class SarvikNISManager(CombatGameManager gameManager)
{
    public CombatGameManager GameManager { get; } = gameManager;

    public bool IsPlayingNIS => false;

    public void Pause(bool isPaused)
    {
    }

    public void CleanUp()
    {
    }
}
