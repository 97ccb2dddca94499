/*
 * Draws the buttons that edit a render profile while the game runs. Draw walks PanelGroups, and
 * DrawSetting reads each named property by reflection, passes its value to the wrapper for its
 * type and writes the result back to this same profile object. The wrappers end in PanelButton,
 * which notes each press in a static flag. Draw clears that flag first and applies the profile at
 * the end only if a button was pressed.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Brask.Sarvik;

// The developer panel. Call Draw in every frame, inside a DevGui area.
public sealed partial class RenderProfile
{
    private const float GroupSpacing = 5;

    private static readonly Color off = new(0.6f, 0.6f, 0.6f), red = new(1, 0.4f, 0.35f), yellow = new(1, 0.9f, 0.3f), green = new(0.45f, 1, 0.45f);
    private static readonly (string, Color)[] frameRates = [("0", off), ("30", yellow), ("60", green)];
    private static readonly (string, Color)[] detailLevels = [("Off", off), ("Low", red), ("Medium", yellow), ("High", green)];
    /// <summary>
    /// The position counts: twice the index is the number of samples.
    /// </summary>
    private static readonly (string, Color)[] sampleCounts = [("Off", off), ("2x", yellow), ("4x", green)];

    private static Vector2 buttonSize;
    /// <summary>
    /// Static because the wrappers are static; it covers the buttons drawn since the last start of
    /// Draw.
    /// </summary>
    private static bool hasPanelChanged;

    /// <summary>
    /// The exclusive or flips the value on a press and keeps it otherwise: true ^ true gives false,
    /// true ^ false stays true.
    /// </summary>
    public static bool ToggleWrapper(string text, bool value) => value ^ PanelButton($"{text} {(value ? "ON" : "OFF")}", value ? green : red);

    public static string FPSTargetWrapper(string text, string value) => Cycle(text, value, frameRates);

    public static string LodWrapper(string text, string value) => Cycle(text, value, detailLevels);

    public static void FSAAWrapper(string text)
    {
        // Halving the sample count gives the index: 0 is "Off", 2 is "2x" and 4 is "4x". A count
        // of 6 or more would fall outside the array.
        string samples = Cycle(text, sampleCounts[Screen.Samples / 2].Item1, sampleCounts);
        Screen.Samples = 2 * Array.FindIndex(sampleCounts, step => step.Item1 == samples);
    }

    /// <summary>
    /// A value that isn't in the array has index -1, so a press picks the first entry. The array
    /// must not be empty, or a press divides by zero.
    /// </summary>
    public static float MultiFloatSelect(string text, float[] values, float value) =>
        PanelButton(FormattableString.Invariant($"{text}:{value}"), DevGui.Color) ? values[(Array.IndexOf(values, value) + 1) % values.Length] : value;

    public static float MultiButtonFloatSelect(string text, float[] values, float value)
    {
        DevGui.Label(text);
        DevGui.Row();
        foreach (float option in values)
            if (PanelButton(option.ToString("F", CultureInfo.InvariantCulture), option == value ? green : DevGui.Color))
                value = option;
        DevGui.End();
        return value;
    }

    /// <param name="options">The size of a button.</param>
    public void Draw(bool horizontalGrouping = true, Vector2 options = default)
    {
        hasPanelChanged = false;
        buttonSize = options;
        // Read back from the engine in every frame, so the toggle shows the samples in force and
        // not the value loaded with the profile.
        postfx_fsaa = Screen.Samples != 0;
        DevGui.Label($"{_id}, ShaderLOD: {ShaderGlobals.Detail} {Screen.Width}x{Screen.Height}");
        DevGui.Space(GroupSpacing);
        DevGui.Label($"Live Quality frame rate {App.TargetFrameRate} ( Default: {defaultFrameRate} )");
        DevGui.Label($"Live Quality samples {Screen.Samples} ( Default: {defaultSamples} )");
        foreach (string[] group in PanelGroups)
        {
            if (horizontalGrouping)
                DevGui.Row();
            Array.ForEach(group, DrawSetting);
            if (horizontalGrouping)
                DevGui.End();
            DevGui.Space(GroupSpacing);
        }
        // The button call stands on the left so that it runs in every frame; after the flag, it
        // would be skipped whenever a setting had changed.
        if (!DevGui.Button("Re-apply existing settings", options) && !hasPanelChanged)
            return;
        Screen.Samples = postfx_fsaa ? 2 : 0;
        Apply();
        RenderGlobals.Instance?.CheckReplaceWaterShaderForLowEnd(this);
    }

    /// <summary>
    /// Each inner array is one row. A name must belong to a bool or string property, since
    /// DrawSetting casts whatever isn't a bool to string.
    /// </summary>
    private static string[][] PanelGroups =>
    [
        [nameof(general_lowest), nameof(general_fps_target_string), nameof(postfx_shadows_blob), nameof(postfx_shadows_dynamic)],
        [nameof(character_normalmap), nameof(character_specular)],
        [nameof(character_fresnel), nameof(character_reflections)],
        [nameof(enviro_normalmap), nameof(enviro_complex_playfield), nameof(enviro_specular)],
        [nameof(enviro_fresnel), nameof(enviro_reflections)],
        [nameof(enviro_vertex_animation), nameof(enviro_detail)],
        [nameof(postfx_bloom), nameof(postfx_vignette)],
        [nameof(postfx_fsaa), nameof(postfx_distortion), nameof(postfx_planar_reflections)],
        [nameof(fx_flare), nameof(fx_particles), nameof(fx_trails)],
    ];

    /// <summary>A button that steps through the values. A value that isn't among them shows no button.</summary>
    private static string Cycle(string text, string value, (string Value, Color Color)[] steps)
    {
        // Case is ignored, so "high" is found at index 3 and a press gives (3 + 1) % 4 = 0, which
        // is "Off". An unknown value gives -1, and the test below then stops before the button is
        // drawn.
        int index = Array.FindIndex(steps, step => step.Value.Equals(value, StringComparison.OrdinalIgnoreCase));
        return index >= 0 && PanelButton($"{text}:{value}", steps[index].Color) ? steps[(index + 1) % steps.Length].Value : value;
    }

    private static bool PanelButton(string text, Color color)
    {
        // The colour is shared by the whole panel, so it is put back after the button.
        var previous = DevGui.Color;
        DevGui.Color = color;
        bool isPressed = DevGui.Button(text, buttonSize);
        DevGui.Color = previous;
        hasPanelChanged |= isPressed;
        return isPressed;
    }

    private void DrawSetting(string name)
    {
        var property = typeof(RenderProfile).GetProperty(name)!;
        // The order of the cases matters: the frame rate is a string too, and would reach the last
        // case, whose steps don't contain "30", and so lose its button.
        property.SetValue(this, property.GetValue(this) switch
        {
            bool isOn => ToggleWrapper(name, isOn),
            string rate when name == nameof(general_fps_target_string) => FPSTargetWrapper("fps_target", rate),
            var level => LodWrapper(name, (string)level!),
        });
    }
}
