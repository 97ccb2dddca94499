/*
 * Sends two embedded samples through the readers, the skeleton and the mesh on a pool thread, then
 * drops the result. It calls these steps directly instead of going through FigureRecipe, so no
 * asset is loaded.
 */
namespace Engine;

/// <summary>
/// Builds a small figure on a worker at startup, so that JIT compilation doesn't stall the frame that loads the first hero.
/// </summary>
internal static class FigureWarmUp
{
    private const string RIG = """
        {"sample":{"joints":[["root",null,[0,0,0]],["armL","root",[1,1,0]],["armR","root",[-1,1,0]]],
          "sockets":{"main":{"on":"armL","at":[1,1,0],"y":[0,1,0],"z":[0,0,1]}},"poses":{"ready":{"arm":[0,0,5]}}}}
        """;

    /// <summary>
    /// Varies the shapes and options, such as weights over two joints, a socket, an edge colour and
    /// glow, so that more of the meshing code runs.
    /// </summary>
    private const string RECIPE = """
        {"name":"sample","colors":{"wood":"#A95E38"},"fit":{"all":1.1},"solids":[
          {"loft":[[0,0,0,1,1],[0,1,0,1,1],[0,2,0,0]],"on":["root","arm"],"color":["wood","wood+"],"w":[0,0.5,1]},
          {"limb":[[1,0,0,0.1],[1,1,0,0.1]],"on":"armL","color":"wood","flat":0.5,"mirror":true},
          {"slab":[[0,0,0],[1,0,0],[0.3,0.3,0],[0,1,0]],"thick":0.1,"on":"main","edge":"wood"},
          {"mark":[[0,0,0],[1,0,0],[0,1,0]],"glow":true}]}
        """;

    public static Task Start() => Task.Run(() =>
    {
        var rig = RecipeReader.ReadRigs(RIG)["sample"];
        var recipe = RecipeReader.Read(RECIPE);
        var mesh = new FigureMesh(new Skeleton(rig, recipe.Joints, recipe.Fit));
        foreach (var solid in recipe.Solids)
        {
            // Meshes each solid and its mirror image, whatever its own mirror flag says.
            mesh.Add(solid, _ => Color32.White, hasInk: true);
            mesh.Add(solid.Mirrored(), _ => Color32.White, hasInk: true);
        }
    });
}
