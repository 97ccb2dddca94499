/*
 * Turns the opponents of a season into cells of a scroll view. Init joins each opponent with the
 * data that all cells share, then makes this object the delegate through which the scroll view
 * reads them. It runs again after a reroll and replaces the whole list.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The opponents to choose from.</summary>
public sealed class ColiseumOpponentListController : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public Coliseum Coliseum = null!;

        /// <summary>The player's party.</summary>
        public List<string> SelectedPartyIds = [];
        public List<ColiseumOpponent> Opponents = [];
        public int PlayerMight;
    }

    [Stored] private ScrollView _ScrollView = null!;

    private List<ColiseumOpponentListCell.Config> _cellConfigs = [];

    public void Init(Config config)
    {
        // Every cell refers to the same list of party ids, so a change to that list would reach
        // them all. The party size comes from the season's game data.
        _cellConfigs = config.Opponents.ConvertAll(opponent => new ColiseumOpponentListCell.Config
        {
            Coliseum = config.Coliseum,
            SelectedPartyIds = config.SelectedPartyIds,
            Opponent = opponent,
            MaxMercenaries = config.Coliseum.GetGameData()!.MaxMercs,
            PlayerMight = config.PlayerMight,
        });
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.COLISEUM_OPPONENT_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<ColiseumOpponentListCell>()?.Init(_cellConfigs[index]);
}
