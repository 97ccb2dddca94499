/*
 * Connects the steps that answer an event: the inputter completes a record and passes it to
 * ProcessInput, the resolver picks the responses, and the executor runs the action of each.
 * Execution counts are kept here, in total and per target. Load the data and add the input sources
 * before Start, which binds only the sources known at that moment.
 */
using Brask.Pellam.ExecutorSystem;

namespace Brask.Pellam.FirstResponder;

/// <summary>Answers the events of one battle with stored responses, chosen by their rules.</summary>
public sealed class FirstResponder
{
    /// <summary>
    /// Counts last as long as this object; Stop and Start do not reset them. Three runs on targets
    /// 4, 4 and 7 give a total of 3, and 2 and 1 per target.
    /// </summary>
    private readonly Dictionary<ResponseData, int> eventExecutionCount = [];
    private readonly Dictionary<(ResponseData Response, int AgentId), int> eventExecutionCountPerTarget = [];

    public FirstResponder(IDataLoadable dataLoader, Executor executor)
    {
        (DataLoader, Executor) = (dataLoader, executor);
        Inputter = new(this);
        Resolver = new(dataLoader, new RuleResolver(this));
    }

    public Resolver Resolver { get; }

    public EventInputter Inputter { get; }

    public IDataLoadable DataLoader { get; }

    public Executor Executor { get; }

    public void AddEventInputter(IInputtable inputter) => Inputter.AddInputter(inputter);

    /// <summary>Loads the responses and prepares their actions.</summary>
    public void LoadData()
    {
        DataLoader.LoadData();
        foreach (var response in DataLoader.GetAll())
        {
            if (response.executableDataAsset is { } asset)
                Executor.Prepare(asset.GetData());
            else
                LogManager.LogError($"[First Responder] The response has no executable data: {response}");
        }
    }

    public void Start() => Inputter.Start();

    public void Stop() => Inputter.Stop();

    public void ProcessInput(EventInput input)
    {
        if (Resolver.Resolve(input) is not { } responses)
            return;
        // Resolvers may reuse the list they return. Events that an action raises wait in the
        // inputter's queue, so they are not resolved while this loop still reads it.
        foreach (var response in responses)
        {
            Executor.Execute(CreateRunnableInstance(input, response), response.executableDataAsset?.GetData());
            // Counted after the action, and also when no handler took the data.
            IncrementDataExecutionCount(input, response);
        }
    }

    public static ExecutableDataInstance CreateRunnableInstance(EventInput input, ResponseData response) =>
        new() { id = response.Name, source = input.sourceCombatActor?.Object, target = input.targetCombatActor?.Object };

    public void IncrementDataExecutionCount(EventInput input, ResponseData response)
    {
        eventExecutionCount[response] = GetDataExecutionCount(response) + 1;
        if (input.HasTargetAgent)
            eventExecutionCountPerTarget[(response, input.TargetAgentId)] = GetDataExecutionCountPerTarget(response, input) + 1;
    }

    public int GetDataExecutionCount(ResponseData response) => eventExecutionCount.GetValueOrDefault(response);

    /// <summary>
    /// Zero stands both for a target without earlier runs and for an event without a target.
    /// </summary>
    public int GetDataExecutionCountPerTarget(ResponseData response, EventInput input) =>
        input.HasTargetAgent ? eventExecutionCountPerTarget.GetValueOrDefault((response, input.TargetAgentId)) : 0;
}
