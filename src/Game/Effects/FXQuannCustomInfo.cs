/// <summary>What the battle tells a move about its projectiles.</summary>
public sealed class FXQuannCustomInfo : FXCustomInfo
{
    /// <summary>-1 when not set.</summary>
    public float ProjectileSpeed = -1;

    /// <summary>Flight time in simulation ticks; -1 when not set.</summary>
    public float ProjectileTime = -1;

    public int TeamId;
    public bool DontPlayImpact;
}
