using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Turns the state changes of the director on its object into callbacks.</summary>
public class ExecutorPlayableDirector : Component
{
    /// <summary>Seconds from the timeline's end to <see cref="OnFinish"/>; 0 finishes when the director stops.</summary>
    public float onFinishCallbackOffset;

    private bool wasPlaying;
    private float lastTime = float.MinValue;
    private bool hasCalledOnFinish;
    private bool isPaused;

    public Action? OnPlay { get; set; }

    /// <summary>Called at most once for each play.</summary>
    public Action? OnFinish { get; set; }

    /// <summary>Called with the name and the argument of each event clip.</summary>
    public Action<string, object?>? OnEvent { get; set; }

    public Director Director => field ??= GetOrAdd<Director>();

    /// <summary>While paused, no callback is called. Resuming does not count as a new start.</summary>
    public void Pause(bool isPaused)
    {
        this.isPaused = isPaused;
        if (isPaused)
        {
            Director.Pause();
            return;
        }
        Director.Resume();
        wasPlaying |= Director.State == DirectorState.Playing;
    }

    public void BroadcastEventFinish()
    {
        if (hasCalledOnFinish || isPaused)
            return;
        hasCalledOnFinish = true;
        OnFinish?.Invoke();
    }

    public void BroadcastEvent(string eventName, object? args)
    {
        if (!isPaused)
            OnEvent?.Invoke(eventName, args);
    }

    /// <summary>Outside the game, hands the director to the preview object.</summary>
    public void TryInitPreview()
    {
        if (BraskBootParams.HasAppLaunched)
            return;
        var preview = Scenes.All<ExecutorPlayableDirectorPreview>().FirstOrDefault()
            ?? new SceneObject("executor_timeline_preview").Add<ExecutorPlayableDirectorPreview>();
        preview.SetDirector(Director);
    }

    // The director advances after OnFrame, and whoever it moved must be back before its last frame is drawn.
    protected override void OnLateFrame()
    {
        if (isPaused)
            return;
        bool isPlaying = Director.State == DirectorState.Playing;
        bool isHoldingAtEnd = isPlaying && lastTime >= Director.Duration && lastTime == Director.Time;
        lastTime = Director.Time;
        if (isPlaying != wasPlaying)
            OnStateChanged(wasPlaying = isPlaying);
        else if (isHoldingAtEnd)
            BroadcastEventFinish();
        if (onFinishCallbackOffset != 0 && Director.Time >= Director.Duration + onFinishCallbackOffset)
            BroadcastEventFinish();
    }

    private void OnStateChanged(bool isPlaying)
    {
        if (isPlaying)
        {
            hasCalledOnFinish = false;
            OnPlay?.Invoke();
        }
        else if (onFinishCallbackOffset == 0)
        {
            BroadcastEventFinish();
        }
    }
}
