using Brask.Pellam;
using Brask.Sarvik;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client.Service;

public sealed class BattleService : BaseService
{
    private const string CompletePath = "/battle/complete";

    /// <returns>The "battleType" of a request; empty for a value that is no kind of battle.</returns>
    public static string ConvertCombatModeToString(CombatModeTypes mode) =>
        mode == CombatModeTypes.TIMEDUNGEON ? "TIME_DUNGEON" : Enum.GetName(mode) ?? "";

    public void StartBattle<TPayload, TResponse>(
        CombatModeTypes mode, TPayload payload, Action<ResponseError?, StartBattleResponse<TResponse>?> callback)
        where TPayload : StartBattlePayload
        where TResponse : StartBattleResponsePayload
    {
        payload.GameDataVersion = GamedataManager.Instance?.Version ?? "";
        DefaultPostHelper<StartBattleResponse<TResponse>>("/battle/start", Body(mode, payload), (error, response) =>
        {
            if (error == null)
                BattleUnderWay.Begin(mode);
            callback(error, response);
        });
    }

    /// <summary>
    /// A payload with its replay can exceed a megabyte, so a worker thread writes it. It must not change meanwhile. If the game
    /// is closed during that, the next start delivers the result.
    /// </summary>
    public async Task<CompleteBattleResponse<TResponse>?> CompleteBattleAsync<TPayload, TResponse>(CombatModeTypes mode, TPayload payload)
        where TPayload : CompleteBattlePayload
        where TResponse : CompleteBattleResponsePayload
    {
        var writing = Task.Run(() =>
        {
            string json = JsonConvert.SerializeObject(Body(mode, new JRaw(JsonConvert.SerializeObject(payload, JsonConfig.ServerRecords()))));
            UnsentResult.Keep(json);
            return new JRaw(json);
        });
        EngineHost.FinishBeforeEnd(writing);
        var request = await writing;
        try
        {
            var answer = await PostInBattle<CompleteBattleResponse<TResponse>>(CompletePath, request);
            Settle();
            return answer;
        }
        catch (ServiceException failure) when (failure.Error.IsRefusal)
        {
            Settle();
            throw;
        }
    }

    /// <summary>
    /// Delivers the result that the server hadn't heard when the game was closed. It comes before the sign-in, which gives up
    /// the battle that is under way, and so under the session of that time.
    /// </summary>
    public static void DeliverUnsentResult(string? sessionToken, Action done)
    {
        if (sessionToken == null || UnsentResult.Find() is not { } request)
        {
            done();
            return;
        }
        // On a connection of its own: no player is signed in yet whose records the answer could change.
        new GameClient(ClientManager.GetURI()).At(CompletePath).Header("brask-token", sessionToken).Body(new JRaw(request))
            .Post<BaseResponseWrapper>((error, _) =>
            {
                // A battle that the server has already counted is refused, and stays as it is.
                if (error is null or { IsRefusal: true })
                    Settle();
                done();
            });
    }

    /// <param name="potionId">Empty pays the level's revive price instead.</param>
    public Task<ReviveResponse?> Revive(CombatModeTypes mode, string battleId, string potionId) =>
        PostInBattle<ReviveResponse>("/battle/Revive", new { battleId, battleType = ConvertCombatModeToString(mode), potionId });

    public Task<RaidResponse?> Raid(CombatModeTypes mode, RaidPayload payload) =>
        DefaultPostHelper<RaidResponse>("/battle/Raid", Body(mode, payload), once: true);

    /// <summary>The player may ask again minutes later, since the battle waits for him.</summary>
    private Task<T?> PostInBattle<T>(string path, object body) =>
        AsTask<T>(done => Client.At(path).Body(body).RetryWithin(TimeSpan.MaxValue).Post(Unwrap(done)));

    /// <summary>The server has counted the last battle.</summary>
    private static void Settle()
    {
        UnsentResult.Forget();
        BattleUnderWay.End();
    }

    private static object Body(CombatModeTypes mode, object payload) => new { payload, battleType = ConvertCombatModeToString(mode) };
}
