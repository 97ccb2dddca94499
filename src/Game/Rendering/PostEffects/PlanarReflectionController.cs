/*
 * Draws a second camera with a mirrored view just before the main camera draws, and publishes the
 * texture, a matrix and a keyword as shader globals. OnFrame switches the helper camera on or off
 * by two flags; the BeforeCull handler renders only while that camera is active. The texture is
 * owned here: it is made on the first reflected frame, replaced when the size changes, and
 * disposed when reflecting stops.
 */
using System.Numerics;
using Brask.Sarvik;
using Engine;

namespace Brask;

/// <summary>Draws the characters mirrored in the ground into a texture, which wet and polished floors show.</summary>
public sealed class PlanarReflectionController : Component
{
    private const string CameraName = "Planar Reflection Camera";

    private static readonly UniformName textureName = "_ReflectionTexBrask", matrixName = "_ReflectionMatrix", keyword = "PLANAR_REFLECTION_ON",
        shadowsKeyword = RenderProfile.ShadowsKeyword;

    /// <summary>Set by the render globals.</summary>
    public bool wantPlanar;

    /// <summary>Set by the render profile.</summary>
    public bool enablePlanarReflections;

    public int reflectedLayers = -1;

    /// <summary>What the screen's size is divided by.</summary>
    public float renderTextureSize = 1;

    public float clipPlaneOffset = 0.07f;

    private Camera mainCamera = null!;
    private Camera? planarCamComponent;

    public RenderTexture? reflectionTexture { get; private set; }

    private bool IsReflecting => enablePlanarReflections && wantPlanar;

    public static Matrix4x4 CalculateReflectionMatrix(Plane plane) => Matrix4x4.CreateReflection(plane);

    public Plane CameraSpacePlane(Camera camera, Vector3 normal)
    {
        var direction = Vector3.Normalize(Vector3.TransformNormal(normal, camera.View));
        return new(direction, -Vector3.Dot(Vector3.Transform(normal * clipPlaneOffset, camera.View), direction));
    }

    public void EnablePlanarCamera()
    {
        if (planarCamComponent == null)
        {
            planarCamComponent = CameraCopies.GetOrAddChild(mainCamera, CameraName);
            planarCamComponent.Clear = ClearMode.Color;
            planarCamComponent.Background = Color.Clear;
            planarCamComponent.OpaqueOnly = true;
            planarCamComponent.ReplacementShader = GameShaders.Find(GameShaders.PlanarReplacement);
        }
        planarCamComponent.Object.Active = true;
    }

    public void DisablePlanarCamera()
    {
        planarCamComponent?.Object.Active = false;
        // OnFrame comes here in each frame without reflection; with no texture there are no
        // globals of this controller to take back.
        if (reflectionTexture == null)
            return;
        reflectionTexture.Dispose();
        reflectionTexture = null;
        ShaderGlobals.Set(textureName, (Texture?)null);
        ShaderGlobals.Set(keyword, false);
    }

    protected override void OnCreate()
    {
        mainCamera = Get<Camera>() ?? throw new InvalidOperationException($"{this} needs a camera");
        // Before the scene rather than after it, so that a reflection doesn't lag a frame behind its character.
        mainCamera.BeforeCull.Add(RenderReflection);
    }

    protected override void OnFrame()
    {
        RenderGlobals.Instance?.RegisterPlanarController(this);
        if (IsReflecting)
            EnablePlanarCamera();
        else
            DisablePlanarCamera();
    }

    protected override void OnDisable() => DisablePlanarCamera();

    /// <summary>Replaces the near plane by the given one, so that nothing below the ground is mirrored up.</summary>
    private static Matrix4x4 MakeOblique(Matrix4x4 projection, Plane clipPlane)
    {
        var plane = new Vector4(clipPlane.Normal, clipPlane.D);
        Matrix4x4.Invert(projection, out var inverse);
        var farCorner = Vector4.Transform(new Vector4(MathF.Sign(plane.X), MathF.Sign(plane.Y), 1, 1), inverse);
        // Scaled so that the plane gives 2 at the far corner on its side, where w is 1: the depth
        // there becomes 2 - 1 = 1, so that corner stays on the far plane.
        plane *= 2 / Vector4.Dot(plane, farCorner);
        // Depth becomes the plane's value minus w, so a point on the plane gets -w, OpenGL's near
        // limit, and points behind it are clipped. The matrix is a copy, so the viewer's own
        // projection stays as it was.
        for (int row = 0; row < 4; row++)
            projection[row, 2] = plane[row] - projection[row, 3];
        return projection;
    }

    private void RenderReflection(Camera viewer)
    {
        if (!IsReflecting || planarCamComponent is not { Object.Active: true } camera)
            return;
        // The mirror lies at the height clipPlaneOffset: with 0.07, a height y becomes 0.14 - y,
        // so an eye at 5 goes to -4.86.
        var mirror = CalculateReflectionMatrix(new(Vector3.UnitY, -clipPlaneOffset));
        camera.Target = GetTexture();
        camera.LayerMask = reflectedLayers;
        camera.Transform.WorldPosition = Vector3.Transform(viewer.Transform.WorldPosition, mirror);
        camera.Transform.WorldEuler = viewer.Transform.WorldEuler with { X = 0 };
        // With row vectors the left matrix acts first: the world is mirrored, then seen by the
        // viewer.
        camera.ViewOverride = mirror * viewer.View;
        camera.ProjectionOverride = MakeOblique(viewer.Projection, CameraSpacePlane(camera, Vector3.UnitY));

        // Shadows are off only for this draw; the earlier value is put back before the viewer
        // draws its own scene.
        var shadows = ShaderGlobals.Find(shadowsKeyword) ?? default;
        ShaderGlobals.Set(shadowsKeyword, false);
        camera.DrawNow();
        ShaderGlobals.Set(shadowsKeyword, shadows);

        ShaderGlobals.Set(textureName, reflectionTexture);
        // The unmirrored matrix fits, because the mirror doesn't move points in its own plane, so
        // they land at the same screen position in both views.
        ShaderGlobals.Set(matrixName, viewer.View * viewer.Projection);
        ShaderGlobals.Set(keyword, true);
    }

    private RenderTexture GetTexture()
    {
        int width = Math.Max(1, (int)(Screen.Width / renderTextureSize)), height = Math.Max(1, (int)(Screen.Height / renderTextureSize));
        if (reflectionTexture?.Width == width && reflectionTexture.Height == height)
            return reflectionTexture;
        reflectionTexture?.Dispose();
        return reflectionTexture = new(width, height);
    }
}
