/*
 * Exchanges the figures' shader for a variant whose integer constants are uniforms, so that
 * features can change while the game runs. Keys and finger counts both end in Choose, which flips
 * one global or restores the defaults. The original shader is kept and goes back onto the
 * materials when the component is destroyed.
 */
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Switches features of the world's shader by the keys 1 to 6, or by a touch with that many fingers.</summary>
public sealed class ShaderSwitchingController : Component
{
    /// <summary>
    /// The order decides the number: key 1 is the first entry, and the number after the last entry
    /// restores the defaults.
    /// </summary>
    private static readonly (string Keyword, string Off, string On)[] options =
    [
        ("EMISSIVE_ON", "EMISSIVE OFF", "EMISSIVE_ON"),
        ("LIGHTWRAP_ON", "LIGHTWRAP OFF", "LIGHTWRAP ON"),
        ("DIFFUSE_ON", "DIFFUSE OFF", "DIFFUSE ON"),
        ("SPECULAR_ON", "SPECULAR OFF", "SPECULAR ON"),
        ("NORMALMAP_ON", "NORMALMAP OFF", "NORMALMAP ON"),
    ];

    /// <summary>
    /// LIGHTMAP_ON has no entry among the options, so it is only ever switched on here.
    /// </summary>
    private static readonly string[] defaults = ["EMISSIVE_ON", "LIGHTWRAP_ON", "SPECULAR_ON", "NORMALMAP_ON", "LIGHTMAP_ON"];

    private Shader gameShader = null!;
    private Shader switchableShader = null!;
    private int maxFingerCount;

    protected override void OnStart()
    {
        gameShader = Material.Figure.Shader;
        string text = File.ReadAllText(Path.Combine(Assets.FindContentFolder()!, gameShader.Name + ".glsl"));
        // A constant is fixed when the shader is compiled, a uniform can be set at any time. The
        // replacement matches the exact text "const int ", so a switch declared in another way
        // stays fixed.
        switchableShader = Shader.Read(gameShader.Name, text.Replace("const int ", "uniform int "));
        Replace(gameShader, switchableShader);
        SetDefaults();
    }

    protected override void OnDestroy() => Replace(switchableShader, gameShader);

    protected override void OnFrame()
    {
        for (int option = 1; option <= options.Length + 1; option++)
        {
            // The lowest pressed number wins, as the loop ends after one choice.
            if (!DeveloperPanel.IsPressed(Key.Zero + option))
                continue;
            Choose(option);
            break;
        }
        CountFingers();
    }

    private static void Replace(Shader old, Shader replacement)
    {
        List<Material> materials = [];
        Material.GetAll(materials);
        // Materials with another shader are left alone.
        foreach (var material in materials.Where(material => material.Shader == old))
            material.Shader = replacement;
    }

    private void CountFingers()
    {
        int count = 0;
        foreach (var touch in Input.Touches)
            count += touch.Phase == TouchPhase.Ended ? 0 : 1;
        // The choice waits until every finger is up. Three fingers lifted one by one count 2, 1
        // and 0, but the maximum stays 3 and chooses DIFFUSE_ON.
        maxFingerCount = Math.Max(maxFingerCount, count);
        if (count > 0 || maxFingerCount == 0)
            return;
        // The mouse counts as the first finger. Its clicks switch nothing: they are meant for the game.
        if (maxFingerCount > 1)
        {
            Log.Info($"Fingercount = {maxFingerCount}");
            Choose(maxFingerCount);
        }
        maxFingerCount = 0;
    }

    private static void Choose(int option)
    {
        // Finger counts can exceed the options, and seven or more do nothing.
        if (option < 1 || option > options.Length + 1)
            return;
        Log.Info($"{option}");
        if (option > options.Length)
        {
            SetDefaults();
            return;
        }
        var (keyword, off, on) = options[option - 1];
        // What nobody has switched yet is on.
        bool isOn = ShaderGlobals.Find(keyword) is not { X: 0 };
        ShaderGlobals.Set(keyword, !isOn);
        Log.Info(isOn ? off : on);
    }

    private static void SetDefaults() => Array.ForEach(defaults, static keyword => ShaderGlobals.Set(keyword, true));
}
