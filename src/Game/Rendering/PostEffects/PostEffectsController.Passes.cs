/*
 * Runs the effects on a frame with one material: Apply takes the final pass, lets the set-up
 * methods leave their textures and numbers on the material, and blits the frame through that pass
 * to its destination. Distortion is set up before the bloom, whose downsampling then uses the
 * distorted variant with the same material. Helper textures are borrowed at fractions of the
 * scene's size, and each step draws from one into the next. A requested copy is served just before
 * the final blit, when the material is ready.
 */
using System.Numerics;
using Engine;

namespace Brask;

// One frame's chain of passes through content/shaders/post-effects.glsl.
public sealed partial class PostEffectsController
{
    private const float SpreadPerBlurSize = 0.3f;

    private static readonly UniformName vignetteParameters = "_VignetteParameters", vignetteCoeffs = "_VignetteCoeffs", vignetteCenter = "_VignetteCenter",
        bloomTuning = "_BloomTuning", bloomParameters = "_BloomParameters", bloomTint = "_BloomColor", bloomTexture = "_Bloom",
        distortionTexture = "_Distortion", distortionParameters = "_DistortionParameters", normalRotation = "_ColorNormalRotationMatrix",
        dofTuning = "_DOFTuning", dofTexture = "_DOFTex", depthTexture = "_CameraDepthTexture", clipPlanes = "_ClipPlanes";

    private static readonly Matrix4x4 _ColorNormalRotationMatrix = CreateNormalRotation();

    private readonly FrameCopyRequest copyRequest = new();
    private readonly DepthCapture depthCapture = new();

    /// <summary>The indices of the shader's passes.</summary>
    public enum Pass
    {
        BloomBlur = 0,
        BloomDownsample = 1,
        Vignette = 2,
        Bloom = 3,
        Distortion = 4,
        BloomDownsampleDistorted = 5,
        Downsample = 6,
        BlurAcross = 8,
        BlurDown = 9,
        DepthOfField = 10,
        DepthOfFieldDebug = 11,
    }

    /// <summary>The pass that composes the frame, or null if the frame stays as it is.</summary>
    public Pass? FinalPass =>
        !enableVignette ? null
        : !enableBloom ? Pass.Vignette
        : !UsesDistortion ? Pass.Bloom
        : !UsesDepthOfField ? Pass.Distortion
        : enableDOF_DEBUG ? Pass.DepthOfFieldDebug
        : Pass.DepthOfField;

    /// <summary>Copies the next frame into the target, once, with all effects but the depth of field.</summary>
    public void CopyToRenderTexture(RenderTexture? target) => copyRequest.Request(target);

    protected override void Apply(RenderTexture from, RenderTexture? to)
    {
        if (FindMaterial() is not { } material)
        {
            RenderTexture.Blit(from, to);
            Log.Error("-=-=-=-  PFX SHADER NOT SUPPORTED  -=-=-=-");
            return;
        }
        ShaderGlobals.Set(normalRotation, _ColorNormalRotationMatrix);
        if (FinalPass is not { } pass)
        {
            copyRequest.Serve(from, material, (int)Pass.Downsample);
            RenderTexture.Blit(from, to);
            return;
        }
        // The numbers rise with the effects included, so each test also takes in the later passes:
        // DepthOfField (10) runs all the set-ups, Bloom (3) only the bloom and the vignette.
        if (pass >= Pass.DepthOfField)
            SetUpDepthOfField(from, material);
        if (pass >= Pass.Distortion)
            SetUpDistortion(from, material);
        if (pass >= Pass.Bloom)
            SetUpBloom(from, material, pass >= Pass.Distortion ? Pass.BloomDownsampleDistorted : Pass.BloomDownsample);
        SetUpVignette(material);
        // A final pass of 10 or 11 becomes 4 for the copy; lower ones stay as they are.
        copyRequest.Serve(from, material, Math.Min((int)pass, (int)Pass.Distortion));
        RenderTexture.Blit(from, to, material, (int)pass);
    }

