namespace Brask.Simulation;

/// <summary>One agent's place in the success cycle of one percentage.</summary>
public sealed class SimChanceDataInstance
{
    private SimChanceData _data;

    /// <summary>The cycle's next position.</summary>
    [JsonProperty("_index")] private int _index;

    public SimChanceDataInstance(SimChanceData data, int tick)
    {
        _data = data;
        _index = data.Range < 1 ? 0 : tick % data.Range;
    }

    public bool GetChance()
    {
        bool hit = _data.Chances.Contains(_index);
        _index++;
        if (_index >= _data.Range)
            _index = 0;
        return hit != _data.Invert;
    }

    /// <summary>Takes the record again after a restore and keeps the place.</summary>
    public void Restore(SimChanceData data) => _data = data;

    public override string ToString() =>
        $"Chance: {_data.ID}; Range: {_data.Range}; Invert: {_data.Invert}; Count: {_data.Chances.Count}";
}
