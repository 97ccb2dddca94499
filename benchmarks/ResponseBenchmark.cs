/*
 * Measures two costs of effects without a window: passing a simulation event through the
 * responder, and a frame with many status effects playing. Both set up a headless host first and
 * then repeat a single action with Benchmark.Steps.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.FirstResponder;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;

namespace Brask.Benchmarks;

public static class ResponseBenchmark
{
    /// <summary>Every simulation event takes this path.</summary>
    [Measure]
    public static string EventThatNoResponseAnswers()
    {
        using var host = EngineHost.Headless();
        var responder = new FirstResponder(new BundleAssetDataLoader(), Executor.Create());
        var inputter = new SimEventInputter();
        // No response is added to the responder, so an event sent through the inputter finds none.
        responder.AddEventInputter(inputter);
        var change = new SimEvent(null, SimEventTypes.ADJUST_HEALTH, new SimEvent.AdjustHealthInfo());
        return Benchmark.Steps(100_000, () => inputter.OnSimEvent(change));
    }

    [Measure]
    public static string FrameOf24StatusEffects()
    {
        using var host = EngineHost.Headless();
        GameContent.Install();
        // The bundle must be loaded before LoadFX asks for an effect.
        new SceneObject("assets").Add<AssetManager>().LoadBundleSync("fx_bundle");
        for (int i = 0; i < 24; i++)
        {
            var status = FXManager.Instance.LoadFX("ec_burn", new SceneObject("unit"))!;
            // Looping keeps the effects playing through warm-up and measurement; otherwise later
            // frames could be empty.
            status.loop = true;
            status.Play();
        }
        return Benchmark.Steps(2000, () => host.Frame(), warmUp: 500);
    }
}
