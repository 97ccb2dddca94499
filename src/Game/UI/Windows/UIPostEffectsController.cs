using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// While a popup is open, replaces the 3D scene with a blurred still of it and switches the scene's cameras off. The still
/// lies below the screens, so that painted screens stay in sight under the dimmer.
/// </summary>
public sealed class UIPostEffectsController : Component
{
    private const float FADE_SECONDS = 0.15f;

    // A popup may open in a scene's first frame, before all its textures are there: the final still is taken later.
    private const float SETTLE_SECONDS = 0.5f;

    private static readonly UniformName blurDirection = "blurDirection";
    private static UIPostEffectsController? instance;

    [Stored] private PopupDimmer Dimmer = null!;
    [Stored] private RawImage BlurredBackground = null!;
    [Stored] private Material BlurMaterial = null!;
    [Stored] private int game_blurIterations = 2;
    [Stored] private float game_blurSize = 1;

    /// <summary>The screen's size divided by the still's.</summary>
    [Stored] private int game_rtDivisor = 4;
    [Stored] private Color dimmerColorWin_WithFX = new(1, 1, 1, 0.65f);

    private readonly List<Camera> stoppedCameras = [];
    private RenderTexture? still;

    public static UIPostEffectsController? Instance => instance.Live();

    /// <summary>Set by the render profile from its particle quality.</summary>
    public static bool dimWithFX { get; set; } = true;

    public bool BlurIsOn { get; private set; }

    public Color GetPostMatchColor() => dimmerColorWin_WithFX;

    public void PrepareToBlur(UILayer layer, Image target) => Dimmer.PrepareToBlur(layer, target);

    public void BlurBackground()
    {
        Dimmer.BlurBackground();
        if (BlurIsOn)
            return;
        BlurIsOn = true;
        RenderGlobals.PauseHudOptimizations(true);
        StopAllSteps();
        Run(FreezeScene());
    }

    /// <summary>Also cancels a capture that is still pending.</summary>
    public void UnBlurBackground()
    {
        Dimmer.UnBlurBackground();
        if (!BlurIsOn)
            return;
        BlurIsOn = false;
        RenderGlobals.PauseHudOptimizations(false);
        StopAllSteps();
        RestartCameras();
        Run(HideStill());
    }

    protected override void OnCreate()
    {
        instance = this;
        Screen.Changed.Add(CaptureAgain);
    }

    protected override void OnDestroy()
    {
        Screen.Changed.Remove(CaptureAgain);
        RestartCameras();
        ReleaseBlurredBackground();
    }

    private static List<Camera> FindSceneCameras() =>
    [
        .. Scenes.All<Camera>()
            .Where(camera => camera is { IsActive: true, Target: null } && camera != WindowsManager.Instance?.GetUICamera())
            .OrderBy(camera => camera.Depth),
    ];

    /// <summary>The window has a new size, which the still no longer fills.</summary>
    private void CaptureAgain()
    {
        if (!BlurIsOn)
            return;
        StopAllSteps();
        RestartCameras();
        Run(FreezeScene());
    }

    private IEnumerator<Wait> FreezeScene()
    {
        yield return Wait.EndOfFrame;
        if (!Capture(FindSceneCameras()))
            yield break;
        yield return Wait.For(Fade(to: 1));
        yield return Wait.RealSeconds(SETTLE_SECONDS);
        yield return Wait.EndOfFrame;
        stoppedCameras.AddRange(FindSceneCameras());
        Capture(stoppedCameras);
        stoppedCameras.ForEach(camera => camera.Enabled = false);
    }

    private IEnumerator<Wait> HideStill()
    {
        yield return Wait.For(Fade(to: 0));
        ReleaseBlurredBackground();
    }

    private IEnumerator<Wait> Fade(float to)
    {
        while (BlurredBackground.Alpha != to)
        {
            BlurredBackground.Alpha = Ease.MoveTowards(BlurredBackground.Alpha, to, Clock.RealDelta / FADE_SECONDS);
            yield return Wait.Frame;
        }
    }

    /// <returns>False if there is no scene to capture.</returns>
    private bool Capture(List<Camera> cameras)
    {
        if (cameras.Count == 0)
            return false;
        using var frame = new RenderTexture(Screen.Width, Screen.Height);
        foreach (var camera in cameras)
        {
            camera.Target = frame;
            camera.DrawNow();
            camera.Target = null;
        }

        ReleaseBlurredBackground();
        still = new(Math.Max(1, Screen.Width / game_rtDivisor), Math.Max(1, Screen.Height / game_rtDivisor));
        Blur(frame, still);
        (BlurredBackground.Texture, BlurredBackground.Object.Active) = (still, true);
        return true;
    }

    /// <summary>A separable Gaussian blur whose steps grow with each iteration. They are the same part of the screen at any size.</summary>
    private void Blur(Texture source, RenderTexture result)
    {
        using var between = new RenderTexture(result.Width, result.Height);
        for (int i = 0; i < game_blurIterations; i++)
        {
            float step = game_blurSize * (i + 1) / 360;
            BlurMaterial.Set(blurDirection, new Vector2(step * result.Height / result.Width, 0));
            RenderTexture.Blit(i == 0 ? source : result, between, BlurMaterial);
            BlurMaterial.Set(blurDirection, new Vector2(0, step));
            RenderTexture.Blit(between, result, BlurMaterial);
        }
    }

    private void RestartCameras()
    {
        stoppedCameras.ForEach(camera => camera.Live()?.Enabled = true);
        stoppedCameras.Clear();
    }

    private void ReleaseBlurredBackground()
    {
        (BlurredBackground.Texture, BlurredBackground.Object.Active) = (null, false);
        still?.Dispose();
        still = null;
    }
}
