using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All talents of the castle as a tree: a row for each tier.</summary>
public sealed class SiegeCastleTalentTreeController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig;

    [Stored] private Transform _TalentContainer = null!;

    private Config? _config;

    public WindowConfig? WinConfig => _config;

    public void Configure(WindowConfig? config) => Init(config as Config);

    public void Init(Config? config)
    {
        _config = config;
        foreach (var row in CreateRows())
        {
            UIPrefabsManager.LoadInto<SiegeCastleTalentTreeRow>(_TalentContainer, Const.SIEGE_CASTLE_TALENT_TREE_ROW_PREFAB)?.Init(row);
        }
    }

    /// <summary>Talents of one tier share a row if they stand together in the table.</summary>
    private List<SiegeCastleTalentTreeRow.Config> CreateRows()
    {
        List<SiegeCastleTalentTreeRow.Config> rows = [];
        foreach (var talent in Gamedata.CastleTalents.Items)
        {
            if (rows is not [.., var last] || last.Level != talent.Tier)
                rows.Add(last = new() { Level = talent.Tier });
            last.Talents.Add(talent);
        }
        return rows;
    }
}
