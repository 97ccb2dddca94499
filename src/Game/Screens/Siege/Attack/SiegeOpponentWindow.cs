using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A window about the opponent that the server offers for a siege.</summary>
public abstract class SiegeOpponentWindow : SarvikWindowController
{
    [Stored] private SiegeUserInfoWidget _UserInfoWidget = null!;
    [Stored] protected ButtonBaseController _NextOpponentButton = null!;

    protected static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>The heroes for whom the opponent was found. They may come from any of the player's parties.</summary>
    protected static List<UserMercenary?> GetParty() =>
        ServiceLocator.Require<PartyManager>().BuildPartyFromList(Sieges.Siege?.Party ?? [], includeEmpty: false);

    protected void ShowOpponent(Siege siege) => _UserInfoWidget.Init(new()
    {
        Userinfo = siege.OpponentInfo!,
        EquippedMercenaryIds = siege.OpponentCastle?.MercenaryIds,
        EquippedMercenaries = siege.OpponentMercenaries,
        EquippedTalismans = siege.OpponentTalismans,
        Streak = siege.OpponentWinStreak,
    });

    protected void ShowNextOpponentCost(int cost, bool isEligible)
    {
        _NextOpponentButton.SetText(LocalizeText("ID_SIEGE_NEXT_OPPONENT", "\n" + GameCurrency.FormatPrice(GameCurrency.Type.Soft, cost)));
        _NextOpponentButton.SetState(isEligible ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    /// <param name="path">The ids of the rooms to attack.</param>
    protected void StartBattle(List<string> path)
    {
        var payload = new StartSiegeBattlePayload(GetParty().ConvertAll(hero => hero!.ID), path);
        CallServer<StartBattleResponse<StartSiegeResponsePayload>>(
            done => ServiceLocator.Require<BattleManager>().StartBattle(CombatModeTypes.SIEGE, payload, done),
            response => BattleManager.OnStartSiegeBattle(response, payload));
    }
}
