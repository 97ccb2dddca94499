namespace Brask.Simulation.Dungeon;

/// <summary>One place of a wave, or a template that fills such places with a defender.</summary>
public sealed class SimWaveEnemy
{
    public SimWaveEnemy()
    {
    }

    public SimWaveEnemy(SimMercenaryModle input, List<SimTalismanModel> talismans, int evo, int awakening)
        => throw new NotImplementedException();

    public SimWaveEnemy(string? id, WaveEnemyConfig config, SimSystem sim) => throw new NotImplementedException();

    /// <summary>Null for templates.</summary>
    public WaveEnemyConfig? Config { get; private set; }

    public SimMercenaryModle? input { get; }

    public List<SimTalismanModel>? talismanInput { get; private set; }

    public WaveEnemyWorldState WorldState { get; } = new();

    public void SetConfig(WaveEnemyConfig config) => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    public void ApplyTemplateData(SimWaveEnemy template) => throw new NotImplementedException();

    public SimMercenaryModle ToInput() => throw new NotImplementedException();
}
