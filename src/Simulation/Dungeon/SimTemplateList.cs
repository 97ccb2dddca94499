namespace Brask.Simulation.Dungeon;

/// <summary>Defenders for one kind of template slot. Each fills a number of slots before the next one's turn.</summary>
public sealed class SimTemplateList(SimDungeon.EnemyTypes enemyType, int count)
{
    private int _getIndex;
    private int _counter;

    public SimDungeon.EnemyTypes EnemyType { get; } = enemyType;

    public List<SimWaveEnemy> Templates { get; } = [];

    public int Count { get; } = count;

    /// <summary>Null when all templates are used up.</summary>
    public SimWaveEnemy? GetTemplate()
    {
        if (_getIndex >= Templates.Count)
            return null;

        var template = Templates[_getIndex];
        _counter++;
        if (_counter >= Count)
        {
            _counter = 0;
            _getIndex++;
        }

        return template;
    }
}
