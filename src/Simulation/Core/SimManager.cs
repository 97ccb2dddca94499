/*
 * Drives the main battle and its copies in lockstep. Tick hands the commands that are due to every
 * battle, steps the main one and, once its tick is complete, steps the copies and has their hashes
 * compared. AddSystem enters a battle both in simSystems and in the desync controller, under the
 * same id. The constructor makes the manager ready; after CleanUp, Tick and AddLocalCommand do
 * nothing.
 */
namespace Brask.Pellam.Sim;

/// <summary>
/// What the game ticks: the battle, and on demand copies of it that get the same commands and must stay the same.
/// </summary>
public sealed partial class SimManager
{
    private readonly SimCommandProcessor commandProcessor;
    private readonly SimDesyncController desyncController;
    /// <summary>
    /// The main battle is at index 0 and the copies follow, so loops over the copies start at 1.
    /// </summary>
    private readonly List<SimSystem> simSystems = [];
    private readonly Action<SimDesyncReport>? onDesync;
    private readonly Action? onDesyncCheckTurnedOff;
    private readonly bool serializesInput;
    private SimSystem? mainSimSystem;
    private bool isInit;
    private bool isDesyncCheckOn;

    public SimManager(SimSystem simSystem, Config config)
    {
        commandProcessor = new(config.UserCommandProcessable);
        desyncController = new(config.HashMode);
        onDesync = config.OnDesync;
        onDesyncCheckTurnedOff = config.OnDesyncCheckTurnedOff;
        mainSimSystem = simSystem;
        AddSystem(simSystem, "main");
        serializesInput = config.IsInputSerializingEnabled;
        if (serializesInput)
            simSystem.SerializeInput();
        for (int i = 0; i < config.DesyncSystemCount; i++)
        {
            // A copy starts from the original input, so the battle handed in should not have
            // ticked yet.
            AddSystem(new(simSystem.OriginalInput, simSystem.GameDataProvider, simSystem.DebugPayload), $"desync_{i}");
        }
        isInit = true;
        isDesyncCheckOn = config.DesyncSystemCount > 0;
    }

    public bool IsPaused { get; private set; }

    /// <summary>Null after <see cref="CleanUp"/>.</summary>
    public SimSystem? SimSystem => mainSimSystem;

    private void AddSystem(SimSystem simSystem, string id)
    {
        simSystem.Id = id;
        simSystems.Add(simSystem);
        desyncController.AddHashProvider(id, simSystem);
    }

    /// <summary>Advances the battle by one fixed step.</summary>
    public void Tick()
    {
        if (IsPaused || !isInit)
            return;
        try
        {
            // A step can leave the tick unfinished. Commands go in only before a new tick starts;
            // otherwise those of the same tick would be fed again with each step.
            if (!mainSimSystem!.TickInProgress())
                FeedCommands();
            mainSimSystem.UpdateTick();
            // The copies wait until the main battle has completed its tick, since hashes taken
            // halfway would compare different moments.
            if (isDesyncCheckOn && !mainSimSystem.TickInProgress())
                TickDesyncCheckSystems();
        }
        catch
        {
            // After a failure the battles may stand at different points, so comparing them would
            // say nothing. The exception still reaches the caller.
            TurnOffDesyncCheck();
            throw;
        }
    }

    private void TickDesyncCheckSystems()
    {
        for (int i = 1; i < simSystems.Count; i++)
            simSystems[i].UpdateTick();
        // A difference doesn't end the check: the callback runs again after each tick in which the
        // hashes still differ.
        if (desyncController.CheckDesync(mainSimSystem!.TotalTicks) is { } report)
            onDesync?.Invoke(report);
    }

    private void TurnOffDesyncCheck()
    {
        // Keeps the callback from running a second time, or at all if the check was never on.
        if (!isDesyncCheckOn)
            return;
        isDesyncCheckOn = false;
        onDesyncCheckTurnedOff?.Invoke();
    }

    /// <summary>The pause is recorded among the player's commands.</summary>
    public void SetPause(bool isPaused)
    {
        // Only the change from running to paused is logged; pausing twice adds one entry. During a
        // replay AddLocalCommand drops it.
        if (isPaused && !IsPaused && mainSimSystem is not null)
            AddLocalCommand(new SimCommand_Log(mainSimSystem.TotalTicks, "Pausing Sim"));
        IsPaused = isPaused;
    }

    public SimSystem? GetSimSystem(string id)
    {
        foreach (var simSystem in simSystems)
        {
            if (simSystem.Id == id)
                return simSystem;
        }
        return null;
    }

    public int GetLocalTickCount() => mainSimSystem?.TotalTicks ?? 0;

    public void CleanUp()
    {
        // Cleared first, because Tick and AddLocalCommand rely on it before they use
        // mainSimSystem, which becomes null below.
        isInit = false;
        foreach (var simSystem in simSystems)
            simSystem.CleanUp();
        mainSimSystem = null;
        simSystems.Clear();
    }

    public sealed class Config
    {
        public IUserCommandProcessable UserCommandProcessable = new SimSarvikUserCommandProcessor();
        public SimDesyncController.HashMode HashMode = SimDesyncController.HashMode.Quick;
        public bool IsInputSerializingEnabled;
        public Action<SimDesyncReport>? OnDesync;
        public Action? OnDesyncCheckTurnedOff;

        /// <summary>Copies that run beside the battle; each costs as much as the battle itself.</summary>
        public int DesyncSystemCount;
    }
}
