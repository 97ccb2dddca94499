/*
 * Turns a list of stats into child widgets, in the order of the list. Each Init throws the old row
 * away and builds a new one.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Builds a row of stat widgets. Only health, attack, defence and mana have an icon and can be shown.</summary>
public sealed class CharacterStatWidgetController : Component
{
    public sealed class Config
    {
        public string StatPrefab = Const.CHARACTER_STAT_PREFAB;
        public List<MercenaryStatsData.StatConfig> Stats = [];
    }

    private readonly List<CharacterStatWidget> _statWidgets = [];

    public void Init(Config config)
    {
        // The old widgets go first; otherwise a second Init would append its row to the first.
        _statWidgets.ForEach(widget => widget.Object.Destroy());
        _statWidgets.Clear();
        foreach (var stat in config.Stats)
        {
            // A prefab that can't be loaded leaves out that stat only.
            if (UIPrefabsManager.Load<CharacterStatWidget>(config.StatPrefab) is not { } widget)
                continue;
            widget.Object.SetParent(Object);
            // The icon is part of the value text, in front of the number. The stat type needs an
            // entry in StatIconPaths.
            widget.Init(new() { StatName = stat.StatType.ToString().ToUpperInvariant(), StatValue = $"{MercenaryData.StatIconPaths[stat.StatType]} {stat.StatValue}" });
            _statWidgets.Add(widget);
        }
    }
}
