/*
 * Keeps the enabled lights and writes them to ShaderGlobals.View for one camera. Light adds and
 * removes itself as it is enabled and disabled. SetUniforms sorts point lights into the shared
 * scratch list through Insert, so it must run again for each camera.
 */
using System.Numerics;

namespace Engine;

/// <summary>Sets the light uniforms for the camera that is about to draw.</summary>
internal static class Lights
{
    private const int MAX_POINT_LIGHTS = 4;

    private static readonly UniformName sun = "light";
    private static readonly UniformName lampCount = "Lamps";
    private static readonly (UniformName Place, UniformName Color)[] lamps =
        [.. Enumerable.Range(0, MAX_POINT_LIGHTS).Select(i => (new UniformName($"lamp{i}"), new UniformName($"lampColor{i}")))];

    private static readonly List<Light> all = [];
    private static readonly List<Light> nearest = [];

    public static void Start() => EngineHost.OnReset(all.Clear);

    public static void Add(Light light) => all.Add(light);

    public static void Remove(Light light) => all.Remove(light);

    public static void SetUniforms(Camera camera)
    {
        var eye = camera.Transform;
        // The default light comes from the upper left, behind the camera.
        var towards = Vector3.Normalize(eye.Up * 0.53f - eye.Right * 0.41f - eye.Forward * 0.74f);
        nearest.Clear();
        foreach (var light in all)
            if (light.Range > 0)
                Insert(light, eye.WorldPosition);
            else
                towards = -light.Direction;
        ShaderGlobals.View.Set(sun, towards);
        // Only the slots in use are written below, so this count tells which lamps are current.
        ShaderGlobals.View.Set(lampCount, (float)nearest.Count);
        for (int i = 0; i < nearest.Count; i++)
        {
            var (place, color) = lamps[i];
            var light = nearest[i];
            // The fourth component carries the range, and the colour's alpha carries the
            // intensity.
            ShaderGlobals.View.Set(place, new Vector4(light.Transform.WorldPosition, light.Range));
            ShaderGlobals.View.Set(color, light.Color.WithAlpha(light.Intensity));
        }
    }

    /// <summary>
    /// Keeps the list sorted, nearest first, and drops the fifth light. On a tie the earlier light
    /// stays ahead.
    /// </summary>
    private static void Insert(Light light, Vector3 eye)
    {
        int at = nearest.Count;
        while (at > 0 && Distance(light, eye) < Distance(nearest[at - 1], eye))
            at--;
        nearest.Insert(at, light);
        if (nearest.Count > MAX_POINT_LIGHTS)
            nearest.RemoveAt(MAX_POINT_LIGHTS);
    }

    /// <summary>
    /// Measured to the edge of the range, negative inside it: range 10 at distance 12 gives 2 and
    /// beats range 1 at distance 5, which gives 4.
    /// </summary>
    private static float Distance(Light light, Vector3 eye) => Vector3.Distance(light.Transform.WorldPosition, eye) - light.Range;
}
