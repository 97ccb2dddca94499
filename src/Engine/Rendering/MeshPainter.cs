using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Draws meshes of the world. Without a window it only counts.</summary>
internal static class MeshPainter
{
    private static readonly UniformName skinned = "skinned";
    private static readonly UniformName toClip = "toClip";
    private static readonly UniformName eye = "eye";
    private static readonly UniformName ahead = "ahead";
    private static readonly UniformName pixel = "pixel";

    private static Shader? replacement;

    /// <summary>Values handed to shaders since the frame began.</summary>
    public static int Uploads { get; private set; }

    public static void BeginFrame() => Uploads = 0;

    /// <summary>What follows is seen by that camera.</summary>
    public static void BeginView(Camera camera)
    {
        replacement = camera.ReplacementShader;
        var view = ShaderGlobals.View;
        var place = camera.Transform;
        view.Set(toClip, Painter.IsFlipped ? camera.ToClip * Matrix4x4.CreateScale(1, -1, 1) : camera.ToClip);
        view.Set(eye, place.WorldPosition);
        view.Set(ahead, place.Forward);
        // Ink is as wide as at a window of 720 lines, however many there are.
        view.Set(pixel, camera.HalfHeightAt(1) * 2 / Math.Max(1, camera.PixelArea.Size.Y) * (Screen.Height / 720f));
        Lights.SetUniforms(camera);
    }

    /// <summary>What follows lies over the graphics drawn so far, however far away it is.</summary>
    public static void BeginOverCanvas(Camera camera)
    {
        camera.UpdateFrustum();
        BeginView(camera);
        Painter.ClearDepthOverGraphics();
    }

    /// <param name="joints">Three rows a joint, from the mesh to the world; none where the mesh moves as one.</param>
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
        // First of all: a change of blending lets go of buffers and shader.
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
