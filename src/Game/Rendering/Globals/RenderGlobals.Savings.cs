/*
 * Reduces drawing by cutting off the bottom of the screen, hiding the skybox and swapping the
 * water's material. SetupHudOptimizations and RemoveHudOptimizations are opposites that both go
 * through CullBottomPercentOfScreen, where a share of 0 restores the whole screen. The cut narrows
 * the main camera's viewport and adjusts its projection to match, while the flares use a camera of
 * their own. The water check is independent of this and depends on the render profile.
 */
using System.Numerics;
using Brask.Pellam;
using Brask.Sarvik;
using Engine;

namespace Brask;

// Savings for slow devices: not drawing what the HUD covers, and still water.
public sealed partial class RenderGlobals
{
    private const string LevelRoot = "LevelContainer";
    private const float LowPerformanceWarningDelaySeconds = 5;

    private static readonly UniformName scissorRect = "_ScissorRect";
    /// <summary>
    /// Areas here are given by two corners in shares of the screen, with Y counted from the bottom.
    /// </summary>
    private static readonly Area wholeScreen = new(Vector2.Zero, Vector2.One);

    /// <summary>The share of the screen's height that the HUD optimisation cuts off.</summary>
    public static float BottomCullPercentage { get; set; } = 0.176f;

    /// <summary>Always false: the scene shows between the HUD's controls, so none of it may be cut off.</summary>
    public static bool isHudUp => false;

    /// <summary>Does nothing; see <see cref="isHudUp"/>.</summary>
    public static void HudIsUp(bool up)
    {
    }

    /// <summary>
    /// The cut and the hidden skybox take effect at once, but the warning is enabled five seconds
    /// later. A set without a skybox object simply skips that step.
    /// </summary>
    public static void SetupHudOptimizations(RenderGlobals rg)
    {
        rg.CullBottomPercentOfScreen(BottomCullPercentage);
        rg.Later(LowPerformanceWarningDelaySeconds, EnableLowPerformanceWarning);
        rg.SkyboxObject?.Active = false;
    }

    public static void RemoveHudOptimizations(RenderGlobals rg)
    {
        rg.CullBottomPercentOfScreen(0);
        DisableLowPerformanceWarning();
        rg.SkyboxObject?.Active = true;
    }

    public static void PauseHudOptimizations(bool pause)
    {
        if (!isHudUp || Instance is not { } globals)
            return;
        if (pause)
            RemoveHudOptimizations(globals);
        else
            SetupHudOptimizations(globals);
    }

    public static void EnableLowPerformanceWarning() => PerformanceStats.Instance?.AllowTelemetry = true;

    public static void DisableLowPerformanceWarning() => PerformanceStats.Instance?.AllowTelemetry = false;

    /// <summary>Draws only that part of the camera's view, without squeezing it.</summary>
    public static void SetScissorRectForCamera(Area r, Camera? cam)
    {
        if (cam == null)
            return;
        r = r.Intersect(wholeScreen);
        // An earlier cut is undone before the projection is read, so that repeated calls don't add
        // up.
        RemoveScissorRectForCamera(cam);
        var projection = cam.Projection;
        cam.Viewport = r;
        // Stretches the kept part over the full clip range. For an area from Y 0.2 to 1, the size
        // is 0.8 and the centre 0.6, so the scale is 1.25 and the shift -0.25. The area's lower
        // edge, at -0.6 in clip space, lands on -1, and the top stays at 1.
        var shift = (Vector2.One - 2 * r.Center) / r.Size;
        cam.ProjectionOverride = projection * Matrix4x4.CreateScale(1 / r.Size.X, 1 / r.Size.Y, 1) * Matrix4x4.CreateTranslation(shift.X, shift.Y, 0);
    }

    public static void RemoveScissorRectForCamera(Camera? cam)
    {
        cam?.Viewport = wholeScreen;
        cam?.ProjectionOverride = null;
    }

    public static void PrepareForBuild()
    {
        Instance?.CheckReplaceWaterShaderForLowEnd(new RenderProfile().Highest());
        DisableLowPerformanceWarning();
    }

