/*
 * Checks how a material's values, a shader's text and the detail level decide which passes are
 * drawn. One triangle stands before one camera, so the number of draws in a frame equals the
 * number of passes that ran. The tests change a value at one level, such as globals, material or
 * renderer, and read the effect from CountPasses.
 */
using System.Numerics;

namespace Engine.Tests.Rendering;

public sealed class MaterialTests : ContentTest
{
    /// <summary>
    /// The frost pass runs while Frosted is set and amount is zero. Since amount starts at 0.5,
    /// frost stays off until a material sets it to 0. The rich and frost passes belong to detail
    /// 100, the plain one to detail 0.
    /// </summary>
    private const string SHADER = """
        uniform float amount = 0.5;
        uniform vec4 glow = vec4(1.0, 0.5, 0.25, 1.0);
        #detail 100
        #pass rich
        #vertex
        #fragment
        #pass frost when=Frosted unless=amount cull=front blend=add depth=test
        uniform sampler2D ice;
        #vertex
        #fragment
        #detail 0
        #pass plain
        #vertex
        #fragment
        """;

    private readonly Material material = new("thing", Shader.Read("thing", SHADER));
    private readonly MeshRenderer renderer = new SceneObject("thing").Add<MeshRenderer>();

    public MaterialTests()
    {
        new SceneObject("eye").Add<Camera>();
        var mesh = new Mesh();
        mesh.AddTriangle(mesh.Add(default), mesh.Add(new() { Position = Vector3.UnitX }), mesh.Add(new() { Position = Vector3.UnitY }));
        renderer.Transform.WorldPosition = new(0, 0, 5);
        (renderer.Mesh, renderer.SharedMaterials) = (mesh, [material]);
    }

    [Fact]
    public void A_renderers_overrides_win_over_its_material_and_that_over_the_globals()
    {
        // Opens the way for frost; from here on Frosted alone decides between one pass and two.
        material.Set("amount", 0f);
        Assert.Equal(1, CountPasses());
        ShaderGlobals.Set("Frosted", true);
        Assert.Equal(2, CountPasses());
        material.Set("Frosted", false);
        Assert.Equal(1, CountPasses());
        renderer.Overrides().Set("Frosted", true);
        Assert.Equal(2, CountPasses());
        renderer.Overrides().Clear();
        Assert.Equal(1, CountPasses());

        // A material of one's own changes nobody else's.
        renderer.OwnMaterial().Set("Frosted", true);
        // The renderer now draws with a copy, so it shows two passes while the shared material
        // keeps its 0.
        Assert.Equal((2, 0), (CountPasses(), (int)material.Find("Frosted")!.Value.X));
        renderer.SharedMaterials = [material];
        Assert.Equal(1, CountPasses());
        var all = new List<Material>();
        Material.GetAll(all);
        Assert.Contains(material, all);
    }

    [Fact]
    public void Detail_picks_the_version_of_a_shader()
    {
        Assert.Equal("thing/rich", material.Shader.Passes[0].Name);
        // One below 100 is not enough for the rich version, so the shader falls back to detail 0.
        ShaderGlobals.Detail = 99;
        Assert.Equal("thing/plain", material.Shader.Passes[0].Name);
        // Intersect keeps the order of the shader's inputs and drops others it may have. The input
        // ice is still listed, though its pass belongs to the higher detail.
        Assert.Equal(["amount", "glow", "ice"], material.Shader.Inputs.Select(input => input.Name.ToString()).Intersect(["amount", "glow", "ice"]));
        Assert.Equal(new(1, 0.5f, 0.25f, 1), material.Shader.Inputs.Find(input => input.Name == "glow")!.Default);
    }

    [Theory]
    [InlineData("void main() {}", "neither #pass nor #picture")]
    [InlineData("#pass one\n#vertex", "no #fragment")]
    [InlineData("#pass one cull=sideways\n#vertex\n#fragment", "cull=sideways")]
    [InlineData("#pass one color=red\n#vertex\n#fragment", "unknown option")]
    public void A_wrong_shader_says_what_is_wrong(string text, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<FormatException>(() => Shader.Read("thing", text)).Message);

    [Fact]
    public void Materials_are_read_from_files()
    {
        Write("thing.glsl", SHADER);
        Write("frost.xml", """<Material Shader="thing" Queue="2" amount="0.25" glow="#FF0000" amuont="1"/>""");
        Install();
        var frost = Engine.Assets.Load<Material>("frost")!;
        Assert.Equal((2, 0.25f, new(1, 0, 0, 1)), (frost.Queue, frost.Find("amount")!.Value.X, frost.Find("glow")!.Value));
        // The misspelt value is logged once and the others still take effect.
        Assert.Contains("no value 'amuont'", Assert.Single(Errors));
    }

    /// <summary>
    /// Runs a whole frame first, because the count belongs to the frame drawn last.
    /// </summary>
    private int CountPasses()
    {
        Host.Frame();
        return Painter.Draws;
    }
}
