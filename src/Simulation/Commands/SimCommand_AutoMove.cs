/*
 * Carries the three switches for moves, attacks and skills together and hands them to the
 * simulation in one call, which interprets their values.
 */
namespace Brask.Simulation;

/// <summary>Switches automatic moves, attacks and skills of the party.</summary>
public sealed class SimCommand_AutoMove : SimSystemCommand
{
    /// <summary>
    /// A switch that is missing from the record keeps -1 and is passed on as such.
    /// </summary>
    [JsonProperty("am")] public int autoMove = -1;
    [JsonProperty("aa")] public int autoAttack = -1;
    [JsonProperty("as")] public int autoSkill = -1;

    public SimCommand_AutoMove()
    {
    }

    public SimCommand_AutoMove(int tick, int autoMove, int autoAttack, int autoSkill) : base(tick)
    {
        this.autoMove = autoMove;
        this.autoAttack = autoAttack;
        this.autoSkill = autoSkill;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.SetAutoControl(autoMove, autoAttack, autoSkill);
}
