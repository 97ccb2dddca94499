/*
 * Checks the sets of render globals and what depends on them: lights, fading scenery, timeline
 * clips and the cut-off screen bottom. Several sets can exist, but one is in force and writes its
 * values to the shader globals, which the tests read back through Global. The Selector changes the
 * set at once, while lights and newly created sets are taken up during a Frame. Timeline clips
 * change the values of the active set itself and must restore them when stopped.
 */
using System.Numerics;
using Engine;

namespace Brask.Tests.Rendering;

public sealed class RenderGlobalsTests : RenderingTest
{
    /// <summary>
    /// Reads the global anew at each use, so the same name gives different values before and after
    /// a change of set.
    /// </summary>
    private static float FogStart => Global("_FogParameters").X;

    [Fact]
    public void Only_the_active_set_writes_and_a_returning_one_writes_everything_again()
    {
        CreateSet("hub", fogStart: 1);
        var stage = CreateSet("stage", fogStart: 2);
        // Gives the stage a second value unlike the hub's, so the test notices if only part of the
        // values is written on a change.
        stage.CharacterDirectionalLight1_Diffuse.intensity = 3;
        Frame();
        Assert.Equal((1, false), (FogStart, stage.Object.Active));

        Selector.SetActiveGlobals("stage", setActiveScene: false);
        Assert.Equal((2, 3), (FogStart, Global("_CharacterLight1DiffuseColor").X));

        // The hub's own values did not change meanwhile, so a set that wrote only its changes
        // would leave the stage's 2 and 3 in force.
        Selector.SetActiveGlobals("hub", setActiveScene: false);
        Assert.Equal((1, 1), (FogStart, Global("_CharacterLight1DiffuseColor").X));
    }

    [Fact]
    public void An_unknown_id_keeps_the_active_set()
    {
        var hub = CreateSet("hub");

        // Ids are case-sensitive: "Hub" is not "hub". The failed change must not switch off the
        // set in force.
        Selector.SetActiveGlobals("Hub", setActiveScene: true);

        Assert.True(hub.Object.Active);
        Assert.Contains("Unable to set active render globals with id: Hub", Assert.Single(Errors));
    }

    [Fact]
    public void Destroying_a_set_resets_the_globals_only_if_it_was_in_force()
    {
        var (hub, stage) = (CreateSet("hub", fogStart: 1), CreateSet("stage"));

        // The stage is not in force, so its end must not touch the globals the hub has written.
        stage.Object.DestroyNow();
        Assert.Equal((1, hub), (FogStart, RenderGlobals.Instance));

        hub.Object.DestroyNow();
        Assert.Equal((0, 0, null), (FogStart, Global("RENDER_GLOBALS_ON").X, RenderGlobals.Instance));
    }

    [Fact]
    public void Default_team_colours_replace_those_of_the_former_set()
    {
        // Going back to plain is what counts: its default of 1 must be written, or the 0.5 of pale
        // would remain.
        var (plain, pale) = (CreateSet("plain"), CreateSet("pale"));
        pale.TeamValue = new(0.5f);

        Assert.Equal([1, 0.5f, 1], new[] { plain, pale, plain }.Select(set =>
        {
            Selector.SetActiveGlobals(set.SelectorId, setActiveScene: false);
            return MathF.Round(ShaderGlobals.FindMatrix("_TeamHueShiftRedVectors")!.Value.M21, 3);
        }));
    }

    [Fact]
    public void The_oldest_light_without_priority_makes_room_and_a_dark_one_keeps_its_slot()
    {
        var set = CreateSet("room");
        // Eleven lights compete for ten slots. Light 0 is the oldest but has the priority tag, so
        // light 1 gives way. Intensities are i + 1, which shows in the globals which light holds
        // which slot.
        var lights = Enumerable.Range(0, 11).Select(i => Create<CharacterPointLightController>(light =>
            (light.nominalIntensity, light.multiplier, light.Object.Tag) = (i + 1, i, i == 0 ? "Point Light Priority" : ""))).ToList();
        // Belongs to another id and must not take a slot in this set.
        Create<CharacterPointLightController>(light => light.id = "elsewhere");
        lights[3].Enabled = false;
        Frame();

        Assert.Equal([lights[0], .. lights[2..]], set.CharacterPointLights);
        // The first four slots hold lights 0, 2, 3 and 4. Light 3 is switched off and writes 0,
        // but keeps its place.
        Assert.Equal(new(1, 3, 0, 5), Global("_PointLightIntensities0"));
        // The first light has a range of 0.
        Assert.Equal(new(0, 0.5f, 0, 0.25f), Global("_PointLightMultipliers0"));

        // The later lights move up, so the slots now begin with lights 2, 3, 4 and 5.
        lights[0].Object.DestroyNow();
        Frame();
        Assert.Equal(new(3, 0, 5, 6), Global("_PointLightIntensities0"));
    }

