using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Runs data-driven actions by passing each to the handler of its class. Lives from the first battle on.</summary>
public sealed class Executor : Component
{
    public enum UpdateMode
    {
        GameUpdate = 0,

        /// <summary>An owner calls <see cref="Update"/>.</summary>
        Manual = 1,
    }

    public UpdateMode UpdateModeType;

    private readonly List<IExecutable> executables = [];
    private readonly Dictionary<Type, IExecutable> executableByDataTypeMap = [];

    public static Executor? Instance { get => field.Live(); set; }

    /// <summary>How many requests have reached a handler.</summary>
    public int ExecuteCount { get; set; }

    public static Executor Create() => Instance ?? new SceneObject("Executor").Add<Executor>();

    /// <summary>Replaces earlier handlers of these types. Those are still updated until the next clean-up.</summary>
    public void AddExecutable(IExecutable executable, params Type[] dataTypes)
    {
        executables.Add(executable);
        foreach (var type in dataTypes)
            executableByDataTypeMap[type] = executable;
    }

    public IExecutable? GetExecutable(ExecutableData? data) => data == null ? null : executableByDataTypeMap.GetValueOrDefault(data.GetType());

    public void Prepare(ExecutableData? executableData) => GetExecutable(executableData)?.Prepare(executableData!);

    /// <summary>Data without a handler is ignored.</summary>
    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData? executableData)
    {
        if (GetExecutable(executableData) is not { } handler)
            return;
        handler.Execute(dataInstance, executableData!);
        ExecuteCount++;
    }

    public void Update(float deltaTime)
    {
        for (int i = 0; i < executables.Count; i++)
            executables[i].Update(deltaTime);
    }

    /// <summary>Cleans up all handlers and drops those that have been replaced.</summary>
    public void CleanUp()
    {
        foreach (var handler in executables)
            handler.CleanUp();
        executables.RemoveAll(handler => !executableByDataTypeMap.ContainsValue(handler));
    }

    protected override void OnCreate()
    {
        if (Instance != null)
        {
            Object.DestroyNow();
            return;
        }
        Instance = this;
        Object.Persist();
    }

    protected override void OnFrame()
    {
        if (UpdateModeType != UpdateMode.Manual)
            Update(Clock.Delta);
    }
}
