/*
 * Shows one tier of the talent tree as a row that folds. Init writes the tier and fills the stored
 * cells, then plays the first opening through the same handler that serves clicks. The state kept
 * in _rowState decides which animation the next click plays.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The talents of one tier. A click folds the row up and opens it again.</summary>
public sealed class SiegeCastleTalentTreeRow : ScrollViewCell
{
    public enum RowState
    {
        Collapsed = 0,
        Expanded = 1,
        UpgradeExpanded = 2,
    }

    public sealed class Config
    {
        /// <summary>The tier.</summary>
        public int Level;
        public List<CastleTalentData> Talents = [];
    }

    public const string ANIM_TALENT_TREE_EXPAND = "TalentTreeExpand";
    public const string ANIM_TALENT_TREE_UPGRADE_EXPAND = "TalentTreeUpgradeExpand";
    public const string ANIM_TALENT_TREE_COLLAPSE = "TalentTreeCollapse";

    [Stored] private Label? _LevelText = null;
    [Stored] private List<SiegeCastleTalentTreeCell> _TalentCells = [];
    [Stored] private ClipPlayer? _Anim = null;

    private RowState _rowState;

    public void Init(Config config)
    {
        _rowState = RowState.Collapsed;
        _LevelText.SafeSetText($"{config.Level}");
        // The cells are filled only if the counts match exactly: 3 talents for 4 cells leave all
        // four as they are.
        if (config.Talents.Count == _TalentCells.Count)
        {
            foreach (var (cell, talent) in _TalentCells.Zip(config.Talents))
                cell.Init(new() { TalentData = talent });
        }
        // The state was just set to Collapsed, so this call opens the row and Init ends in
        // UpgradeExpanded.
        OnRowClicked();
    }

    [Handler]
    public void OnRowClicked()
    {
        // Only Collapsed opens; either of the other two states folds the row up.
        bool opens = _rowState == RowState.Collapsed;
        _rowState = opens ? RowState.UpgradeExpanded : RowState.Collapsed;
        Run(_Anim.PlayWithCallback(opens ? ANIM_TALENT_TREE_UPGRADE_EXPAND : ANIM_TALENT_TREE_COLLAPSE));
    }
}
