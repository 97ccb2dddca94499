/*
 * Sends the set's current values to the shaders and to the post-effects and planar controllers.
 * WriteFrameGlobals is the entry point and calls one writer per subject; SetShaderGlobals also
 * runs it when the set comes into force. Except for the team colours, which are skipped while
 * unchanged, the writers here send their values anew on each run, so a changed field shows the
 * next time. Values that effects may override pass through a mixer on the way, which leaves the
 * set's own field as it was. The shimmer and drop shadow writers do store derived results back in
 * their fields.
 */
using System.Numerics;
using Engine;

namespace Brask;

// What the set in force writes in every frame.
public sealed partial class RenderGlobals
{
    /// <summary>
    /// Must not exceed 4, because a team's number picks both a component of the team vectors and a
    /// row of the matrices.
    /// </summary>
    public const int NumTeams = 2;

    /// <summary>The team values that the shaders have. Null until they are written after an activation.</summary>
    private (Vector4 Hue, Vector4 Saturation, Vector4 Value)? oldTeamValues;

    /// <summary>
    /// The shadows come before the directional lights because UpdateDynamicShadows may create the
    /// shadow light, which UpdateDirectionalLights then updates in the same run.
    /// </summary>
    private void WriteFrameGlobals()
    {
        ShaderGlobals.Set(Uniforms.WideColors, false);
        WriteTeamColors();
        WriteSurfaceValues();
        WriteShimmer();
        WriteDropShadow();
        UpdateDynamicShadows();
        WritePointLights();
        UpdateDirectionalLights();
        // Without a live controller the step is skipped, and the mixers that feed it are not
        // evaluated in this frame.
        if (mainCameraPFXController.Live() is { } effects)
            FeedPostEffects(effects);
        mainPlanarController.Live()?.wantPlanar = wantPlanar;
        WriteVertexLights();
        WriteAtmosphere();
        // If there is no main camera, or its view matrix has no inverse, the shaders keep the
        // matrix from an earlier frame.
        if (mainCamera is { } camera && Matrix4x4.Invert(camera.View, out var cameraToWorld))
            ShaderGlobals.Set(Uniforms.CameraToWorld, cameraToWorld);
    }

    /// <summary>
    /// Turns each team's hue, saturation and value into three vectors, one per colour channel, and
    /// works them out again only after a change.
    /// </summary>
    private void WriteTeamColors()
    {
        // Null equals no set of values, so the first call after a reset gets past this check.
        // Later, one changed component is enough: if TeamHue.X goes from 0 to 30, all three
        // matrices are written again.
        if (oldTeamValues == (TeamHue, TeamSaturation, TeamValue))
            return;
        oldTeamValues = (TeamHue, TeamSaturation, TeamValue);
        // Each matrix holds one row per team. For team 1 the inputs are the Y components, and the
        // results go to row 1 of red, green and blue. Rows 2 and 3 stay zero.
        Matrix4x4 red = default, green = default, blue = default;
        for (int team = 0; team < NumTeams; team++)
            (red[team], green[team], blue[team]) = HueShiftProcessor.GetHueShiftVectors(TeamHue[team], TeamSaturation[team], TeamValue[team]);
        ShaderGlobals.Set(Uniforms.TeamRed, red);
        ShaderGlobals.Set(Uniforms.TeamGreen, green);
        ShaderGlobals.Set(Uniforms.TeamBlue, blue);
    }

    private void WriteSurfaceValues()
    {
        ShaderGlobals.Set(Uniforms.ShadowParameters, _ShadowParameters);
        ShaderGlobals.Set(Uniforms.FresnelColor, _CheapFresnelColor);
        ShaderGlobals.Set(Uniforms.FresnelIntensity, _CheapFresnelIntensity);
        ShaderGlobals.Set(Uniforms.FresnelPower, _CheapFresnelPower);
        ShaderGlobals.Set(Uniforms.LightmapAmbient, _LMAmbientLevel);
        ShaderGlobals.Set(Uniforms.LightmapMultiply, _LMLightMultiply);
        ShaderGlobals.Set(Uniforms.ShadowSubtract, _ShadowSubtract);
    }

