using Engine;

namespace Brask.Pellam.FirstResponder;

/// <summary>Decides which messages about a battle's responses reach the engine's log.</summary>
public sealed class FirstResponderLogger : Component
{
    public enum LogLevel
    {
        None = 0,
        Debug = 1,
        Verbose = 2,
        RuleVerbose = 3,

        /// <summary>Like <see cref="RuleVerbose"/>, without the levels below.</summary>
        OnlyRuleVerbose = 4,
    }

    public enum LoggerType
    {
        LogManager = 0,
        Engine = 1,
    }

    private const string ALL = "All";

    private static LogLevel logLevel;
    private static LoggerType logger;

    /// <summary>"All", then the names of the loaded responses.</summary>
    public static string[] ResponseData { get; set; } = [ALL];

    /// <summary>An index into <see cref="ResponseData"/>.</summary>
    public static int SelectedResponseIndex { get; set; }

    [Stored] public LogLevel CurrentLevel { get; set; }

    [Stored] public LoggerType CurrentLogger { get; set; }

    private FirstResponder? firstResponder;

    public void Init(FirstResponder firstResponder)
    {
        this.firstResponder = firstResponder;
        firstResponder.DataLoader.OnDataLoadEnd += ListResponses;
    }

    public static void Log(string message, LogLevel level)
    {
        bool isWanted = logLevel >= level && (level > LogLevel.Verbose || logLevel != LogLevel.OnlyRuleVerbose);
        if (isWanted && logger == LoggerType.Engine)
            Engine.Log.Info(message);
    }

    /// <summary>For messages about one response: written when that one or all are selected.</summary>
    public static void Log(string message, ResponseData response, LogLevel level)
    {
        if (SelectedResponseIndex <= 0 || SelectedResponseIndex >= ResponseData.Length || ResponseData[SelectedResponseIndex] == response.Name)
            Log(message, level);
    }

    protected override void OnFrame() => (logLevel, logger) = (CurrentLevel, CurrentLogger);

    protected override void OnDestroy()
    {
        (logLevel, logger) = (LogLevel.None, LoggerType.LogManager);
        firstResponder?.DataLoader.OnDataLoadEnd -= ListResponses;
    }

    private void ListResponses(int count) => ResponseData = [ALL, .. firstResponder!.DataLoader.GetAll().Select(static response => response.Name)];
}
