using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Service;

namespace Brask.Sarvik.Managers;

/// <summary>Starts and completes battles on the server.</summary>
public sealed class BattleManager
{
    public static CombatModeTypes ConvertStringToCombatModeTypes(string combatMode) =>
        Enum.Parse<CombatModeTypes>(combatMode.ToUpperInvariant());

    public static void OnStartBattle(
        StartBattleResponse<StartCampaignResponsePayload> campaignPayload,
        List<string> party,
        ChapterLevelData levelModel,
        LevelInput levelInput,
        string? supportId) => throw new NotSupportedException();

    public void StartBattle<TPayload, TResponse>(
        CombatModeTypes gameMode, TPayload data, Action<ResponseError?, StartBattleResponse<TResponse>?> callback)
        where TPayload : StartBattlePayload
        where TResponse : StartBattleResponsePayload => callback(ResponseError.Aborted(), null);

    public Task<CompleteBattleResult> CompleteBattleAsync<T>(CombatModeTypes gameMode, CompleteBattlePayload data) =>
        throw new NotSupportedException();

    public Task<CompleteSiegeResult> CompleteSiegeBattleAsync(CompleteSiegeData data) => throw new NotSupportedException();

    public Task<CompleteColiseumResult> CompleteColiseumBattleAsync(CompleteColiseumPayload data) => throw new NotSupportedException();
}
