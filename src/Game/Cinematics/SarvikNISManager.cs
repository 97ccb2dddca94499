namespace Brask.Gameplay.Combat;

/// <summary>Registers and plays the cinematics of a battle.</summary>
public sealed class SarvikNISManager(CombatGameManager gameManager)
{
    public CombatGameManager GameManager { get; } = gameManager;

    public bool IsPlayingNIS => false;

    /// <summary>Hands over a character that a cinematic has shown, so that it continues as an actor.</summary>
    public Engine.SceneObject? GetPooledCharacter(string poolId) => null;

    public void Pause(bool isPaused)
    {
    }

    public void CleanUp()
    {
    }
}
