using Engine;

namespace Brask.Sarvik;

/// <summary>The costly engine settings that a render profile selects by name.</summary>
/// <param name="Samples">The multisample count.</param>
/// <param name="ShadowResolution">The width of the shadow map in pixels.</param>
public sealed record QualityLevel(string Name, int Samples, int ShadowResolution)
{
    private const int FallbackIndex = 3;

    private static readonly QualityLevel[] all =
    [
        new("Fastest", 0, 512),
        new("Fast", 0, 1024),
        new("Simple", 0, 1024),
        new("Good", 0, 1024),
        new("Fantastic", 0, 2048),
        new("Ultra2x", 4, 4096),
    ];

    private static QualityLevel? current;

    public static QualityLevel Current => current ?? all[FallbackIndex];

    /// <summary>An unknown name gives a middle level.</summary>
    public static QualityLevel Find(string name) => Array.Find(all, level => level.Name == name) ?? all[FallbackIndex];

    public void Apply()
    {
        (current, Screen.Samples) = (this, Samples);
        EngineHost.OnReset(static () => current = null);
    }
}
