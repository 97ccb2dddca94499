/*
 * Init puts one scheduler on a persistent scene object; OnCreate publishes it in the static field
 * and starts the loop that hands the server time to the task list. The static methods forward to
 * that live instance, so Init has to come first. Without an instance they log an error and do
 * nothing, except Clear, which is silent.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>Runs tasks at given moments of server time. It looks for due ones once a second.</summary>
public sealed class Scheduler : Component
{
    private static Scheduler? _scheduler;

    private readonly ScheduledTasks _tasks = new();

    // Looked up each time, because a restart of the game registers a new clock.
    private static ITimeProvider? TimeProvider => ServiceLocator.Get<ITimeProvider>();

    public static void Init()
    {
        // Only a live instance blocks a second Init, so a scheduler can be created anew once the
        // old one is gone.
        if (_scheduler.Live() != null)
        {
            LogManager.LogError("Scheduler already initialized.");
            return;
        }

        var holder = new SceneObject("Scheduler");
        holder.Persist();
        holder.Add<Scheduler>();
    }

    public static void Register(ScheduledTask task)
    {
        if (_scheduler.Live() is { } scheduler)
            scheduler.InternalRegister(task);
        else
            LogManager.LogError("Trying to register task when scheduler is null.");
    }

    public static void Unregister(ScheduledTask task)
    {
        if (_scheduler.Live() is not { } scheduler)
            LogManager.LogError("Trying to unregister task when scheduler is null.");
        else if (!scheduler._tasks.Remove(task))
            LogManager.LogError("Could not find task to unregister.");
    }

    public static bool HasTask(ScheduledTask task)
    {
        if (_scheduler.Live() is { } scheduler)
            return scheduler._tasks.Contains(task);
        LogManager.LogError("Trying to check if task  exists when scheduler is null.");
        return false;
    }

    /// <summary>Forgets all tasks.</summary>
    public static void Clear() => _scheduler.Live()?._tasks.Clear();

    protected override void OnCreate()
    {
        _scheduler = this;
        Run(SchedulerRoutine());
    }

    private void InternalRegister(ScheduledTask task)
    {
        // A task due exactly now is still accepted and waits for the loop's next pass: at time
        // 100, a task for 100 is added and one for 99 is refused.
        if (TimeProvider is not { } time)
            LogManager.LogError("Time provider is null.");
        else if (time.GetUTCTime() > task.AtUTCSeconds)
            LogManager.LogError("Trying to register a task in the past.");
        else
            _tasks.Add(task);
    }

    private IEnumerator<Wait> SchedulerRoutine()
    {
        while (true)
        {
            // Without a clock the pass is skipped but the loop goes on, so waiting tasks stay
            // listed until a provider is there again.
            if (TimeProvider is { } time)
                _tasks.RunDue(time.GetUTCTime());
            yield return Wait.Seconds(1);
        }
    }
}
