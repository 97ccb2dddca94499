using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Turns the scaled frame time into fixed-length steps at five rates.</summary>
public sealed class GameTickManager : Component
{
    /// <summary>The value is the number of steps per second.</summary>
    public enum TickRates
    {
        TICKONCEPERSECOND = 1,
        TICK5HZ = 5,
        TICK10HZ = 10,
        TICK15HZ = 15,
        TICK30HZ = 30,
    }

    private sealed class GameTickInfo(TickRates tickRate)
    {
        public readonly TickRates TickRate = tickRate;

        /// <summary>The step length in seconds.</summary>
        public readonly float Rate = 1f / (int)tickRate;

        /// <summary>Frame time that no step has consumed yet.</summary>
        public float ElapsedTime;
        public Action<float>? TickUpdate;
    }

    private static WeakReference<GameTickManager>? instance;

    private readonly GameTickInfo[] TickUpdates = [.. Enum.GetValues<TickRates>().Select(rate => new GameTickInfo(rate))];

    public static GameTickManager? Instance => instance.Live();

    /// <param name="callback">Gets the step length. A change during a step takes effect from the next step.</param>
    public void RegisterTickUpdate(Action<float> callback, TickRates tickRate) => Find(tickRate)?.TickUpdate += callback;

    public void UnregisterTickUpdate(Action<float> callback, TickRates tickRate) => Find(tickRate)?.TickUpdate -= callback;

    /// <summary>Runs one step at once at every rate that has callbacks, and restarts its accumulation.</summary>
    public void StartTicking()
    {
        foreach (var entry in TickUpdates)
        {
            if (entry.TickUpdate == null)
                continue;
            entry.ElapsedTime = 0;
            entry.TickUpdate(entry.Rate);
        }
    }

    protected override void OnCreate() => instance = new(this);

    protected override void OnStart() => StartTicking();

    protected override void OnFrame()
    {
        foreach (var entry in TickUpdates)
        {
            entry.ElapsedTime += Clock.Delta;
            while (entry.ElapsedTime >= entry.Rate)
            {
                // Consumed first: a callback may restart the accumulation, or throw.
                entry.ElapsedTime -= entry.Rate;
                entry.TickUpdate?.Invoke(entry.Rate);
            }
        }
    }

    private GameTickInfo? Find(TickRates tickRate)
    {
        foreach (var entry in TickUpdates)
            if (entry.TickRate == tickRate)
                return entry;
        return null;
    }
}
