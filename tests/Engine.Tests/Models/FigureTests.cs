/*
 * Builds figures from JSON recipes and checks their triangles, colours, layers and complaints. The
 * counts come from the repository's content; the small recipes are written by the tests
 * themselves. Load puts a recipe into things/thing.json beside a rig named prop with a single
 * joint, installs what was written and loads it, so parts that a recipe builds upon are written
 * before Load is called.
 */
using System.Numerics;

namespace Engine.Tests.Models;

public sealed class FigureTests : ContentTest
{
    /// <summary>Another count from an unchanged recipe means that it is built differently.</summary>
    [Theory]
    [InlineData("heroes/runa", 1678)]
    [InlineData("heroes/halvard", 1648)]
    [InlineData("heroes/izar", 1238)]
    [InlineData("foes/wolf", 730)]
    [InlineData("foes/drummer", 1274)]
    [InlineData("bosses/wyrm", 752)]
    [InlineData("props/catapult", 442)]
    [InlineData("arms/tome", 52)]
    public void Recipes_give_the_expected_number_of_triangles(string figure, int triangles)
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        Assert.Equal(triangles, Engine.Assets.Load<Figure>("figures/" + figure)!.Mesh.IndexCount / 3);
    }

    [Fact]
    public void Faces_look_outwards_and_keep_their_colours()
    {
        // The loft of radius 1 around x = 2 is mirrored to x = −2, which gives the bounds from −3
        // to 3. The slab is centred on z = 5 and 1 thick, so it ends at 5.5.
        var mesh = Load("""
            { "rig": "prop", "colors": { "wood": "#804020", "top": "wood+" },
              "solids": [
                {"loft":[[2,0,0,1],[2,2,0,1]], "sides":4, "color":["wood","top"], "mirror":true},
                {"slab":[[-1,0,5],[1,0,5],[1,2,5],[0,1,5],[-1,2,5]], "thick":1, "color":"wood", "edge":"#FFFFFF"}] }
            """)!.Mesh;
        Assert.True(Vector3.Distance(new(-3, 0, -1), mesh.Bounds.Min) < 0.001f && Vector3.Distance(new(3, 2, 5.5f), mesh.Bounds.Max) < 0.001f);
        var middles = new Vector3[] { new(-2, 1, 0), new(2, 1, 0) };
        for (int i = 0; i < mesh.IndexCount; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            // Counter-clockwise in the mirrored picture, so clockwise by the left hand.
            var normal = Vector3.Normalize(Vector3.Cross(c.Position - a.Position, b.Position - a.Position));
            Assert.True(Vector3.Dot(normal, c.Normal) > 0.99f);
            var middle = (a.Position + b.Position + c.Position) / 3;
            // The slab begins at z = 4.5, so this picks the two lofts. Their faces must point away
            // from the middle of the nearer one, which catches a mirrored loft turned inside out.
            if (middle.Z < 2)
                Assert.True(Vector3.Dot(c.Normal, middle - middles.MinBy(point => Vector3.Distance(point, middle))) > 0);
        }
        // Faces that look up must be found on both sides of x = 0: true and false make two
        // distinct values.
        Assert.Equal(2, mesh.Vertices.ToArray().Where(vertex => vertex.Normal.Y > 0.99f && vertex.Position.Z < 2).Select(vertex => vertex.Position.X > 0).Distinct().Count());
    }

    [Fact]
    public void Later_layers_change_colours_and_replace_or_take_away_solids()
    {
        Write("parts/body.json", """
            { "rig": "prop", "colors": { "cloth": "#112233" },
              "solids": [
                {"mark":[[0,0,0],[1,0,0],[0,1,0]], "color":"cloth", "id":"a"},
                {"mark":[[0,0,0],[1,0,0],[0,1,0]], "color":"cloth", "id":"b"}] }
            """);
        // A solid with nothing but an id takes away the one from the base: b goes and the triangle
        // a stays, 3 indices, in the new red. Awakened lies on top of that and replaces a by a
        // mark with four points, so two triangles, 6 indices, in green.
        var figure = Load("""
            { "base": "body", "colors": { "cloth": "#FF0000" },
              "solids": [{"id":"b"}],
              "awakened": { "colors": { "cloth": "#00FF00" }, "solids": [{"mark":[[0,0,0],[1,0,0],[1,1,0],[0,1,0]], "color":"cloth", "id":"a"}] } }
            """)!;
        Assert.Equal((3, new Color32(255, 0, 0)), (figure.Mesh.IndexCount, figure.Mesh.Vertices[figure.Mesh.Indices[2]].Color));
        Assert.Equal((6, new Color32(0, 255, 0)), (figure.Awakened.Mesh.IndexCount, figure.Awakened.Mesh.Vertices[figure.Awakened.Mesh.Indices[2]].Color));
        Assert.Same(figure.Awakened, figure.Awakened.Awakened);
    }

    [Theory]
    [InlineData("""{"rig":"prop","solids":[{"mark":[[0,0,0],[1,0,0],[0,1,0]],"color":"clot"}],"colors":{"cloth":"#FFFFFF"}}""", "There is no colour 'clot'")]
    [InlineData("""{"rig":"prop","solids":[{"mark":[[0,0,0],[1,0,0],[0,1,0]],"color":"a"}],"colors":{"a":"b","b":"a"}}""", "refers to itself")]
    [InlineData("""{"rig":"prop","solids":[{"mark":[[0,0,0],[1,0,0],[0,1,0]],"on":"hand"}]}""", "There is no joint 'hand'")]
    [InlineData("""{"rig":"prop","solids":[{"loft":[[0,0,0,1],[0,1,0,1]],"w":[0]}]}""", "2 points, but 1")]
    [InlineData("""{"rig":"prop","solids":[{"lift":[[0,0,0,1]]}]}""", "unknown 'lift'")]
    [InlineData("""{"rig":"prop","solids":[{"loft":[[0,0,0]]}]}""", "needs 4")]
    [InlineData("""{"rig":"prop","solids":[{"loft":[[0,0,0,1],[0,1,0,1]],"sides":100000}]}""", "3 to 64 sides")]
    [InlineData("""{"rig":"porp"}""", "There is no rig 'porp'")]
    [InlineData("""{"base":"loop"}""", "builds upon itself")]
    [InlineData("""{"base":""", "can't be loaded")]
    public void A_wrong_recipe_says_what_is_wrong(string recipe, string complaint)
    {
        Write("parts/loop.json", """{"base":"loop"}""");
        // A faulty recipe doesn't throw at the caller: it loads as null, and the logged error
        // names both the fault and the recipe.
        Assert.Null(Load(recipe));
        Assert.Contains(Errors, error => error.Contains(complaint) && error.Contains("things/thing"));
    }

    [Fact]
    public void The_sample_that_warms_up_the_compiler_can_be_built()
    {
        var building = FigureWarmUp.Start();
        // IsCompleted is also true for a task that failed, hence the look at its exception
        // afterwards; the time limit keeps a stuck build from hanging the run.
        Assert.True(SpinWait.SpinUntil(() => building.IsCompleted, TimeSpan.FromSeconds(30)));
        Assert.Null(building.Exception);
    }

    private Figure? Load(string recipe)
    {
        Write("things/thing.json", recipe);
        Write("rig.json", """{"prop":{"joints":[["root",null,[0,0,0]]]}}""");
        Install();
        return Engine.Assets.Load<Figure>("things/thing");
    }
}
