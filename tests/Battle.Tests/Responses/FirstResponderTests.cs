/*
 * Drives a FirstResponder from a broadcast to the run of a response, and also checks the parameter
 * catalogue and the data validator. The test class is itself the executable: Start registers it
 * with the executor, so each response that passes its rule ends in Execute, which notes its name
 * in the shared list ran. The order of that list is what the tests compare. Response builds the
 * data, and ListLoader hands it over without reading assets.
 */
using Brask.Events;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.FirstResponder;
using Brask.Pellam.RuleTrees;
using static Brask.Events.GameEventsConstants;

namespace Brask.Tests.Battle;

public sealed class FirstResponderTests : HostTest, IExecutable
{
    private readonly List<string> ran = [];

    bool IExecutable.CanRunData(ExecutableData data) => true;

    // A response named like an event also raises it.
    void IExecutable.Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        ran.Add(dataInstance!.id);
        // A response that bears the name of its own event would set itself off again and again, so
        // such names belong on responses to another event.
        GameEventsManager.Instance.BroadcastMessage(dataInstance.id);
    }

    [Theory]
    [InlineData("ON_COMBAT_HIT", 385322555)]
    [InlineData("DEATH", 146197326)]
    public void Event_ids_are_stable(string eventName, int uid) => Assert.Equal(uid, InputId.Parse(eventName).uid);

    [Fact]
    public void Responses_run_by_order_and_only_the_highest_passing_exclusive_one()
    {
        // Higher orders run first. "high" passes twice, which shuts out "low"; on the third hit
        // its count is 2, so "low" gets its turn after "plain". "absent" stays out because the
        // bare broadcast carries no Team, even though its rule says "not equal".
        var responder = Start(
            Response("low", order: 1, exclusive: true), Response("plain", order: 2), Response("high", order: 3, exclusive: true, "ExecutionCount < 2"),
            Response("absent", rule: "Team != 1"), new() { inputId = InputId.Parse(ON_COMBAT_HIT), isActive = false });

        for (int i = 0; i < 3; i++)
            GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_HIT);
        responder.Stop();
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_HIT);

        Assert.Equal(["high", "plain", "high", "plain", "plain", "low"], ran);
    }

    [Fact]
    public void An_event_that_a_response_causes_waits_for_the_current_one()
    {
        // If the nested event were handled at once, "nested" would come before "second".
        Start(Response(ON_COMBAT_HEAL, order: 2), Response("second", order: 1), Response("nested", on: ON_COMBAT_HEAL));
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_HIT);
        Assert.Equal([ON_COMBAT_HEAL, "second", "nested"], ran);
    }

    [Fact]
    public void The_catalogue_offers_base_parameters_first_and_the_values_of_constants()
    {
        var cache = new EditorDataCache();
        cache.Cache();
        var hit = new FirstResponderRuleParams(cache, Response("")).GetAvailableParams();
        var direction = new FirstResponderRuleParams(cache, Response("", on: "FADE_ROOM")).GetAvailableParamValues("ExitDirection")!;

        Assert.Equal((22, "SkillId", "SourceAIType"), (hit.Count, hit[14], hit[16]));
        Assert.Equal([1, 2, 3, 4], direction.GetValues<int>());
        Assert.Equal("DIRECTION_NORTH", direction.GetKeys()[0]);
    }

    [Fact]
    public void The_validator_counts_each_kind_of_error()
    {
        // The five errors are one for the unknown inputter type, one for the response without an
        // executable asset, and three for rules. Errors[0] is the summary, followed by one entry
        // for each kind.
        var unknownSource = new ResponseData { inputId = new(7) { inputterType = "Nobody" }, ruleTree = RuleTree.Parse("Nothing == 1") };
        var wrongValues = Response("", rule: "AgentType == none; Team == 1; Nothing == 1");
        new FirstResponderDataValidator(new(), new ListLoader([unknownSource, wrongValues])).Validate();

        Assert.StartsWith("[First Responser] Validation has 5 errors! Validation time[ms]=", Errors[0]);
        Assert.Equal(["InputId] count=1", "Runner] count=1", "Rules] count=3"], Errors.Skip(1).Select(error => error.Split("type=[")[1]));
    }

    private static ResponseData Response(string name, int order = 0, bool exclusive = false, string rule = "", string on = ON_COMBAT_HIT) => new()
    {
        Name = name,
        inputId = InputId.Parse(on),
        order = order,
        isExclusive = exclusive,
        ruleTree = RuleTree.Parse(rule),
        executableDataAsset = new ECExecutorAsset(),
    };

    private FirstResponder Start(params ResponseData[] responses)
    {
        var executor = Executor.Create();
        // The executable and the inputter have to be in place before the data is loaded and the
        // responder starts.
        executor.AddExecutable(this, typeof(ECExecutorData));
        var responder = new FirstResponder(new ListLoader(responses), executor);
        responder.AddEventInputter(new GameEventInputter());
        responder.LoadData();
        responder.Start();
        return responder;
    }

    private sealed class ListLoader(ResponseData[] responses) : DataLoaderBase
    {
        protected override IEnumerable<ResponseData> LoadResponses() => responses;
    }
}
