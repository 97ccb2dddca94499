namespace Brask.Simulation;

/// <summary>How a move or a line of sight treats gates. Without any flag only walls count.</summary>
[Flags]
public enum SimCollisionFlags
{
    NONE = 0,

    /// <summary>Gates stop from both sides.</summary>
    FORCE_TWO_WAY_GATE_CHECK = 1,

    /// <summary>The party looks past gates that it opens by running into them.</summary>
    IGNORE_SELF_TRIGGERED_GATES = 2,

    IGNORE_ALLOW_SIGHT_COLLISIONS = 4,

    /// <summary>Slides along what it hits.</summary>
    MOVEMENT_DEST = 8,

    /// <summary>Slides along what it hits.</summary>
    COLLIDE_GATE = 16,

    /// <summary>The party triggers the gates that it runs into.</summary>
    TRIGGER_GATE = 32,
}