    /// <summary>
    /// Derives two of the shimmer's values from the others. Whatever a scene stores in
    /// _ShimmerPosMultiply or _ShimmerPosition is overwritten here.
    /// </summary>
    private void WriteShimmer()
    {
        // The logarithm has base 6. With a bias of 0.99 it is log6(3.29), about 0.665, which gives
        // a multiplier of about 2.8. The bias must stay above -2.3 for the logarithm to be finite.
        _ShimmerPosMultiply = MathF.Log(_ShimmerBias + 2.3f, 6) * 2.4f + 1.2f;
        // The remainder keeps the angle below 1.57, just under a quarter turn, so the position
        // runs from 0 to nearly -1 and then jumps back to 0. At a speed of 2.3 one sweep takes
        // about 0.68 seconds.
        _ShimmerPosition = -(float)Math.Sin(Clock.RealNow * _ShimmerSpeed % 1.57);
        ShaderGlobals.Set(Uniforms.ShimmerBias, _ShimmerBias / 10);
        ShaderGlobals.Set(Uniforms.ShimmerPower, _ShimmerPower);
        ShaderGlobals.Set(Uniforms.ShimmerSpeed, _ShimmerSpeed);
        ShaderGlobals.Set(Uniforms.ShimmerOffset, _ShimmerPosOffset);
        ShaderGlobals.Set(Uniforms.ShimmerMultiply, _ShimmerPosMultiply);
        ShaderGlobals.Set(Uniforms.ShimmerPosition, _ShimmerPosition);
    }

    private void WriteDropShadow()
    {
        // X and Y are the direction as a unit vector, and Z is the length. An angle of 0 with a
        // length of 3 gives (1, 0, 3). W has no field of its own, so it is carried over.
        _DropShadowParameters = new(MathF.Cos(_DropShadowDirectionRad), MathF.Sin(_DropShadowDirectionRad), _DropShadowLength, _DropShadowParameters.W);
        ShaderGlobals.Set(Uniforms.DropShadowParameters, _DropShadowParameters);
        ShaderGlobals.Set(Uniforms.DropShadowColor, _DropShadowColor);
    }

    /// <summary>
    /// Each mixer receives the set's value as its base and returns the value to use. The bloom
    /// colour, the vignette's centre and sharpness, and the two depth-of-field switches have no
    /// mixer and are copied directly.
    /// </summary>
    private void FeedPostEffects(PostEffectsController effects)
    {
        effects.distortionScale = DistortionMixer.Evaluate(DistortionIntensity);

        effects.intensity = BloomMixer.Evaluate(BloomIntensity);
        effects.thresholdHDR = BloomHDRMixer.Evaluate(BloomHDRThreshold);
        effects.thresholdLDR = BloomLDRMixer.Evaluate(BloomLDRThreshold);
        effects.closeDistanceMultiplier = BloomCloseMixer.Evaluate(BloomClose);
        effects.farDistanceMultiplier = BloomFarMixer.Evaluate(BloomFar);
        effects.bloomColor = BloomColor;

        effects.Darkness = VignetteMixer.Evaluate(VignetteDarkness);
        effects.Contrast = VignetteContrastMixer.Evaluate(VignetteContrast);
        effects.ContrastCoeff = new(
            VignetteContrastRMixer.Evaluate(VignetteContrastR),
            VignetteContrastGMixer.Evaluate(VignetteContrastG),
            VignetteContrastBMixer.Evaluate(VignetteContrastB));
        (effects.Center, effects.Sharpness) = (VignetteCenter, VignetteSharpness);

        effects.dofSize = DOFSizeMixer.Evaluate(DOFSize);
        effects.dofFocal = DOFFocalMixer.Evaluate(DOFFocal);
        effects.dofSpread = DOFSpreadMixer.Evaluate(DOFSpread);
        (effects.wantDOF, effects.enableDOF_DEBUG) = (wantDOF, DOFDebug);
    }

