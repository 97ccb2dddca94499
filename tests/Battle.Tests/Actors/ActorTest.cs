using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Simulation;

namespace Brask.Tests.Battle;

/// <summary>A battle that is held as soon as the party faces its first enemy, so that a test can post the events.</summary>
public abstract class ActorTest : BattleTest
{
    protected CombatActorManager Actors => Battle.ActorManager;

    protected CombatActor Leader => Actors.LeaderActor!;

    protected CombatActor Enemy { get; private set; } = null!;

    protected void EnterAndHold()
    {
        Enter(Config(FIRST_LEVEL, strong: false, "runa_fire", "eskil_water", "maren_wind"));
        Play(() => Actors.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM).Count > 0);
        Enemy = Actors.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM)[0];
        Battle.HoldSim(PauseReason.Cinematic);
    }

    protected void Post(CombatActor actor, SimEventTypes type, object? arg = null) => Post(type, arg, actor.Agent);

    /// <summary>Collects the arguments of a game event.</summary>
    protected List<object?> Record(string id)
    {
        List<object?> heard = [];
        Battle.Listen(id, (object? argument) => heard.Add(argument));
        return heard;
    }
}
