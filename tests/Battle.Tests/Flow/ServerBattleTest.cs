using Brask.Client;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;

namespace Brask.Tests.Battle;

/// <summary>A battle of the veteran, who is signed in on the local server.</summary>
public abstract class ServerBattleTest : BattleTest
{
    protected ServerBattleTest() : base("Veteran") => Boot.Get<PreparedSession>()!.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, OnResult);

    protected GameServer Server => Boot.Get<PreparedSession>()!.Server;

    /// <summary>What was handed to the result screens; null until then.</summary>
    protected CompleteBattleResult? Result { get; private set; }

    protected CompleteBattleResult Fight(Action start)
    {
        Enter(start);
        PlayToTheEnd();
        Until(() => Result != null, "the battle's result");
        return Result!;
    }

    protected T Request<T>(Action<Action<ResponseError?, T?>> request)
    {
        (ResponseError? Error, T? Result)? answer = null;
        request((error, result) => answer = (error, result));
        Until(() => answer != null, "the server's answer");
        Assert.Null(answer!.Value.Error);
        return answer.Value.Result!;
    }

    private void OnResult(object? result)
    {
        Result = (CompleteBattleResult?)result;
        // The banners for experience and coins are not part of the battle.
        ServiceLocator.Require<GlobalNotifierManager>().CleanUp();
    }
}
