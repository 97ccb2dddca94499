namespace Brask;

/// <summary>How the program was launched.</summary>
public static class BraskBootParams
{
    public enum LAUNCH_TYPE
    {
        LAUNCH_UNKNOWN = 0,
        LAUNCH_DEFAULT = 1,

        /// <summary>Through the developer launcher.</summary>
        LAUNCH_SELECTOR = 2,
    }

    public static LAUNCH_TYPE LaunchType { get; set; }

    /// <summary>False while content is only being previewed: effects then neither end nor touch the game.</summary>
    public static bool HasAppLaunched => LaunchType != LAUNCH_TYPE.LAUNCH_UNKNOWN;

    /// <summary>Keeps the type that the developer launcher has set.</summary>
    public static void MarkLaunched()
    {
        if (!HasAppLaunched)
            LaunchType = LAUNCH_TYPE.LAUNCH_DEFAULT;
    }
}
