namespace Brask.Pellam;

/// <summary>Names a section of code for the authoring editor's profiler. In the game it does nothing.</summary>
public static class BraskProfiler
{
    public static void BeginSample(string name)
    {
    }

    public static void EndSample()
    {
    }
}
