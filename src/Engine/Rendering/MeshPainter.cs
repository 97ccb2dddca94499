using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Draws 3D meshes. Headless, it only counts draw calls.</summary>
internal static class MeshPainter
{
    private static readonly UniformName skinned = "skinned";
    private static readonly UniformName toClip = "toClip";
    private static readonly UniformName eye = "eye";
    private static readonly UniformName ahead = "ahead";
    private static readonly UniformName pixel = "pixel";

    private static Shader? replacement;

    /// <summary>The number of uniform uploads in this frame.</summary>
    public static int Uploads { get; private set; }

    public static void BeginFrame() => Uploads = 0;

    /// <summary>Sets the camera uniforms for the following draws.</summary>
    public static void BeginView(Camera camera)
    {
        replacement = camera.ReplacementShader;
        var view = ShaderGlobals.View;
        var transform = camera.Transform;
        view.Set(toClip, Painter.IsFlipped ? camera.ToClip * Matrix4x4.CreateScale(1, -1, 1) : camera.ToClip);
        view.Set(eye, transform.WorldPosition);
        view.Set(ahead, transform.Forward);
        // Outline widths are defined for a window 720 pixels high and scale with it.
        view.Set(pixel, camera.HalfHeightAt(1) * 2 / Math.Max(1, camera.PixelArea.Size.Y) * (Screen.Height / 720f));
        Lights.SetUniforms(camera);
    }

    /// <summary>Makes the following meshes draw over the UI drawn so far, regardless of depth.</summary>
    public static void BeginOverCanvas(Camera camera)
    {
        camera.UpdateFrustum();
        BeginView(camera);
        Painter.ClearDepthOverGraphics();
    }

    /// <param name="joints">Three matrix rows per joint, from mesh to world space; empty for a rigid mesh.</param>
    public static void Draw(IMesh mesh, int part, Material material, UniformOverrides? block, in Matrix4x4 toWorld, ReadOnlySpan<Vector4> joints)
    {
        var (first, count) = mesh.GetSubmesh(part);
        if (count == 0)
            return;
        ShaderGlobals.View.Set(skinned, !joints.IsEmpty);
        foreach (var pass in (replacement ?? material.Shader).Passes)
        {
            if (!IsPassEnabled(pass, block, material))
                continue;
            Painter.CountDraw();
            if (!GameWindow.IsOpen || pass.FindProgram() is not { } program)
                continue;
            ApplyState(pass);
            program.Use();
            Uploads += program.UploadUniforms(block, material);
            if (joints.IsEmpty)
                ShaderProgram.Set(program.ToWorld, toWorld);
            else
                ShaderProgram.Set(program.JointRows, joints);
            var buffers = mesh.Upload();
            buffers.Bind();
            buffers.Draw(first, count);
        }
    }

    private static bool IsPassEnabled(ShaderPass pass, UniformOverrides? block, Material material) =>
        CountSet(pass.When, block, material) == pass.When.Length
        && (pass.Any.Length == 0 || CountSet(pass.Any, block, material) > 0)
        && CountSet(pass.Unless, block, material) == 0;

    private static int CountSet(UniformName[] names, UniformOverrides? block, Material material)
    {
        int count = 0;
        foreach (var name in names)
            if ((block?.Find(name) ?? material.Find(name) ?? ShaderGlobals.Find(name) ?? ShaderGlobals.View.Find(name) ?? default).X != 0)
                count++;
        return count;
    }

    private static void ApplyState(ShaderPass pass)
    {
        // This must come first: changing the blend mode unbinds the buffers and the shader.
        Painter.SetBlend(pass.Blend);
        if (pass.Culling == Culling.None)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(pass.Culling == Culling.Front != Painter.IsFlipped ? 0 : 1);
        if (pass.Depth == DepthMode.None)
            Rlgl.DisableDepthTest();
        else
            Rlgl.EnableDepthTest();
        if (pass.Depth == DepthMode.Write)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
    }
}
