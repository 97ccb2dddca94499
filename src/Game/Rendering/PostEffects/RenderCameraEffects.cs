/*
 * Adds the effect components and helper objects to a camera, then lets the active render profile
 * set them up; without a profile the post effects are switched off.
 */
using Brask.Sarvik;
using Engine;

namespace Brask;

public static class RenderCameraEffects
{
    /// <summary>Gives a camera post effects, reflections and lens flares, as far as the render profile allows them.</summary>
    public static void AddTo(Camera camera)
    {
        camera.LayerMask &= ~(1 << GameLayers.Distortion);
        var effects = camera.Object.Add<PostEffectsController>();
        effects.intensityHDR = effects.intensityLDR;
        // Has the name that EnableDOFTarget searches for, which thus finds this object, moved by
        // CameraFocus, rather than making a bare one.
        new SceneObject(PostEffectsController.FocusTargetName, camera.Object).Add<CameraFocus>();

        var reflection = camera.Object.Add<PlanarReflectionController>();
        (reflection.reflectedLayers, reflection.renderTextureSize) = (1 << GameLayers.Character, 2);

        var flares = new SceneObject(RenderProfile.FlareObjectName, camera.Object);
        CameraCopies.AddTo(new("LensFlareCamera", flares), camera).Object.Add<FlareBatch>();

        if (RenderProfileManager.GetActiveProfile() is { } profile)
            profile.SetupCamera(camera);
        else
            effects.Enabled = false;
    }
}
