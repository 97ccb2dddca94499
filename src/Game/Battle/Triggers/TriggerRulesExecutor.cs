/*
 * Gates and runs the actions of a trigger. Trigger asks EvaluateRules, builds one request, hands
 * it to the Executor with the data of each provider, then reports success and counts the pass. A
 * refused trigger runs no action, calls nobody back and isn't counted.
 */
using Brask.Pellam;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.TriggerSystem;
using Engine;

namespace Brask.Gameplay.Combat.TriggerSystem;

/// <summary>Runs all actions on its object when a trigger passes the object's rule tree.</summary>
public sealed class TriggerRulesExecutor : Component, ITriggerable
{
    public enum ExecutorObjectType
    {
        CustomObject = 0,
        TriggerObject = 1,
    }

    /// <summary>What the actions take as their target.</summary>
    public ExecutorObjectType executorObject;

    /// <summary>
    /// Taken for every setting but TriggerObject. Left null, it gives the actions a null target.
    /// </summary>
    public SceneObject? customExecutorObject;

    private readonly List<IExecutableDataProvider> executableDataProviders = [];
    /// <summary>
    /// Goes up only after a pass, so the rules see 0 until the first one and 1 after it. A tree
    /// that demands 0 lets a single pass through.
    /// </summary>
    private int executionCount;

    public Action<TriggerParams>? OnTriggerSuccess { get; set; }

    public void Trigger(TriggerParams triggerParams)
    {
        if (!EvaluateRules(triggerParams))
            return;
        var request = BuildExecutableDataInstance(triggerParams);
        foreach (var provider in executableDataProviders)
            Executor.Instance?.Execute(request, provider.GetData());
        OnTriggerSuccess?.Invoke(triggerParams);
        executionCount++;
    }

    public bool EvaluateRules(TriggerParams triggerParams)
    {
        if (Get<RuleTreesBehaviour>() is not { } ruleTrees)
            return true;
        var values = Get<ITriggerRuleParamValuesProvider>()?.BuildRuleParams(triggerParams) ?? new();
        values.AddValueInt(TriggerRuleParams.ExecutionCount, executionCount);
        return ruleTrees.Eval(values);
    }

    /// <summary>Entering switches the actions on, leaving switches them off.</summary>
    public ExecutableDataInstance BuildExecutableDataInstance(TriggerParams triggerParams) => new()
    {
        isActive = triggerParams.status == TriggerParams.Status.Enter,
        target = executorObject == ExecutorObjectType.TriggerObject ? triggerParams.target : customExecutorObject,
    };

    protected override void OnCreate() => GetAll(executableDataProviders);
}
