namespace Brask;

/// <summary>Which build of the program this is.</summary>
public static class BuildInfo
{
    public const string Info = "100000";
    public const int Number = 100000;

    /// <summary>The change-list: servers choose by it what they answer and which content they hand out.</summary>
    public const int CL = 100000;

    public const int SimVersion = 0;
    public const string ServerIncrementalVersion = "N/A";
}
