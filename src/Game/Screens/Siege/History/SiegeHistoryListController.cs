/*
 * Turns the battles of the siege history into cell configs and puts them into the cells of the
 * list. The base class calls CreateConfigs with each answer and SetCell for each cell. Battles
 * carry the attacker's result, so GetConfigsFromHistory converts it to the player's with
 * GetPlayerResult; IsVictory then expects that converted result.
 */
using Brask.Client.Model;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The history page of the siege home.</summary>
public sealed class SiegeHistoryListController : SiegeHistoryListBase<SiegeHistoryCellController.Config>
{
    /// <returns>The battles as the player saw them, newest first.</returns>
    public static List<SiegeHistoryCellController.Config> GetConfigsFromHistory(HistoryType type, List<Battle<SiegeBattlePayload>> battles)
    {
        // Being the attacker or not turns the result round. A battle with WIN is a WIN in the
        // attacks and a LOSS in the defences; one with LOSS or RETREAT is a LOSS in the attacks
        // and a WIN in the defences. NONE stays NONE on both sides.
        bool isAttack = type == HistoryType.Attack;
        var player = UserInfo.GetLocalUserInfo();
        // WasRetreat has to read the battle's own result, because GetPlayerResult turns RETREAT
        // into a win or a loss and the config's Result no longer tells.
        return [.. battles.OrderByDescending(battle => battle.TimeStamp).Select(battle => new SiegeHistoryCellController.Config
        {
            Result = GetPlayerResult(battle.ResultType, isAttack),
            Player = CreateSide(battle, player, isAttack),
            Opponent = CreateSide(battle, battle.BattlePayload?.OpponentInfo, !isAttack),
            Path = battle.BattlePayload?.Path,
            BattleId = battle.BattleId,
            TimeStamp = battle.TimeStamp,
            IsAttack = isAttack,
            WasRetreat = battle.ResultType == ResultTypes.RETREAT,
        })];
    }

    /// <summary>A siege that the attacker abandoned is a victory of the defender.</summary>
    /// <param name="result">The player's.</param>
    public static bool IsVictory(ResultTypes result, bool isAttack) => result == ResultTypes.WIN || (result == ResultTypes.NONE && !isAttack);

    /// <param name="result">The attacker's.</param>
    public static ResultTypes GetPlayerResult(ResultTypes result, bool isAttack) =>
        result == ResultTypes.NONE ? ResultTypes.NONE
        : (result == ResultTypes.WIN) == isAttack ? ResultTypes.WIN
        : ResultTypes.LOSS;

    public override string GetCellPath(int index) => Const.SIEGE_MATCH_HISTORY_CELL_CONTAINER_PREFAB;

    /// <summary>
    /// The flag picks the outcome as well as the role, so the calls for the two sides must pass
    /// opposite values. Only the attacking side can be marked as forfeited, and only if the battle
    /// ended with NONE.
    /// </summary>
    private static SiegeHistoryInfoWidget.SiegeHistoryConfig CreateSide(Battle<SiegeBattlePayload> battle, UserInfo? info, bool isAttacker) => new()
    {
        Info = info,
        Outcome = battle.BattlePayload?.GetOutCome(isAttacker),
        IsAttacker = isAttacker,
        Forfeited = isAttacker && battle.ResultType == ResultTypes.NONE,
    };

    protected override void SetCell(ScrollViewCell cell, SiegeHistoryCellController.Config config) => cell.Get<SiegeHistoryCellController>()?.Init(config);

    protected override List<SiegeHistoryCellController.Config> CreateConfigs(HistoryType type, List<Battle<SiegeBattlePayload>> battles) =>
        GetConfigsFromHistory(type, battles);
}
