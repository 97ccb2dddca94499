/*
 * Plays the effects and moves of fx_bundle to their end, and checks the first-responder data
 * against them. IdsIn supplies the ids for the first test, which starts everything together on one
 * target and then looks for leftovers in the scene. The second test needs both the loader's data
 * and the catalogue filled before it can compare effect names and rule keys.
 */
using Brask.Pellam.FirstResponder;
using Engine;

namespace Brask.Tests.Battle;

public sealed class EffectContentTests : EffectTest
{
    [Fact]
    public void Every_effect_and_move_plays_to_its_end_and_leaves_nothing_behind()
    {
        new SceneObject("props").Add<FXPropManager>();
        var effects = IdsIn("ec").Select(id => Play(id, loop: false)).ToList();
        var moves = IdsIn("moves").Select(id => Manager.LoadMove(id, Target)!).ToList();
        foreach (var move in moves)
        {
            move.SetTargets([new(At(0, 0, 6))]);
            move.Play(Target);
        }

        // 600 frames of 1/30 s give 20 s of play. The moves are stepped by hand ahead of each
        // frame, while the frame itself advances the effects.
        for (int frame = 0; frame < 600; frame++)
        {
            moves.ForEach(move => move.UpdateState(1 / 30f));
            Frame(1, 1 / 30.0);
        }

        Assert.NotEmpty(moves);
        Assert.Empty(effects.Concat<FXBase>(moves).Where(effect => !effect.Destroyed).Select(effect => effect.Name));
        Assert.Empty(Scenes.All<Renderer>());
        Assert.Empty(Scenes.All<FXProjectileTest>());
    }

    [Fact]
    public void Every_response_names_an_effect_that_exists_and_parameters_that_its_event_has()
    {
        AssetManager.Instance!.LoadBundleSync(BundleAssetDataLoader.AssetBundleName);
        var (loader, catalogue) = (new BundleAssetDataLoader(), new EditorDataCache());
        loader.LoadData();
        catalogue.Cache();

        Assert.NotEmpty(loader.GetAll());
        foreach (var response in loader.GetAll())
        {
            if (response.executableDataAsset is Pellam.ExecutorSystem.ECExecutorAsset { data: { HasPlayableData: true } data })
                Assert.True(Manager.DoesFXExist(data.ecName), data.ecName);
            var available = new FirstResponderRuleParams(catalogue, response).GetAvailableParams();
            response.ruleTree?.TraverseDepthFirst((rule, _) => Assert.Contains(rule.key, available), (_, _) => { });
        }
    }

    /// <summary>
    /// A path ending in /ec/ec_heal.prefab becomes the id ec_heal. Except drops sheet and, being a
    /// set operation, repeated names too.
    /// </summary>
    private static IEnumerable<string> IdsIn(string folder) =>
        AssetManager.Instance!.GetAssetNamesFromBundle("fx_bundle", $"/{folder}/").Select(Path.GetFileNameWithoutExtension).Except(["sheet"])!;
}
