namespace Brask.Gameplay.Combat;

/// <summary>The numbers of the battle camera's framing, in world units and seconds.</summary>
public sealed class SarvikCameraTargetGroupData
{
    public RadiusData DefaultRadius = new();
    public RadiusData RunRadius = new();
    public RadiusData CombatRadius = new();
    public float radiusFactor = 1;
    public float lerpTimeFactor = 1;
    public float followSpeed = 20;

    /// <summary>An enemy this close starts the combat framing.</summary>
    public float combatDistance = 10;

    /// <summary>Replaces <see cref="combatDistance"/> while a boss is in the fight.</summary>
    public float combatBossDistance = 15;

    public float allySkillFocusTime = 1;
    public float lookAheadtime;

    /// <summary>An ally's skill takes the focus only this close to the leader.</summary>
    public float allySkillMaxDistance;
}