    /// <param name="percent">A share of the screen's height, from 0 to 1.</param>
    public void CullBottomPercentOfScreen(float percent)
    {
        // The main camera has to be found first, since the search for the flare camera starts from
        // it.
        mainCamera ??= FindMainCamera();
        flareCamera ??= FindFlareCamera(mainCamera);
        // X, Y, width and height: a share of 0.176 gives (0, 0.176, 1, 0.824), and 0 gives the
        // whole screen.
        ShaderGlobals.Set(scissorRect, new Vector4(0, percent, 1, 1 - percent));
        if (percent == 0)
        {
            RestoreWholeScreen();
            return;
        }
        // Flares are placed on the whole screen, so they get an uncut copy of the camera.
        if (mainCamera is { } camera && flareCamera?.Object.Parent is { } holder && holder.Get<Camera>() == null)
            FlareBatch?.SwitchCamera(CameraCopies.AddTo(holder, camera));
        // Comes after the flare copy, which would otherwise be taken from a camera that is already
        // cut.
        SetScissorRectForCamera(new(new(0, percent), Vector2.One), mainCamera);
    }

    /// <summary>
    /// Keeps an object that is already set. Otherwise the first child whose name contains "Skybox"
    /// or "Sky_Box", in exactly that case, is taken, and further matches are only logged.
    /// </summary>
    public void FindSkyboxObject()
    {
        if (SkyboxObject != null || Scenes.Find(LevelRoot + "/WorldRoot/No_Merge") is not { } unmerged)
            return;
        foreach (var child in unmerged.Children.Where(child => child.Name.Contains("Skybox") || child.Name.Contains("Sky_Box")))
            if (SkyboxObject == null)
                SkyboxObject = child;
            else
                LogManager.Log("Found another Skybox object: " + child.Name, LogChannel.RENDERING);
    }

    public void CheckReplaceWaterShaderForLowEnd(RenderProfile? profile)
    {
        // Goes on only for a profile that lacks environment reflections or is the lowest one. A
        // missing profile, material, shader or level ends the call with nothing changed.
        if (profile is null or { enviro_reflections: true, general_lowest: false }
            || LowEndWaterMaterial == null || GameShaders.Find(GameShaders.Water) is not { } water || Scenes.Find(LevelRoot) is not { } level)
            return;
        List<MeshRenderer> renderers = [];
        level.GetAllInChildren(renderers);
        // Only the water entries of a renderer are swapped; its other materials keep their places
        // in the array.
        foreach (var renderer in renderers.Where(renderer => renderer.SharedMaterials.Any(IsWater)))
            renderer.SharedMaterials = [.. renderer.SharedMaterials.Select(material => IsWater(material) ? LowEndWaterMaterial : material)];

        // Compares shader names, so different materials that share the water shader all match. An
        // empty material slot doesn't.
        bool IsWater(Material? material) => material?.Shader.Name == water.Name;
    }

    /// <summary>
    /// Both cameras are reset before the check, so the one that exists is restored even if the
    /// other is missing. The flare batch then goes back to the main camera.
    /// </summary>
    private void RestoreWholeScreen()
    {
        RemoveScissorRectForCamera(mainCamera);
        RemoveScissorRectForCamera(flareCamera);
        if (mainCamera == null || flareCamera == null)
            LogManager.LogError("Setting up the flare batch failed: the main camera or the flare camera is missing.");
        else if (FlareBatch is { } batch)
            batch.SwitchCamera(mainCamera);
        else
            LogManager.LogError("Assigning the main camera to the flare batch failed: the flare camera has no batch.");
    }

    /// <summary>
    /// Waits for at least one end of frame and then until a profile exists. Checking earlier would
    /// do nothing, because CheckReplaceWaterShaderForLowEnd returns on a null profile and doesn't
    /// try again.
    /// </summary>
    private IEnumerator<Wait> CheckWaterOnceProfileIsKnown()
    {
        do
            yield return Wait.EndOfFrame;
        while (RenderProfileManager.GetActiveProfile() == null);
        CheckReplaceWaterShaderForLowEnd(RenderProfileManager.GetActiveProfile());
    }
}
