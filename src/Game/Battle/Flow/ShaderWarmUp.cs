using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Draws every shader of the loaded scene once off screen, so that none is compiled during the fight.</summary>
public static class ShaderWarmUp
{
    private const int TARGET_SIZE = 256;
    private const float PROBE_DISTANCE = 2;

    /// <summary>These switch on passes of the world shader that a fight first needs later.</summary>
    private static readonly string[] lateKeywords = ["erode", "EFFECT_LIGHTS_ON", "MASTER_ALPHA_ON"];

    /// <summary>Takes one frame for each shader.</summary>
    public static IEnumerator<Wait> Run()
    {
        if (Scenes.FindByTag("MainCamera")?.Get<Camera>() is not { } camera)
            yield break;
        var probe = new SceneObject("ShaderWarmUp", camera.Object).Add<MeshRenderer>();
        probe.Mesh = CreateTriangle();
        probe.Transform.LocalPosition = Vector3.UnitZ * PROBE_DISTANCE;
        using var target = new RenderTexture(TARGET_SIZE, TARGET_SIZE);
        camera.Target = target;
        try
        {
            foreach (var material in ChooseMaterials())
            {
                probe.SharedMaterials = [material];
                yield return Wait.EndOfFrame;
            }
        }
        finally
        {
            camera.Target = null;
            probe.Object.Destroy();
        }
    }

    /// <summary>Keywords are uniforms here, so one material per shader covers all variants but those with their own pass.</summary>
    private static List<Material> ChooseMaterials()
    {
        List<Material> loaded = [];
        Material.GetAll(loaded);
        return
        [
            .. loaded.Where(material => material.Shader != Material.UI.Shader).DistinctBy(material => material.Shader),
            .. lateKeywords.Select(keyword => WithKeyword(keyword == "erode" ? Material.Figure : Material.Scenery, keyword)),
        ];
    }

    private static Material WithKeyword(Material material, string keyword)
    {
        var copy = material.Copy();
        copy.Set(keyword, true);
        return copy;
    }

    private static Mesh CreateTriangle()
    {
        var mesh = new Mesh();
        foreach (var corner in (Vector3[])[Vector3.Zero, Vector3.UnitY, Vector3.UnitX])
            mesh.Add(new Vertex { Position = corner, Normal = -Vector3.UnitZ });
        mesh.AddTriangle(0, 1, 2);
        return mesh;
    }
}
