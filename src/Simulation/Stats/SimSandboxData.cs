/*
 * Mutable switches that all start as false. They are independent: setting one never clears
 * another, so AlwaysProc and NeverProc can both be true, and a reader has to decide which of them
 * wins.
 */
namespace Brask.Simulation;

/// <summary>Debugging switches; the battle itself reads none of them.</summary>
public sealed class SimSandboxData
{
    public bool DontTickAll { get; set; }
    public bool DontTickPlayer { get; set; }
    public bool DontTickEnemies { get; set; }
    public bool DontMoveAgents { get; set; }
    public bool AllInvincible { get; set; }
    public bool OneDamage { get; set; }
    public bool ZeroDamage { get; set; }
    public bool BossOverdrive { get; set; }
    public bool AlwaysProc { get; set; }
    public bool NeverProc { get; set; }
    public bool FreezeEnemy { get; set; }
    public bool NoCombatState { get; set; }
    public bool IgnoreBattleTimer { get; set; }
}
