using System.Numerics;
using Engine;

namespace Brask;

/// <summary>
/// The full-screen pass of the render camera: bloom, vignette, distortion and depth of field. The render profile sets
/// its switches, and the render globals in force set its values in every frame.
/// </summary>
public sealed partial class PostEffectsController : ImagePass
{
    public const string FocusTargetName = "DOF_FocusTarget";

    private const string DistortionCameraName = "Distortion Camera";

    /// <summary>Red and green at one half move nothing.</summary>
    private static readonly Color flatNormal = new(0.5f, 0.5f, 1);

    /// <summary>The vignette is also the switch of all other effects.</summary>
    public bool enableBloom = true, enableVignette = true, enableDistortion, enableDOF;

    public bool wantDOF, enableDOF_DEBUG;

    /// <summary>What the scene's size is divided by for the first and the second level of the bloom.</summary>
    public int[] downSampleValues = [8, 16];

    public float thresholdLDR = 0.25f, thresholdHDR = 1;
    public float intensityLDR = 0.75f, intensityHDR, intensity = 0.75f;
    public float blurSize = 10, closeDistanceMultiplier = 0.5f, farDistanceMultiplier = 1.5f;
    public int blurIterations = 6;
    public Color bloomColor = Color.White;
    public float bloomColorIntensity = 1;

    public Vector2 Center = new(0.5f);
    public float Sharpness = 32, Darkness = 28, Contrast = 20, EdgeBlending;
    public Vector3 ContrastCoeff = new(0.5f);

    public int distortionLayer = GameLayers.Distortion, distortionAndColorLayer = GameLayers.DistortionAndColor;
    public float distortionScale = 1;

    /// <summary>What the scene's size is divided by for the blurred copy.</summary>
    public float dofSize = 8;

    /// <summary>The distance behind the focus at which the blur is complete.</summary>
    public float dofFocal;

    public float dofSpread = 0.01f;
    public Shader? pfxShader;

    private Camera mainCamera = null!;
    private Material? pfxMaterial;
    private Camera? distortionCamComponent;
    private SceneObject? dofFocusTarget;

    /// <summary>Every OpenGL 3.3 driver supports half-float textures.</summary>
    public static bool SupportsHdrTextures { get; set; } = true;

    public bool IsUsed => enableBloom || enableVignette || enableDistortion || enableDOF;

    /// <summary>Selects the HDR threshold and intensity. Painted colours never exceed 1, so the buffers keep 8 bits.</summary>
    public bool enableHDRBloom { get; private set; }

    /// <summary>The focus depth as a share of the far clip distance.</summary>
    public float targetClipPosition { get; private set; }

    /// <summary>Without effects the camera draws straight into the window, which saves a copy of the frame.</summary>
    protected override bool IsNeeded => enableVignette || copyRequest.IsPending;

    private bool UsesDistortion => enableDistortion && SupportsHdrTextures;

    private bool UsesDepthOfField => enableDOF && wantDOF;

    public void CheckToDisableHDR() => enableHDRBloom = enableBloom && SupportsHdrTextures;

    public void EnableDistortionCamera()
    {
        if (distortionCamComponent == null)
        {
            distortionCamComponent = CameraCopies.GetOrAddChild(mainCamera, DistortionCameraName);
            (distortionCamComponent.Clear, distortionCamComponent.Background) = (ClearMode.Color, flatNormal);
        }
        distortionCamComponent.Object.Active = true;
    }

    public void DisableDistortionCamera() => distortionCamComponent?.Object.Active = false;

    public void EnableDOFTarget()
    {
        dofFocusTarget ??= Object.FindDescendant(FocusTargetName, inactive: true) ?? new SceneObject(FocusTargetName, Object);
        dofFocusTarget.Active = true;
    }

    public void DisableDOFTarget() => dofFocusTarget?.Active = false;

    protected override void OnCreate() => mainCamera = Get<Camera>() ?? throw new InvalidOperationException($"{this} needs a camera");

    protected override void OnStart() => CheckToDisableHDR();

    protected override void OnFrame()
    {
        RenderGlobals.Instance?.RegisterPostEffectsController(this);
        if (UsesDistortion)
            EnableDistortionCamera();
        else
            DisableDistortionCamera();

        if (UsesDepthOfField)
        {
            EnableDOFTarget();
            targetClipPosition = dofFocusTarget!.Transform.LocalPosition.Z / mainCamera.Far;
        }
        else
        {
            DisableDOFTarget();
        }
    }

    protected override void OnDisable()
    {
        pfxMaterial = null;
        depthCapture.Dispose();
        DisableDistortionCamera();
    }

    private Material? FindMaterial()
    {
        if (pfxMaterial == null && (pfxShader ??= GameShaders.Find(GameShaders.PostEffects)) is { } shader)
            pfxMaterial = new(GameShaders.PostEffects, shader);
        return pfxMaterial;
    }
}
