using Engine;

namespace Brask.Sarvik;

/// <summary>
/// Sets the resolution of the 3D scene to the render profile's, once per run. The window and the UI keep theirs, and
/// the scene's width follows the window's shape.
/// </summary>
public sealed class ResolutionManager : Component
{
    private const float GraceSeconds = 10;

    private static ResolutionManager? _instance;

    private int originalScreenWidth, originalScreenHeight;
    private float originalAspectRatio;
    private bool changeResolution;

    public static ResolutionManager? Instance => _instance.Live();

    public static bool setupComplete { get; private set; }

    public bool SafeToChangeResolution { get; private set; }

    public int desiredScreenWidth { get; private set; }

    public int desiredScreenHeight { get; private set; }

    /// <summary>Takes effect in the next frame.</summary>
    public void ChangeResolution(int w, int h) => (desiredScreenWidth, desiredScreenHeight, changeResolution) = (w, h, true);

    public void ChangeResolutionByHeight(int h)
    {
        if (h != 0)
            ChangeResolution((int)MathF.Ceiling(originalAspectRatio * h), h);
    }

    public void CapResolution(float width)
    {
        if (width != 0 && MathF.Ceiling(width) < originalScreenHeight)
            ChangeResolution((int)MathF.Ceiling(width), (int)MathF.Ceiling(width / originalAspectRatio));
    }

    public void OriginalResolution() => ChangeResolution(originalScreenWidth, originalScreenHeight);

    public void ForceSafeToChangeResolution() => SafeToChangeResolution = true;

    protected override void OnCreate()
    {
        (_instance, setupComplete) = (this, false);
        originalScreenWidth = Screen.Width;
        originalScreenHeight = Screen.Height;
        originalAspectRatio = (float)Screen.Width / Screen.Height;
        Run(SetUp(GetOrAdd<RenderProfileManager>()));
        Later(GraceSeconds, ForceSafeToChangeResolution);
    }

    protected override void OnFrame()
    {
        if (changeResolution)
            (changeResolution, Screen.SceneHeight) = (false, desiredScreenHeight);
    }

    private IEnumerator<Wait> SetUp(RenderProfileManager profiles)
    {
        // Until the profile manager is set up, the active profile is not yet the player's choice.
        yield return Wait.Until(() => RenderProfileManager.setupComplete && SafeToChangeResolution);
        ChangeResolutionByHeight(profiles.ActiveProfile?.screen_width_int ?? 0);
        setupComplete = true;
    }
}
