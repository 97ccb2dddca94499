using System.Numerics;
using Engine;

namespace Brask;

/// <summary>
/// The lights, fog and post-effect values of a scene or of one view in it. One set is in force at a time, and only that
/// one writes the shader globals.
/// </summary>
public sealed partial class RenderGlobals : Component
{
    private static RenderGlobals? _instance;

    /// <summary>The selector's active set or, without one, the default set.</summary>
    public static RenderGlobals? Instance => RenderGlobalsSelector.Instance?.ActiveSettings ?? _instance.Live();

    public static RenderGlobals? GetRenderGlobals() => Instance;

    /// <summary>Runs when the set is created, and each time the selector activates it.</summary>
    public void InitialSetup()
    {
        if (RenderGlobalsSelector.Exists || _instance.Live() == null)
            _instance = this;
        SetUpLights();
        EnvironmentPointLights.Clear();
        CharacterPointLights.Clear();
        if (Instance != this)
            return;
        SetShaderGlobals();
        FindCameraComponents();
        ShaderGlobals.Set(scissorRect, new Vector4(0, 0, 1, 1));
        AdmitRegisteredPointLights();
        TryInitializeFlareBatch();
    }

    protected override void OnCreate()
    {
        Object.Name = nameof(RenderGlobals);
        if (RenderGlobalsSelector.Instance is { } selector)
            selector.RegisterRenderGlobals(this);
        else
            InitialSetup();
    }

    protected override void OnStart()
    {
        FindSkyboxObject();
        Run(CheckWaterOnceProfileIsKnown());
    }

    protected override void OnFrame()
    {
        if (Instance == null)
            InitialSetup();
        if (mainCamera == null)
            FindCameraComponents();
        TryInitializeFlareBatch();
        // The lights are children, so this makes their local rotations world rotations.
        Transform.WorldRotation = Quaternion.Identity;
    }

    protected override void OnLateFrame()
    {
        if (Instance == this)
            WriteFrameGlobals();
    }

    protected override void OnDestroy()
    {
        // Instance may already count this set as destroyed, so it can't tell whether the set was in force.
        if (_instance == this)
        {
            _instance = null;
            DisableLowPerformanceWarning();
            ResetShaderGlobals();
        }
        if (RenderGlobalsSelector.Instance is { } selector && selector.IsRegistered(this))
            selector.UnregisterRenderGlobals(this);
    }
}