    [Theory]
    [InlineData(PointLightController.LoopMode.NONE, 1)]
    [InlineData(PointLightController.LoopMode.LOOP, 0.25f)]
    [InlineData(PointLightController.LoopMode.PINGPONG, 0.75f)]
    public void A_light_holds_wraps_or_turns_at_the_end_of_its_curve(PointLightController.LoopMode mode, float intensity)
    {
        CreateSet("room");
        // The curve lasts one second and time counts from its first key, not from 0. After 1.25
        // seconds it holds at 1, wraps to 0.25, or has turned back to 0.75.
        var lamp = Create<EnvironmentPointLightController>(light => (light.loopMode, light.intensityCurve) = (mode, Curve.Straight((0.2f, 0), (1.2f, 1))));

        Frame(5, seconds: 0.25);

        Assert.Equal(intensity, lamp.currentIntensity, 0.001f);
    }

    [Theory]
    [InlineData(true, 0.1f)]
    [InlineData(false, 1)]
    public void Scenery_fades_while_it_is_asked_to_and_only_with_a_set_in_force(bool hasSet, float alpha)
    {
        if (hasSet)
            CreateSet("room");
        var tree = Create<MeshRenderer>().Object.Add<EnvironmentAlphaController>();

        for (int i = 0; i < 60; i++)
        {
            // The wish to hide holds only briefly, so it is repeated each frame; once the calls
            // stop, the tree comes back.
            tree.Hide();
            Frame();
        }
        Assert.Equal(alpha, tree.masterAlpha, 0.01f);

        Frame(60);
        Assert.Equal(1, tree.masterAlpha, 0.01f);
        // The fade must leave no value behind on the material that scenery shares.
        Assert.Null(Material.Scenery.Find("_MasterAlpha"));
    }

    [Theory]
    [InlineData(RenderGlobalsTimelineBehaviour.Lerp.None, 1, 30)]
    [InlineData(RenderGlobalsTimelineBehaviour.Lerp.Start, 1, 20)]
    [InlineData(RenderGlobalsTimelineBehaviour.Lerp.StartEnd, 2.5f, 30)]
    [InlineData(RenderGlobalsTimelineBehaviour.Lerp.StartEnd, 4.5f, 15)]
    public void A_clip_eases_the_fog_and_a_light_and_gives_them_back(RenderGlobalsTimelineBehaviour.Lerp ease, float time, float fogStart)
    {
        // The fog goes from 10 to 30 and the light from 1 to 3, so the intensity is a tenth of the
        // fog start throughout. Halfway through the start ease gives 20. At 4.5 of 5 seconds a
        // quarter of the end ease remains: 10 + 20 * 0.25 = 15.
        var set = CreateSet("room", fogStart: 10);
        var light = new LightModification { LightType = RenderGlobals.LightTypes.CharacterLight1Diffuse, Intensity = 3 };
        var director = Play(new(new RenderGlobalsTimelineClip
        {
            Template = { ModifyFog = true, Fog = { nearFar = new(30, 60) }, Lights = [light], LerpToDefault = ease, LerpTime = 2, LerpEndTime = 2 },
        })
        { Duration = 5 });

        director.Time = time;
        director.Evaluate();
        Assert.Equal((fogStart, fogStart / 10), (set.FogParameters.X, set.CharacterDirectionalLight1_Diffuse.intensity));

        // Stopping must restore the set's own values, wherever the clip stood.
        director.Stop();
        Assert.Equal((10, 1), (set.FogParameters.X, set.CharacterDirectionalLight1_Diffuse.intensity));
    }

    [Fact]
    public void A_clip_at_half_weight_sums_from_zero()
    {
        var set = CreateSet("room", fogStart: 10);
        // At 1 of 2 seconds the weight is 0.5, and 30 * 0.5 = 15. Blending with the set's 10 would
        // give 20.
        var director = Play(new(new RenderGlobalsTimelineClip { Template = { ModifyFog = true, Fog = { nearFar = new(30, 60) } } }) { Duration = 5, EaseIn = 2 });

        director.Time = 1;
        director.Evaluate();

        Assert.Equal(15, set.FogParameters.X, 0.01f);
    }

    [Fact]
    public void Cutting_off_the_bottom_moves_nothing_on_the_screen()
    {
        var camera = Create<Camera>(camera => camera.Object.Tag = "MainCamera");
        RenderCameraEffects.AddTo(camera);
        var set = CreateSet("room");
        var point = new Vector3(1, 2, 10);
        var before = camera.WorldToScreen(point);

        // The viewport now starts at 0.176, so the projection has to change with it to keep the
        // point in place. The remaining height is 1 - 0.176 = 0.824.
        set.CullBottomPercentOfScreen(0.176f);
        Assert.Equal(0, Vector3.Distance(before, camera.WorldToScreen(point)), 0.01f);
        Assert.Equal((0.176f, new Vector4(0, 0.176f, 1, 0.824f)), (camera.Viewport.Min.Y, Global("_ScissorRect")));

        // Cutting nothing also removes the projection override, which returns the camera to its
        // normal projection.
        set.CullBottomPercentOfScreen(0);
        Assert.Equal((0, null), (camera.Viewport.Min.Y, camera.ProjectionOverride));
    }

    private static Director Play(SequenceClip clip)
    {
        // The director is manual, so time moves only when a test sets Time and calls Evaluate.
        var director = Create<Director>(director => (director.Manual, director.Sequence) = (true, new() { Tracks = [new RenderGlobalsTimelineTrack { Clips = { clip } }] }));
        director.Play();
        return director;
    }
}
