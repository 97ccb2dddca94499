using Brask.Pellam;
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>Registers the action on its object as a cinematic (NIS, for non-interactive sequence) of the battle.</summary>
public sealed class SimNISExecutableData : Component
{
    public enum TriggerType
    {
        SimNISEvent = 0,
        Intro = 1,
        Outro = 2,
        Victory = 3,
        Defeat = 4,
    }

    public TriggerType trigger;

    /// <summary>May be empty for an intro, a victory or a defeat.</summary>
    public string eventId = "";

    public ExecutableData? GetData() => Get<IExecutableDataProvider>()?.GetData();

    protected override void OnStart()
    {
        if (GetData() == null)
            LogManager.LogError("Missing IExecutableDataProvider on this=" + this);
        else if (CombatGameManager.Instance?.NISManager is not { } manager)
            LogManager.LogError("CombatGameManager does not exists! Could not register=" + this);
        else
            manager.Register(this);
    }
}
