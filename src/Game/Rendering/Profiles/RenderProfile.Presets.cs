/*
 * Fills in a profile from local presets, and picks one by the device's processor, graphics chip
 * and memory. The cheaper presets build on each other: High calls Medium, which calls Low, which
 * calls Lowest, and each then overrides a few values. Ultra builds on Highest in the same way. A
 * preset must call its base first, or the base would overwrite its changes.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Brask.Sarvik;

// The presets for when the server names no profile. Each changes a fresh profile and returns it.
public sealed partial class RenderProfile
{
    public RenderProfile BestGuess() => BestGuess(Device.Current.Processor, Device.Current.GpuName, Device.Current.MemoryMegabytes);

    /// <summary>
    /// The first match wins, so a desktop gets Ultra whatever its memory. "Apple A9 GPU" gives 9
    /// and so Highest, while "Apple M1" gives 1 and goes on to the memory test. There 2048 MB is
    /// still Medium and 2049 MB is High. A name without digits counts as 0.
    /// </summary>
    public RenderProfile BestGuess(string processor, string gpu, int memoryMegabytes) =>
        processor.Contains("Desktop") ? Ultra()
        : memoryMegabytes <= 512 ? Lowest()
        : gpu.Contains("Apple") && ParseOrZero(Digits().Match(gpu).Value) is >= 8 and <= 99 ? Highest()
        : memoryMegabytes > 2048 ? High()
        : Medium();

    /// <summary>
    /// Leaves postfx_hdr and postfx_dof alone, so they are off only because a fresh profile starts
    /// that way. Called after Highest on the same object, it would keep both on.
    /// </summary>
    public RenderProfile Lowest()
    {
        _id = "Lowest (Local)";
        SetSurfaceFeatures(false);
        enviro_complex_playfield = false;
        postfx_planar_reflections = postfx_distortion = postfx_vignette = fx_flare = general_lowest = false;
        enviro_detail = fx_trails = fx_particles = "Low";
        postfx_bloom = "Off";
        postfx_shadows_blob = true;
        postfx_shadows_dynamic = false;
        system_quality = "Fastest";
        screen_width_string = "720";
        general_fps_target_string = "30";
        return this;
    }

    /// <summary>
    /// RenderProfileManager looks for "_Unsupported" in the id to set lowPerformance, so that part
    /// of the id must stay.
    /// </summary>
    public RenderProfile Unsupported()
    {
        Lowest();
        (_id, general_lowest) = ("_Unsupported (Local)", true);
        return this;
    }

    public RenderProfile Low()
    {
        Lowest();
        _id = "Low (Local)";
        fx_trails = "Medium";
        system_quality = "Fast";
        character_fresnel = postfx_vignette = true;
        return this;
    }

    public RenderProfile Medium()
    {
        Low();
        _id = "Medium (Local)";
        postfx_bloom = "Low";
        fx_particles = "Medium";
        general_fps_target_string = "60";
        enviro_normalmap = fx_flare = true;
        return this;
    }

    public RenderProfile High()
    {
        Medium();
        (_id, screen_width_string) = ("High (Local)", "1080");
        enviro_specular = enviro_reflections = enviro_vertex_animation = enviro_complex_playfield = postfx_hdr = true;
        return this;
    }

    /// <summary>
    /// Doesn't set enviro_complex_playfield, which is on by default in a fresh profile.
    /// </summary>
    public RenderProfile Highest()
    {
        _id = "Highest (Local)";
        SetSurfaceFeatures(true);
        postfx_planar_reflections = postfx_dof = postfx_distortion = postfx_vignette = postfx_hdr = fx_flare = true;
        enviro_detail = fx_trails = fx_particles = "High";
        postfx_bloom = "Medium";
        postfx_shadows_blob = false;
        postfx_shadows_dynamic = true;
        general_lowest = false;
        system_quality = "Fantastic";
        screen_width_string = "1080";
        general_fps_target_string = "60";
        return this;
    }

    public RenderProfile Ultra()
    {
        Highest();
        _id = "Ultra (Local)";
        postfx_bloom = "High";
        system_quality = "Ultra2x";
        // Zero makes ResolutionManager skip the change, so the scene keeps the window's size.
        screen_width_string = "0";
        return this;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();

    /// <summary>
    /// Leaves out enviro_complex_playfield, which Lowest therefore clears by itself.
    /// </summary>
    private void SetSurfaceFeatures(bool on)
    {
        character_fresnel = character_specular = character_normalmap = character_reflections = on;
        enviro_reflections = enviro_fresnel = enviro_specular = enviro_normalmap = enviro_vertex_animation = on;
    }
}
