using System.Numerics;
using Brask.Sarvik;
using Engine;
using SkiaSharp;

namespace Brask.Tests.Window;

/// <summary>The game's shaders on real OpenGL: a figure on a grey floor, before and after an effect is switched on.</summary>
public sealed class GameShaderTests : IDisposable
{
    private readonly EngineWindow window = new();

    private RenderGlobals globals = null!;
    private RenderProfile profile = null!;
    private Model figure = null!;

    public void Dispose() => window.Dispose();

    [Fact]
    public void Every_effect_changes_the_picture()
    {
        (string Name, Action SwitchOn)[] effects =
        [
            ("shadows", () => profile.postfx_shadows_dynamic = true),
            ("reflection", () => profile.postfx_planar_reflections = globals.wantPlanar = true),
            ("point light", () => AddAboveFloor("Flash").Get<PointLightController>()!.updateLight = false),
            ("flare", () => AddAboveFloor("Flame")),
            ("vignette", () => profile.postfx_vignette = true),
            ("bloom", () => (profile.postfx_bloom, globals.BloomHDRThreshold) = ("High", 0.4f)),
            ("distortion", () => (profile.postfx_distortion, AddAboveFloor("HeatHaze").Transform.LocalScale) = (true, new(3))),
            ("depth of field", () => (profile.postfx_dof, globals.DOFDebug, globals.DOFFocal) = (true, true, 3)),
            ("fading", () => figure.Object.Add<EnvironmentAlphaController>().Run(KeepHiding())),
        ];
        window.Run(Steps);

        IEnumerator<Wait> Steps()
        {
            BuildStage();
            SKColor[] before = [];
            yield return Wait.For(EngineWindow.Capture(frame => before = frame.Pixels));
            foreach (var (name, switchOn) in effects)
            {
                switchOn();
                profile.Apply();
                // The clock stands still between effects, so that only the new one moves.
                Clock.Scale = name == "fading" ? 1 : 0;
                yield return Wait.Frame;
                yield return Wait.For(EngineWindow.Capture(frame =>
                {
                    var after = frame.Pixels;
                    Assert.True(before.Zip(after).Count(pair => pair.First != pair.Second) > 200, $"No {name} to be seen");
                    before = after;
                }));
            }
        }
    }

    private static SceneObject AddAboveFloor(string template) =>
        Assets.Load<SceneObject>($"Rendering/{template}.prefab")!.Copy(null, new Vector3(1, 1, 0), Quaternion.Identity);

    private IEnumerator<Wait> KeepHiding()
    {
        while (true)
        {
            figure.Get<EnvironmentAlphaController>()!.Hide();
            yield return Wait.Frame;
        }
    }

    private void BuildStage()
    {
        GameContent.Install();
        var boot = new SceneObject("boot");
        boot.Add<RenderGlobalsSelector>();
        profile = new() { postfx_shadows_dynamic = false, postfx_vignette = false, postfx_bloom = "Off", postfx_distortion = false };
        boot.Add<RenderProfileManager>().UseOffline(profile);

        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (new(0, 4, -5), new(36, 0, 0));
        RenderCameraEffects.AddTo(camera);
        globals = Assets.Load<SceneObject>("Rendering/Evening.prefab")!.Copy().Get<RenderGlobals>()!;

        figure = new SceneObject("figure") { Layer = GameLayers.Character }.Add<Model>();
        figure.Source = Assets.Load<Figure>("figures/heroes/runa");

        var floor = new SceneObject("floor").Add<MeshRenderer>();
        floor.OwnMaterial().Set("_Reflectivity", 0.5f);
        floor.Mesh = new();
        foreach (var corner in (Vector3[])[new(-20, 0, -20), new(20, 0, -20), new(20, 0, 20), new(-20, 0, 20)])
            floor.Mesh.Add(new() { Position = corner, Normal = Vector3.UnitY, Color = new Color(0.5f, 0.5f, 0.5f) });
        floor.Mesh.AddQuad(0, 1, 2, 3);
    }
}
