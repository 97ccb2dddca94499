using System.Numerics;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Fades graphics towards the edges of its rectangle. The graphics below get their materials from it.</summary>
public sealed class Rect2DHelper : Component
{
    // By index: which way it fades.
    private static readonly string[] _fadeTypes = ["_FADE_OFF", "_FADE_X", "_FADE_Y"];

    private static readonly UniformName fadeRect = "_FadeRect";

    /// <summary>Where the fade begins: 0 in the middle, 1 at the edge.</summary>
    public float ThresholdX = 1;
    public float ThresholdY = 1;
    public float FadeMult = 1;

    /// <summary>0: it does not fade; 1: to the sides; 2: up and down.</summary>
    [Stored] private int fadeType_State = 0;

    private readonly Dictionary<Material, Material> modified = [];

    /// <summary>A copy with the settings of its first use.</summary>
    public Material? GetModifiedMaterial(Material? material)
    {
        if (material == null)
            return null;
        if (!modified.TryGetValue(material, out var copy))
            modified[material] = copy = Modify(material.Copy());
        return copy;
    }

    protected override void OnStart() => modified.Clear();

    protected override void OnLateFrame()
    {
        if (modified.Count == 0 || Object.Rect is not { } rect)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        var (a, b) = (WindowsManager.WorldToUIScreen(corners[0]), WindowsManager.WorldToUIScreen(corners[2]));
        foreach (var material in modified.Values)
            material.Set(fadeRect, new Vector4(a.X, a.Y, b.X, b.Y));
    }

    private Material Modify(Material material)
    {
        if (material.Shader == Material.UI.Shader && Assets.Installed.Load<Shader>("shaders/ui-edge-fade") is { } fading)
            material.Shader = fading;
        // The tutorial's hand must not point at something half faded.
        int type = FtueManager.InTutorial ? 0 : fadeType_State;
        for (int i = 0; i < _fadeTypes.Length; i++)
            material.Set(_fadeTypes[i], i == type);
        material.Set("_FadeType", (float)fadeType_State);
        material.Set("_ThresholdX", ThresholdX);
        material.Set("_ThresholdY", ThresholdY);
        material.Set("_FadeMult", FadeMult);
        return material;
    }
}
