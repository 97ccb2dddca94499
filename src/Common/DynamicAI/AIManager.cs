/*
 * Loads the task and weighting components from the installed templates on creation and publishes
 * itself as Instance. Lookups go by type through Find, and StartTask runs the task it finds for a
 * source.
 */
using Engine;

namespace Brask.Pellam.DynamicAI;

/// <summary>Knows all tasks and weightings that the content offers.</summary>
public sealed class AIManager : Component
{
    public static AIManager? Instance { get; set; }

    public List<AITaskBase> TaskRepository { get; private set; } = [];
    public List<AIWeightingBase> WeightingRepository { get; private set; } = [];

    /// <summary>
    /// Null if no such task is loaded, which Find has then logged.
    /// </summary>
    public AITaskResultBase? StartTask<T>(AIInterestBase source) where T : AITaskBase => GetTask<T>()?.Run(source);

    public T? GetTask<T>() where T : AITaskBase => Find<T>(TaskRepository, "task");

    public T? GetWeighting<T>() where T : AIWeightingBase => Find<T>(WeightingRepository, "weighting");

    public void LoadTasks() => TaskRepository = AIUtility.Load<AITaskBase>(AIConstants.AI_TASKS_PATH);

    public void LoadWeightings() => WeightingRepository = AIUtility.Load<AIWeightingBase>(AIConstants.AI_WEIGHTINGS_PATH);

    protected override void OnCreate()
    {
        if (Instance != null)
            LogManager.LogError("Two instanaces of the AI Manager are present!");
        // The newest manager becomes Instance, even after the error above.
        Instance = this;
        LoadTasks();
        LoadWeightings();
    }

    protected override void OnDestroy()
    {
        // A manager that was replaced must not clear its successor's Instance.
        if (Instance == this)
            Instance = null;
    }

    private static T? Find<T>(IEnumerable<Component> repository, string kind) where T : Component
    {
        // Derived types match too, so asking for a base type gives the first of them in load
        // order.
        var found = repository.OfType<T>().FirstOrDefault();
        if (found == null)
            LogManager.LogError($"Could not find {kind} of type: {typeof(T).FullName}");
        return found;
    }
}
