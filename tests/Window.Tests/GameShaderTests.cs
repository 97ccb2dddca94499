/*
 * Draws a small stage with the game's own shaders and checks that each effect or developer switch
 * visibly alters the picture. BuildStage fills the shared fields globals, profile and figure, and
 * ShowEach then runs the named actions in order, capturing a frame after each. Every picture is
 * compared with the one just before it, so the effects pile up and their order matters.
 */
using System.Numerics;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Engine;
using SkiaSharp;

namespace Brask.Tests.Window;

/// <summary>The game's shaders on real OpenGL: a figure on a grey floor, before and after an effect is switched on.</summary>
[Collection(nameof(EngineWindow))]
public sealed class GameShaderTests : IDisposable
{
    private readonly EngineWindow window = new();

    /// <summary>
    /// These three are null until BuildStage has run inside the engine. The effects' lambdas may be
    /// written down earlier only because they read the fields when they are called.
    /// </summary>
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
        // The stage is built within this function, since Run calls it only after the engine has
        // started and the content is installed.
        window.Run(() =>
        {
            BuildStage();
            return ShowEach(effects);
        });
    }

    [Fact]
    public void The_developers_switches_change_the_picture()
    {
        window.Run(() =>
        {
            BuildStage();
            // Stands on the stage before the first picture, so that the light itself doesn't count
            // as a change made by a switch.
            AddAboveFloor("Flash").Get<PointLightController>()!.updateLight = false;
            // One glows and turns away from the light, the other mirrors the light into the camera.
            AddSquare(new(-2, 0, 0), new(1, 0, 1), Vector3.UnitY, glow: 1);
            AddSquare(new(1, 0, 0), new(1, 0, -0.6f), new(0.4f, 0.9f, 0.6f));
            DeveloperPanel.Create();
            var switches = new SceneObject("switches").Add<ShaderSwitchingController>();
            return ShowEach(
            [
                .. Enumerable.Range(1, 5).Select(static number => ($"switch {number}", (Action)(() => InputFeed.TapKey(Key.Zero + number)))),
                ("end of the switches", switches.Object.Destroy),
            ]);
        });
    }

    /// <summary>
    /// The name is more than a label: only under "fading" does the clock run, so that entry can't
    /// be renamed here or there alone.
    /// </summary>
    private IEnumerator<Wait> ShowEach((string Name, Action SwitchOn)[] effects)
    {
        SKColor[] before = [];
        yield return Wait.For(EngineWindow.Capture(frame => before = frame.Pixels));
        foreach (var (name, switchOn) in effects)
        {
            switchOn();
            // The actions merely set fields, so the profile is applied anew after each of them.
            profile.Apply();
            // The clock stands still between effects, so that only the new one moves.
            Clock.Scale = name == "fading" ? 1 : 0;
            yield return Wait.Frame;
            yield return Wait.For(EngineWindow.Capture(frame =>
            {
                var after = frame.Pixels;
                // Compares pixels at the same place. Exactly 200 changed ones are still too few,
                // which keeps a few stray pixels from passing as an effect.
                Assert.True(before.Zip(after).Count(pair => pair.First != pair.Second) > 200, $"No {name} to be seen");
                before = after;
            }));
        }
    }

    /// <summary>
    /// Puts the copy one unit to the side of the figure and one above the floor.
    /// </summary>
    private static SceneObject AddAboveFloor(string template) =>
        Assets.Load<SceneObject>($"Rendering/{template}.prefab")!.Copy(null, new Vector3(1, 1, 0), Quaternion.Identity);

    /// <summary>
    /// Has no end of its own and calls Hide anew in each frame. The controller is found on the
    /// figure because the effect's action adds it before it runs these steps.
    /// </summary>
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
        // The first test switches these four on, so they have to be off in its first picture.
        profile = new() { postfx_shadows_dynamic = false, postfx_vignette = false, postfx_bloom = "Off", postfx_distortion = false };
        boot.Add<RenderProfileManager>().UseOffline(profile);

        // From a height of 4, a view 36 degrees downwards meets the floor 4 / tan 36° = 5.5 units
        // ahead, near z = 0.5, so the figure at the origin stands in the middle.
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (new(0, 4, -5), new(36, 0, 0));
        RenderCameraEffects.AddTo(camera);
        // Keeps the globals of the copy in the scene, which the effects change, and not those of
        // the loaded prefab.
        globals = Assets.Load<SceneObject>("Rendering/Evening.prefab")!.Copy().Get<RenderGlobals>()!;

        figure = new SceneObject("figure") { Layer = GameLayers.Character }.Add<Model>();
        figure.Source = Assets.Load<Figure>("figures/heroes/runa");

        // The floor reaches from -20 to 20 both ways. It gets some reflectivity so that a
        // reflection can show on it.
        AddSquare(new(-20, 0, -20), 40 * Vector3.UnitX, 40 * Vector3.UnitZ).OwnMaterial().Set("_Reflectivity", 0.5f);
    }

    /// <summary>
    /// The square faces along up × right: for the floor, Z × X gives +Y, so it looks upwards.
    /// Swapping the two sides would turn the normal round.
    /// </summary>
    private static MeshRenderer AddSquare(Vector3 corner, Vector3 right, Vector3 up, float glow = 0)
    {
        var square = new SceneObject("square").Add<MeshRenderer>();
        square.Mesh = new();
        foreach (var place in (Vector3[])[corner, corner + right, corner + right + up, corner + up])
            square.Mesh.Add(new() { Position = place, Normal = Vector3.Normalize(Vector3.Cross(up, right)), Color = new Color(0.5f, 0.5f, 0.5f), Glow = glow });
        square.Mesh.AddQuad(0, 1, 2, 3);
        return square;
    }
}
