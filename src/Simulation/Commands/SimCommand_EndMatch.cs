namespace Brask.Simulation;

/// <summary>A cinematic ends the battle either way; the player can only end it as lost.</summary>
public sealed class SimCommand_EndMatch : SimSystemCommand
{
    [JsonProperty("victory")] public bool isVictory;
    [JsonProperty("user")] public bool isUserCommand;

    public SimCommand_EndMatch()
    {
    }

    public SimCommand_EndMatch(int tick, bool isVictory, bool isUserCommand) : base(tick)
    {
        this.isVictory = isVictory;
        this.isUserCommand = isUserCommand;
    }

    public override bool IsUserCommand => isUserCommand;

    public override void Execute(SimSystem sim)
    {
        if (!isVictory)
            sim.EndMatch(SimSystem.ResultTypes.LOSS);
        else if (!isUserCommand)
            sim.EndMatch(SimSystem.ResultTypes.WIN);
    }
}