    /// <summary>
    /// The sky's tint has no mixer, so it is converted by the static ToSigned and can't be
    /// overridden like the other two.
    /// </summary>
    private void WriteVertexLights()
    {
        ShaderGlobals.Set(Uniforms.GlobalVertexLight, GlobalVertexLightMixer.Evaluate(GlobalVertexLightColor, GlobalVertexLightMul));
        ShaderGlobals.Set(Uniforms.SkyboxVertexLight, VertexLightMixer.ToSigned(SkyboxVertexLightColor, SkyboxVertexLightMul));
        ShaderGlobals.Set(Uniforms.UIVertexLight, UIVertexLightMixer.Evaluate(UIVertexLightColor, UIVertexLightMul));
    }

    private void WriteAtmosphere()
    {
        ShaderGlobals.Set(Uniforms.LightProbesMultiplier, LightProbesMultiplier);
        ShaderGlobals.Set(Uniforms.PlayerBoost, PlayerCharacterBoost);
        ShaderGlobals.Set(Uniforms.ErosionSear, ErosionSear);
        ShaderGlobals.Set(Uniforms.ErosionMul, ErosionMul);
        ShaderGlobals.Set(Uniforms.ErosionColorOne, ErosionColorOne);
        ShaderGlobals.Set(Uniforms.ErosionColorTwo, ErosionColorTwo);
        ShaderGlobals.Set(Uniforms.FogColor, FogColor);
        ShaderGlobals.Set(Uniforms.FogParameters, FogParameters);
        ShaderGlobals.Set(Uniforms.ParticleTint, ParticleTint);
    }

    /// <summary>
    /// The strings must match the names in the shaders, and some differ from the field names here:
    /// ErosionColorOne is "_ErosionSearColor". Many also appear in neutralValues, so a renamed
    /// uniform has to change in both places.
    /// </summary>
    private static class Uniforms
    {
        public static readonly UniformName WideColors = "WIDE_COLORS_ON", CameraToWorld = "_Camera2World",
            TeamRed = "_TeamHueShiftRedVectors", TeamGreen = "_TeamHueShiftGreenVectors", TeamBlue = "_TeamHueShiftBlueVectors",
            ShadowParameters = "_ShadowParameters", ShadowSubtract = "_ShadowSubtract",
            FresnelColor = "_CheapFresnelColor", FresnelIntensity = "_CheapFresnelIntensity", FresnelPower = "_CheapFresnelPower",
            LightmapAmbient = "_LMAmbientLevel", LightmapMultiply = "_LMLightMultiply",
            ShimmerBias = "_ShimmerBias", ShimmerPower = "_ShimmerPower", ShimmerSpeed = "_ShimmerSpeed",
            ShimmerOffset = "_ShimmerPosOffset", ShimmerMultiply = "_ShimmerPosMultiply", ShimmerPosition = "_ShimmerPosition",
            DropShadowParameters = "_DropShadowParameters", DropShadowColor = "_DropShadowColor",
            GlobalVertexLight = "_GlobalVertexLight", SkyboxVertexLight = "_SkyboxVertexLight", UIVertexLight = "_UIVertexLight",
            LightProbesMultiplier = "_LightProbesMultiplier", PlayerBoost = "_PlayerCharacterBoost",
            ErosionSear = "_ErosionSear", ErosionMul = "_ErosionMul", ErosionColorOne = "_ErosionSearColor", ErosionColorTwo = "_ErosionSearColor2",
            FogColor = "_FogColor", FogParameters = "_FogParameters", ParticleTint = "_ParticleTint";
    }
}
