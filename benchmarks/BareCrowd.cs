/*
 * Draws the benchmark crowd with plain Raylib calls, as a measure of what the scene costs without
 * the engine's renderer. The engine host serves only to load the figures; their meshes are copied
 * into Raylib's and uploaded once, after the window exists. Each frame then draws the ground,
 * every figure twice and the refilled sparks, with FrameCost told of the frame's start. The last
 * frame is read back to check that something was drawn.
 */
using System.Numerics;
using Engine;
using Raylib_cs;
using Mesh = Engine.Mesh;

namespace Brask.Benchmarks;

/// <summary>The crowd's triangles, every figure twice as for its ink, with Raylib's own meshes, shader and camera.</summary>
internal static class BareCrowd
{
    public static void Run(FrameCost cost)
    {
        using var host = EngineHost.Headless();
        Assets.Install(Path.Combine(Repository.Root, "content"));
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 720, "bare");
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("The display went away between two windows: start Xvfb with -noreset");
        var figures = CrowdBenchmark.Heroes.Select(hero => Upload(Assets.Load<Figure>($"figures/heroes/{hero}")!.Mesh)).ToArray();
        var ground = Upload(Assets.Load<Figure>("figures/grounds/yard")!.Mesh);
        var sparkMesh = new Mesh();
        CrowdBenchmark.FillSparks(sparkMesh, 0);
        var sparks = Upload(sparkMesh);
        // Sized once from the first filling, so FillSparks must not give fewer vertices in a later
        // frame.
        var positions = new Vector3[sparkMesh.VertexCount];
        var material = Raylib.LoadMaterialDefault();
        var eye = new Camera3D(new(0, 8.23f, 11.33f), default, Vector3.UnitY, 33, CameraProjection.Perspective);
        for (int frame = 0; frame < CrowdBenchmark.FRAMES; frame++)
        {
            cost.Count(frame);
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            Raylib.BeginMode3D(eye);
            Raylib.DrawMesh(ground, material, Matrix4x4.Identity);
            for (int i = 0; i < CrowdBenchmark.FIGURES; i++)
            {
                // System.Numerics keeps a translation in the last row, Raylib in the last column,
                // hence the transposing.
                var place = Matrix4x4.Transpose(Matrix4x4.CreateTranslation(CrowdBenchmark.PlaceOf(i)));
                Raylib.DrawMesh(figures[i % figures.Length], material, place);
                // 0 culls front faces, so the second drawing shows the back faces, as an ink
                // outline does. 1 goes back to culling back faces for the next figure.
                Rlgl.SetCullFace(0);
                Raylib.DrawMesh(figures[i % figures.Length], material, place);
                Rlgl.SetCullFace(1);
            }
            CrowdBenchmark.FillSparks(sparkMesh, frame * 0.01f);
            for (int i = 0; i < positions.Length; i++)
                positions[i] = sparkMesh.Vertices[i].Position;
            // Buffer 0 holds the positions alone, tightly packed, which is why they are first
            // picked out of the engine's vertices. Colours and indices stay as uploaded.
            Raylib.UpdateMeshBuffer<Vector3>(sparks, 0, positions, 0);
            Raylib.DrawMesh(sparks, material, Matrix4x4.Identity);
            Raylib.EndMode3D();
            // Must come before EndDrawing, which swaps the buffers: the picture is read from the
            // one just drawn.
            if (frame == CrowdBenchmark.FRAMES - 1)
                RequireScene();
            Raylib.EndDrawing();
        }
        Raylib.CloseWindow();
    }

    private static void RequireScene()
    {
        var screen = Raylib.LoadImageFromScreen();
        Color32[] middleRow = [.. Enumerable.Range(0, screen.Width)
            .Select(x => Raylib.GetImageColor(screen, x, screen.Height / 2))
            .Select(pixel => new Color32(pixel.R, pixel.G, pixel.B))];
        Raylib.UnloadImage(screen);
        WindowRun.RequireScene("bare", middleRow);
    }

    private static Raylib_cs.Mesh Upload(Mesh mesh)
    {
        // Raylib wants the number of triangles, not of indices: 36 indices make 12.
        var copy = new Raylib_cs.Mesh(mesh.VertexCount, mesh.IndexCount / 3);
        copy.AllocVertices();
        copy.AllocColors();
        copy.AllocIndices();
        copy.AllocTexCoords();
        copy.AllocNormals();
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            copy.VerticesAs<Vector3>()[i] = mesh.Vertices[i].Position;
            copy.ColorsAs<Color32>()[i] = mesh.Vertices[i].Color;
        }
        mesh.Indices.CopyTo(copy.IndicesAs<ushort>());
        // Uploaded as dynamic, since the sparks' positions are rewritten each frame. The call
        // writes the buffers' ids into the struct, so the copy is returned only afterwards.
        Raylib.UploadMesh(ref copy, true);
        return copy;
    }
}
