namespace Brask.Simulation;

public enum OverdriveStates
{
    /// <summary>The agent has no overdrive.</summary>
    NONE = 0,

    /// <summary>Damage fills the gauge.</summary>
    DAMAGE = 1,

    OVERDRIVE = 2,

    /// <summary>The shield is gone; the break waits for the running skill.</summary>
    WANTSBREAK = 3,

    BREAK = 4,
}
