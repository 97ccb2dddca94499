/*
 * Measures a FirstResponder by listening to its start and end events. Init supplies the object,
 * and OnFrame calls StartProfiling when the stored Level differs from the level in force, which
 * attaches the handlers. Each start handler notes the reading of one shared stopwatch, and the
 * matching end handler logs the difference. StopProfiling detaches everything, also when the
 * component is destroyed.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Brask.Pellam.FirstResponder;

/// <summary>Logs how long a battle takes to load its responses, to choose among them and, at the deepest level, to handle each event.</summary>
public sealed class FirstResponderProfiler : Component
{
    public enum ProfileLevel
    {
        None = 0,
        Normal = 1,
        Deep = 2,
    }

    private readonly Stopwatch sw = new();
    /// <summary>
    /// The level in force, whereas Level is the wanted one.
    /// </summary>
    private ProfileLevel currentLevel;
    private FirstResponder? firstResponder;
    private long resolveTicks;
    private long eventTicks;
    private long dataLoadTicks;
    private int resolveDataCount;
    private string eventName = "";

    /// <summary>Takes effect in the next frame.</summary>
    [Stored] public ProfileLevel Level { get; set; }

    public void Init(FirstResponder firstResponder) => this.firstResponder = firstResponder;

    public void StartProfiling(ProfileLevel level)
    {
        // Removes handlers of an earlier start, which would otherwise report twice. It also resets
        // Level to None, so the assignment below must restore it from the parameter.
        StopProfiling();
        if (firstResponder == null)
            return;
        Level = currentLevel = level;
        if (level == ProfileLevel.None)
            return;
        // Only this level listens to single events.
        if (level == ProfileLevel.Deep)
        {
            firstResponder.Inputter.OnEventReceived += OnEventReceived;
            firstResponder.Inputter.OnEventInputted += OnEventInputted;
        }
        firstResponder.DataLoader.OnDataLoadStart += OnDataLoadStart;
        firstResponder.DataLoader.OnDataLoadEnd += OnDataLoadEnd;
        firstResponder.Resolver.OnResolveStart += OnResolveStart;
        firstResponder.Resolver.OnResolveEnd += OnResolveEnd;
        sw.Restart();
    }

    public void StopProfiling()
    {
        sw.Stop();
        Level = currentLevel = ProfileLevel.None;
        if (firstResponder == null)
            return;
        // Removing a handler that was never attached does nothing, so all levels can share this
        // path.
        firstResponder.Inputter.OnEventReceived -= OnEventReceived;
        firstResponder.Inputter.OnEventInputted -= OnEventInputted;
        firstResponder.DataLoader.OnDataLoadStart -= OnDataLoadStart;
        firstResponder.DataLoader.OnDataLoadEnd -= OnDataLoadEnd;
        firstResponder.Resolver.OnResolveStart -= OnResolveStart;
        firstResponder.Resolver.OnResolveEnd -= OnResolveEnd;
    }

    protected override void OnFrame()
    {
        // Before Init the wanted level just waits.
        if (Level != currentLevel && firstResponder != null)
            StartProfiling(Level);
    }

    protected override void OnDestroy() => StopProfiling();

    private void OnDataLoadStart() => dataLoadTicks = sw.ElapsedTicks;

    private void OnDataLoadEnd(int count) => Report($"[[ Data ]] Loaded. Items: {count} took {TicksToMs(dataLoadTicks)} ms.");

    /// <summary>
    /// Keeps the number of rows going in, so that the end can report, say, 3/40.
    /// </summary>
    private void OnResolveStart(int count) => (resolveDataCount, resolveTicks) = (count, sw.ElapsedTicks);

    private void OnResolveEnd(int count) => Report($"[[ Resolving ]] {count}/{resolveDataCount} data rows took {TicksToMs(resolveTicks)} ms.");

    private void OnEventReceived(IInputtable source, string name) => (eventName, eventTicks) = (name, sw.ElapsedTicks);

    private void OnEventInputted(EventInput input) => Report($"[[ Event ]] inputting {eventName}({input.id}) took {TicksToMs(eventTicks)} ms.");

    /// <summary>
    /// Stopwatch ticks depend on the machine: at a frequency of 10,000,000 per second, 25,000 ticks
    /// are 2.5 ms.
    /// </summary>
    private float TicksToMs(long start) => (sw.ElapsedTicks - start) * 1000f / Stopwatch.Frequency;

    /// <summary>
    /// Taking a FormattableString delays the formatting, so that the invariant culture writes 2.5
    /// and not 2,5 on some systems.
    /// </summary>
    private static void Report(FormattableString message) => Log.Warn("[FirstResponder Profile] " + message.ToString(CultureInfo.InvariantCulture));
}
