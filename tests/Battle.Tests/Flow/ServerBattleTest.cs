using Brask.Client;
using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Server;

namespace Brask.Tests.Battle;

/// <summary>A battle of the veteran, who is signed in on the local server.</summary>
public abstract class ServerBattleTest : BattleTest
{
    protected ServerBattleTest() : base("Veteran") =>
        Boot.Get<PreparedSession>()!.Listen<CompleteBattleResult>(GameEventsConstants.ON_EVENT_MATCH_RESULTS, result => Result = result);

    protected GameServer Server => Boot.Get<PreparedSession>()!.Server;

    /// <summary>What was handed to the result screens; null until then.</summary>
    protected CompleteBattleResult? Result { get; private set; }

    protected CompleteBattleResult Fight(Action start)
    {
        Enter(start);
        PlayToTheEnd();
        UntilAfterStory(() => Result != null, "the battle's result");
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
}
