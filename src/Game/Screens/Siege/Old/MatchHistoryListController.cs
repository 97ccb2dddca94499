/*
 * Turns battles into cell data for the base list: CreateConfigs makes one MatchCellInfo per
 * battle, in the same order, and SetCell hands it to the cell's controller.
 */
using Brask.Client.Model;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The past sieges as a plain list, which no screen leads to.</summary>
public sealed class MatchHistoryListController : SiegeHistoryListBase<MatchHistoryListCellController.MatchCellInfo>
{
    public override string GetCellPath(int index) => Const.SIEGE_MATCH_HISTORY_CELL_PREFAB;

    /// <summary>
    /// A cell without the controller is left as it is.
    /// </summary>
    protected override void SetCell(ScrollViewCell cell, MatchHistoryListCellController.MatchCellInfo config) =>
        cell.Get<MatchHistoryListCellController>()?.Init(config);

    protected override List<MatchHistoryListCellController.MatchCellInfo> CreateConfigs(HistoryType type, List<Battle<SiegeBattlePayload>> battles)
    {
        bool isAttack = type == HistoryType.Attack;
        // The raw result is converted to the player's view by his role. The opponent stays null
        // for a siege that never took place, and also when the battle has no payload; the player's
        // outcome is null then too.
        return battles.ConvertAll(battle => new MatchHistoryListCellController.MatchCellInfo
        {
            HistoryType = type,
            Outcome = SiegeHistoryListController.GetPlayerResult(battle.ResultType, isAttack),
            PlayerInfo = UserInfo.GetLocalUserInfo(),
            OpponentInfo = battle.ResultType == ResultTypes.NONE ? null : battle.BattlePayload?.OpponentInfo,
            MatchId = battle.BattleId,
            PlayerOutcome = battle.BattlePayload?.GetOutCome(attacker: isAttack),
            TimeStamp = battle.TimeStamp,
        });
    }
}
