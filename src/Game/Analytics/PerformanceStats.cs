using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Telemetry;
using Engine;
using Newtonsoft.Json;

namespace Brask;

/// <summary>Samples the frame rate and the simulation's tick rate, and reports low rates and each battle's average.</summary>
public sealed partial class PerformanceStats : Component
{
    private static PerformanceStats? _instance;

    private readonly List<int> avgFPSOverLevel = [];

    /// <summary>The length of a sampling window, in seconds of game time.</summary>
    [Stored] private float sampleFrequency = 5;

    private bool discardPartialResults;
    private bool recordingFPSForServer;

    public static PerformanceStats? Instance => _instance.Live();

    public int FPS { get; private set; }

    public int TPS { get; private set; }

    public float MS_Frame { get; private set; }

    /// <summary>Infinite for a window without ticks.</summary>
    public float MS_Tick { get; private set; }

    /// <summary>Whether a low frame rate may be reported. A change discards the current window.</summary>
    public bool AllowTelemetry
    {
        get;
        set
        {
            discardPartialResults |= field != value;
            field = value;
        }
    }

    /// <summary>How far the frame rate may fall below the target before it counts as low. Negative: it never does.</summary>
    public int Threshold { get; set; } = 6;

    public int TargetFPS { get; set; } = 60;

    private int minimumFPS => TargetFPS - Threshold;

    private static int? SimTicks => CombatGameManager.Instance is { HasSim: true } battle ? battle.Sim.TotalTicks : null;

    public static void SetTargetFPS(int value) => InstanceOrError()?.TargetFPS = value;

    public static void SetThreshold(int value) => InstanceOrError()?.Threshold = value;

    // Memory is not measured.
    public static long CurrentMemoryUsage() => -1;

    public static long AvailableMemory() => -1;

    public static void PrintCurrentMemoryUsage()
    {
    }

    public static void PrintAvailableMemory()
    {
    }

    public void StartFPSData()
    {
        avgFPSOverLevel.Clear();
        recordingFPSForServer = true;
    }

    /// <summary>Ends the battle's recording. A battle shorter than one window has no average and is not reported.</summary>
    public void SubmitFPSData(float loadTime, string sceneName)
    {
        if (avgFPSOverLevel.Count > 0)
            TelemetryManager.Instance?.ReportFramerate(JsonConvert.SerializeObject(CreateReport(loadTime, sceneName)));
        recordingFPSForServer = false;
        LogManager.LogWarning("finish fps data " + avgFPSOverLevel.Count);
    }

    protected override void OnCreate() => _instance = this;

    protected override void OnStart() => Run(Sample());

    private static PerformanceStats? InstanceOrError()
    {
        if (Instance == null)
            LogManager.LogError("PerformanceStats does not yet exist.");
        return Instance;
    }

    private FPSData CreateReport(float loadTime, string sceneName) => new()
    {
        averageFPS = (float)avgFPSOverLevel.Average(),
        activeProfile = RenderProfileManager.GetActiveProfile()?._id,
        activeScene = sceneName,
        levelLoadTime = loadTime,
        buildCl = BuildInfo.CL,
        limitFps = SettingsManager.Instance?.Settings.limitFps == true,
    };

    private IEnumerator<Wait> Sample()
    {
        while (true)
        {
            var (startFrame, startTime, startTicks) = (Clock.Frame, Clock.RealNow, SimTicks);
            yield return Wait.Seconds(sampleFrequency);
            if (!discardPartialResults)
                EndWindow((float)(Clock.RealNow - startTime), Clock.Frame - startFrame, SimTicks - (startTicks ?? 0) ?? 0);
            discardPartialResults = false;
        }
    }

    private void EndWindow(float seconds, int frames, int ticks)
    {
        FPS = (int)MathF.Round(frames / seconds);
        TPS = (int)MathF.Round(ticks / seconds);
        MS_Frame = seconds / frames * 1000;
        MS_Tick = seconds / ticks * 1000;
        if (recordingFPSForServer)
            avgFPSOverLevel.Add(FPS);
        if (FPS < minimumFPS && Threshold >= 0 && AllowTelemetry)
            TelemetryManager.Instance?.ReportLowFramerate(FPS);
    }
}
