namespace Brask.Pellam;

/// <summary>The queue of pending tasks.</summary>
public sealed class ScheduledTasks
{
    // Sorted with the next due task last. Of tasks due at the same time, the one added last runs first.
    private readonly List<ScheduledTask> tasks = [];

    public void Add(ScheduledTask task)
    {
        int index = tasks.FindIndex(other => other.AtUTCSeconds < task.AtUTCSeconds);
        tasks.Insert(index < 0 ? tasks.Count : index, task);
    }

    public bool Remove(ScheduledTask task)
    {
        int index = tasks.LastIndexOf(task);
        if (index >= 0)
            tasks.RemoveAt(index);
        return index >= 0;
    }

    public bool Contains(ScheduledTask task) => tasks.Contains(task);

    public void Clear() => tasks.Clear();

    /// <summary>Runs the due tasks. They are removed first, so a task may schedule itself again.</summary>
    public void RunDue(double utcSeconds)
    {
        int firstDue = tasks.Count;
        while (firstDue > 0 && tasks[firstDue - 1].AtUTCSeconds <= utcSeconds)
            firstDue--;
        if (firstDue == tasks.Count)
            return;

        var due = tasks.GetRange(firstDue, tasks.Count - firstDue);
        tasks.RemoveRange(firstDue, due.Count);
        for (int i = due.Count - 1; i >= 0; i--)
            Run(due[i]);
    }

    private static void Run(ScheduledTask task)
    {
        try
        {
            task.RunTask();
        }
        catch (Exception failure)
        {
            LogManager.LogError($"The scheduled task '{task.BroadcastGameEvent}' failed: {failure}");
        }
    }
}
