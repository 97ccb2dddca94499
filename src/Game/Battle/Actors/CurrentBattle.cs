/*
 * Looks everything up anew on each access, so nothing here outlives a battle. Most members go
 * through `Manager` or `Sim` and pass a null on.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Gameplay.Combat;

/// <summary>Shortcuts to the parts of the running battle. In menus all but the game data are null.</summary>
internal static class CurrentBattle
{
    public static CombatGameManager? Manager => CombatGameManager.Instance;

    /// <summary>
    /// `HasSim` is tested first, so a manager without a simulation also yields null.
    /// </summary>
    public static SimSystem? Sim => Manager is { HasSim: true } battle ? battle.Sim : null;

    public static SimDungeonRoom? Room => Sim?.Dungeon?.ActiveRoom;

    public static CombatDungeonManager? Dungeon => Manager?.DungeonManager;

    public static CombatHudManager? Hud => CombatHudManager.Instance;

    public static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    public static bool IsOver => Sim is { MatchOver: true };

    /// <summary>
    /// Gives 0 without a simulation, the same as before a battle's first tick.
    /// </summary>
    public static int Tick => Sim?.TotalTicks ?? 0;

    public static CombatActor? FindActor(int agentId) => CombatActorManager.Instance?.GetActor(agentId);

    /// <summary>
    /// Without a manager the command is dropped silently.
    /// </summary>
    public static void Send(SimSystemCommand command) => Manager?.AddSimSystemCommand(command);
}
