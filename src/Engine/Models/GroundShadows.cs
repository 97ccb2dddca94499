using System.Numerics;

namespace Engine;

/// <summary>Draws the blob shadows of all models as one mesh.</summary>
internal sealed class GroundShadows : IDrawable
{
    private const int CORNERS = 20;

    private static readonly Vector2[] circle = [.. Enumerable.Range(0, CORNERS).Select(i => MathF.SinCos(MathF.Tau * i / CORNERS)).Select(at => new Vector2(at.Sin, at.Cos))];
    private static GroundShadows instance = new();

    private readonly List<Model> models = [];
    private readonly Mesh mesh = new();
    private readonly Material material = new("ground shadow", Shader.BuiltIn("shadow"));

    public static void Start()
    {
        instance = new();
        Cameras.Add(instance);
    }

    public static void Add(Model model) => instance.models.Add(model);

    public static void Remove(Model model) => instance.models.Remove(model);

    /// <summary>Shadows draw before all other transparent objects.</summary>
    public DrawSortKey? GetSortKey(Camera? camera)
    {
        if (camera is null || camera.ReplacementShader is not null)
            return null;
        Fill(camera);
        return mesh.IndexCount > 0 ? new(DrawStage.Transparent, int.MinValue) : null;
    }

    public void Draw(Camera? camera)
    {
        // Refill it, since a nested camera may have overwritten it.
        Fill(camera!);
        MeshPainter.Draw(mesh, 0, material, null, Matrix4x4.Identity, []);
    }

    private void Fill(Camera camera)
    {
        mesh.Clear();
        foreach (var model in models)
            // In a canvas there is no ground.
            if (camera.Shows(model) && model.ShadowRadius > 0 && Canvases.FindEnclosing(model.Object) is null)
                AddDisc(model);
    }

    private void AddDisc(Model model)
    {
        var transform = model.Transform;
        // Use the object's ground height, but follow the body, which animations may move away.
        var middle = transform.PointToLocal(model.Joints[0].WorldPosition) with { Y = 0 };
        int first = mesh.VertexCount;
        foreach (var corner in circle)
            mesh.Add(new() { Position = transform.PointToWorld(middle + new Vector3(corner.X, 0, corner.Y) * model.ShadowRadius) });
        for (int i = 2; i < CORNERS; i++)
            mesh.AddTriangle(first, first + i, first + i - 1);
    }
}
