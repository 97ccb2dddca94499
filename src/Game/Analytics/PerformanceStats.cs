using Engine;

namespace Brask;

/// <summary>Measures the frame rate and reports it.</summary>
public sealed class PerformanceStats : Component
{
    public static PerformanceStats? Instance => null;

    public void StartFPSData()
    {
    }

    public void SubmitFPSData(float loadTime, string sceneName)
    {
    }
}
