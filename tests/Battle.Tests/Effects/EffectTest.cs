/*
 * Sets up the game content, fx_bundle, a hero as Target and a recorder on it for the tests derived
 * from this class. A test writes a template with Define, starts it with Play and moves time on
 * with Run. Templates are stored as XML in a temporary folder, which Dispose deletes after the
 * base class has cleaned up.
 */
using Brask.Sarvik;
using Engine;

namespace Brask.Tests.Battle;

/// <summary>The real effect manager and bundles, plus templates that a test writes itself.</summary>
public abstract class EffectTest : HostTest
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("effects");

    protected EffectTest()
    {
        GameContent.Install();
        new SceneObject("assets").Add<AssetManager>().LoadBundleSync("fx_bundle");
        Target = new("hero");
        Heard = Target.Add<EffectRecorder>();
    }

    protected static FXManager Manager => FXManager.Instance;

    protected static FXPoolManager Pool => Manager.Get<FXPoolManager>()!;

    protected SceneObject Target { get; }

    /// <summary>The messages that <see cref="Target"/> has received.</summary>
    protected EffectRecorder Heard { get; }

    public override void Dispose()
    {
        base.Dispose();
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static SceneObject At(float x, float y, float z) => new("unit") { Transform = { WorldPosition = new(x, y, z) } };

    /// <param name="id">Such as "EC/glow".</param>
    protected SceneObject Define(string id, string xml)
    {
        var template = DefineAsset<SceneObject>(Path.GetFileName(id), xml);
        // For EC/glow the template is named glow and registered as fx_bundle/EC/glow.prefab, so
        // the manager finds it under the id glow.
        AssetManager.Instance!.RegisterAsset(AssetManager.AssetStorage.PERMANENT, template, $"fx_bundle/{id}.prefab");
        return template;
    }

    protected T DefineAsset<T>(string name, string xml) where T : class
    {
        string bundle = folder.CreateSubdirectory(name + "_bundle").FullName;
        File.WriteAllText(Path.Combine(bundle, name + ".xml"), xml);
        return Engine.Assets.OpenBundle(bundle)!.Load<T>(name)!;
    }

    protected FX Play(string id, SceneObject? on = null, bool? loop = null)
    {
        var fx = Manager.LoadFX(id, on ?? Target)!;
        fx.loop = loop ?? fx.loop;
        // Target is passed even when the effect was loaded on another object.
        fx.Play(Target);
        return fx;
    }

    /// <summary>Runs frames of 1/30 s, advancing the move as its owner would.</summary>
    protected void Run(float seconds, Move? move = null)
    {
        // MathF.Round takes halves to the even number: 0.15 s is 4.5 frames and runs 4. A move is
        // stepped before the frame, with the Clock.Delta in force at that point.
        for (int i = 0; i < MathF.Round(seconds * 30); i++)
        {
            move?.UpdateState(Clock.Delta);
            Frame(1, 1 / 30.0);
        }
    }
}