    /// <summary>Its first two rows are at right angles to the flat normal's colour, so that this colour turns into no offset.</summary>
    private static Matrix4x4 CreateNormalRotation()
    {
        var flat = new Vector3(0.5f, 0.5f, 1);
        // Before scaling this is (1, 0, -0.5); its dot product with the flat colour is 0.5 - 0.5 =
        // 0.
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, flat));
        var up = Vector3.Normalize(Vector3.Cross(flat, right));
        return Matrix4x4.Create(new(right, 0), new(up, 0), new(flat, 0), Vector4.UnitW);
    }

    /// <summary>
    /// A divisor below 1 counts as 1, so the scene is never enlarged, and no side falls below 1
    /// pixel: 1920 x 1080 by 16 gives 120 x 67.
    /// </summary>
    private static RenderTexture BorrowFraction(RenderTexture scene, float divisor) =>
        RenderTexture.Borrow(Math.Max(1, (int)(scene.Width / Math.Max(1, divisor))), Math.Max(1, (int)(scene.Height / Math.Max(1, divisor))));

    private static RenderTexture Process(RenderTexture from, RenderTexture to, Material material, Pass pass)
    {
        RenderTexture.Blit(from, to, material, (int)pass);
        return to;
    }

    private void SetUpBloom(RenderTexture scene, Material material, Pass downsample)
    {
        var (threshold, factor) = enableHDRBloom ? (thresholdHDR, intensityHDR) : (thresholdLDR, intensityLDR);
        var parameters = new Vector4(blurSize * SpreadPerBlurSize, bloomColorIntensity, threshold, factor * intensity);
        material.Set(bloomTuning, new Vector2(closeDistanceMultiplier, farDistanceMultiplier));
        material.Set(bloomParameters, parameters);
        material.Set(bloomTint, bloomColor);

        var bloom = Process(scene, BorrowFraction(scene, downSampleValues[0]), material, downsample);
        for (int i = 0; i < blurIterations; i++)
        {
            // Each round widens the spread by 1: with the defaults, six rounds go from 10 * 0.3 =
            // 3 up to 8. Each draws into another texture, since a pass can't read the one it
            // writes.
            material.Set(bloomParameters, parameters with { X = parameters.X + i });
            bloom = Process(bloom, RenderTexture.Borrow(bloom.Width, bloom.Height), material, Pass.BloomBlur);
            // Only the first blur runs at the first level; the others run at the second, which the
            // default divisors of 8 and 16 make smaller. With no rounds the bloom stays at the
            // first level, unblurred.
            if (i == 0)
                bloom = Process(bloom, BorrowFraction(scene, downSampleValues[1]), material, downsample);
        }
        material.Set(bloomTexture, bloom);
        // Takes back the widened spread, so that the final pass gets the base values.
        material.Set(bloomParameters, parameters);
    }

    private void SetUpDistortion(RenderTexture scene, Material material)
    {
        EnableDistortionCamera();
        var camera = distortionCamComponent!;
        camera.LayerMask = 1 << distortionLayer | 1 << distortionAndColorLayer;
        // CameraCopies copies the settings only on creation, so a later change of the view angle
        // must be carried over here.
        camera.FieldOfView = mainCamera.FieldOfView;
        // The offsets are smooth, so half the resolution is enough.
        camera.Target = BorrowFraction(scene, 2);
        camera.DrawNow();
        material.Set(distortionParameters, distortionScale);
        material.Set(distortionTexture, camera.Target);
    }

    private void SetUpDepthOfField(RenderTexture scene, Material material)
    {
        var small = Process(scene, BorrowFraction(scene, dofSize), material, Pass.Downsample);
        // The last two are depths as shares of the far distance: a focus at 12 with a dofFocal of
        // 5 and a far plane at 100 gives 0.12 and 0.17.
        material.Set(dofTuning, new Vector4(small.Width, small.Height, targetClipPosition, targetClipPosition + dofFocal / mainCamera.Far));
        var half = Process(small, BorrowFraction(scene, dofSize), material, Pass.BlurAcross);
        material.Set(dofTexture, Process(half, BorrowFraction(scene, dofSize), material, Pass.BlurDown));
        material.Set(depthTexture, depthCapture.Render(mainCamera, scene.Width / 2, scene.Height / 2));
        material.Set(clipPlanes, new Vector2(mainCamera.Near, mainCamera.Far));
    }

    private void SetUpVignette(Material material)
    {
        // With the defaults this is (0.32, 0.56, 0.2, 0).
        material.Set(vignetteParameters, new Vector4(Sharpness * 0.01f, Darkness * 0.02f, Contrast * 0.01f, EdgeBlending * 0.01f));
        material.Set(vignetteCoeffs, ContrastCoeff);
        material.Set(vignetteCenter, Center);
    }
}
