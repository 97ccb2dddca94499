namespace Brask.Gameplay.Combat.NIS;

/// <summary>Registers and plays the cinematics of a battle.</summary>
public sealed class SarvikNISManager(CombatGameManager gameManager)
{
    public CombatGameManager GameManager { get; } = gameManager;

    public bool IsPlayingNIS => false;

    /// <summary>Hands over a character that a cinematic has shown, so that it continues as an actor.</summary>
    public Engine.SceneObject? GetPooledCharacter(string poolId) => null;

    public bool HasIntroNIS => false;

    public bool HasVictoryNIS => false;

    public static bool IsNisIdIntro(string? nisId) => false;

    public float GetFadeDuration() => 0;

    public float GetVictoryAnimDuration() => 0;

    public void Register(SimNISExecutableData cinematic) { }

    public void PlayVictoryNIS(bool playMove) { }

    public void ClearVictoryAnim() { }

    public void Reset() { }

    public void Pause(bool isPaused)
    {
    }

    public void CleanUp()
    {
    }
}
