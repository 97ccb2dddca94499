using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Shows a battle, from its first scene to the way back to the hub.</summary>
public interface ICombatGameManager
{
    /// <summary>Seconds.</summary>
    float LastLevelLoadTime { get; set; }

    /// <summary>Sets up the battle. The picture is dark until it clears it.</summary>
    IEnumerator<Wait> Init(CombatMode.CombatModeConfig? gameConfig);
}
