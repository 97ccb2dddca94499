/*
 * Runs different kinds of track and checks what they write: components of the placed instance,
 * render mixers, clock, camera or props. PlayTrack builds an effect with one track under the id
 * kind, 1 s long unless told otherwise, and returns the playing track. Tests with an event at 0.5
 * look before it, after it and beyond the end of the effect or clip.
 */
using System.Numerics;
using Engine;

namespace Brask.Tests.Battle;

public sealed class TrackKindTests : EffectTest
{
    [Fact]
    public void A_flare_shows_from_its_event_on_and_follows_its_curves()
    {
        // A curve with the single key 0:3 holds 3 throughout, so the values below do not depend on
        // the exact frame.
        var track = PlayTrack<FXFlareTrack>("At='0.5' scaleContribution='0:3' brightnessContribution='0:0.5'", instance => instance.Add<Flare>());
        var flare = track.PrefabInstance!.Get<Flare>()!;
        Run(0.3f);
        Assert.False(flare.Enabled);
        Run(0.4f);
        Assert.Equal((true, 3, 0.5f), (flare.Enabled, flare.Scale, flare.Tint.A));
        Run(1);
        Assert.Equal((false, false), (flare.Enabled, flare.Object.Active));
    }

    [Fact]
    public void A_trail_emits_from_its_event_to_the_end_of_the_effect()
    {
        var track = PlayTrack<FXTrailTrack>("At='0.5' Keys='emit: true, lifeTime: 2'", instance => instance.Add<Trail>().Emitting = false);
        var trail = track.PrefabInstance!.Get<Trail>()!;
        Run(0.7f);
        Assert.Equal((true, 2), (trail.Emitting, trail.Lifetime));
        Run(1);
        Assert.False(trail.Emitting);
    }

    [Fact]
    public void A_light_is_dark_until_its_event_and_off_after_the_effect()
    {
        var track = PlayTrack<FXDynamicLightTrack>("At='0.5'", instance => instance.Add<PointLightController>());
        var light = track.PrefabInstance!.Get<PointLightController>()!;
        Run(0.3f);
        // Evaluate is called by hand before each reading so that currentIntensity belongs to this
        // moment.
        light.Evaluate();
        Assert.Equal(0, light.currentIntensity);
        Run(0.4f);
        light.Evaluate();
        Assert.Equal((true, 1), (light.Enabled, light.currentIntensity));
        Run(1);
        Assert.False(light.Enabled);
    }

    [Fact]
    public void An_animation_plays_once_from_its_event_on()
    {
        var clip = Engine.Assets.Load<SceneObject>("combat/rising-prop")!.Get<ClipPlayer>()!.Clips[0];
        var track = PlayTrack<FXAnimationTrack>("At='0.5'", instance =>
        {
            instance.Add<ClipPlayer>().Clips = [clip];
            // The clip moves a node called model, which the instance needs for the position to
            // change. A length of 9 keeps the effect running past the clip, so the stop at the end
            // is the clip's own.
            _ = new SceneObject("model", instance);
        }, length: 9);
        var model = track.PrefabInstance!.FindDescendant("model")!.Transform;
        Run(0.4f);
        Assert.Equal((false, 0), (track.IsPlaying(), model.LocalPosition.Y));
        Run(0.17f);
        Assert.True(track.IsPlaying() && model.LocalPosition.Y < 0);
        Run(clip.Length);
        Assert.False(track.IsPlaying());
    }

    [Theory]
    [InlineData("0:0.5", 1)]
    [InlineData("0:3", 3)]
    public void A_scale_track_only_enlarges(string curve, float expected)
    {
        // A factor below 1 is raised to 1: 0.5 gives 1, while 3 stays 3.
        var track = PlayTrack<FXScaleTrack>($"scale='{curve}'");
        Frame();
        Assert.Equal(new Vector3(expected), track.Transform.LocalScale);
    }

    [Fact]
    public void Vignette_distortion_and_lighting_write_their_own_mixers()
    {
        var globals = new SceneObject("globals").Add<RenderGlobals>();
        Define("EC/gloom", """
            <Node class="FX" length="9">
              <With class="FXVignetteTrack" contribution="0:0.5" contrastContribution="0:1" contrastGOverride="0.9"/>
              <With class="FXDistortionTrack" contribution="0:1" additiveActive="true" multiplierOverride2="0" contribution2="0:0.25"/>
              <With class="FXEnvironmentLightingTrack" contribution="0:1" multiplierOverride="0:2"/>
              <With class="FXUILightingTrack" baseActive="false" anotherAdditiveActive="true" contribution3="0:1" multiplierOverride3="0:4"/>
            </Node>
            """);
        Play("gloom");
        Frame();

        // Evaluate gets a base of 0 or black, so the result comes from the tracks. A vignette
        // contribution of 0.5 shows as 50, and contrast G takes its override of 0.9 while R stays
        // at 0.5.
        Assert.Equal((50, 0.5f, 0.9f), (globals.VignetteMixer.Evaluate(0), globals.VignetteContrastRMixer.Evaluate(0), globals.VignetteContrastGMixer.Evaluate(0)));
        // 75 fits a first layer of 100 that the second takes a quarter of the way to 0.
        Assert.Equal(75, globals.DistortionMixer.Evaluate(0));
        // Each light comes out at half its multiplier, 2 giving 1 and 4 giving 2, and in the mixer
        // of its own track.
        Assert.Equal((1, 2), (globals.GlobalVertexLightMixer.Evaluate(Color.Black, 0).X, globals.UIVertexLightMixer.Evaluate(Color.Black, 0).X));
    }

    [Fact]
    public void A_pooled_bloom_that_is_cut_short_ends_on_its_last_values()
    {
        var globals = new SceneObject("globals").Add<RenderGlobals>();
        // The id under which PlayTrack defines its effect; registering it makes Finish return the
        // track to the pool instead of destroying it.
        Manager.RegisterPooledFX("kind");
        var track = PlayTrack<FXBloomTrack>("multiplierOverride='2' contribution='0:1 0.5:1 1:0'");
        Frame();
        Manager.Finish(track.Get<FX>());
        Frame(2);
        // The contribution curve ends at 0, so a base of 1 comes back as 1 although the effect was
        // cut off while the curve stood at 1.
        Assert.Equal((false, 1), (track.Destroyed, globals.BloomMixer.Evaluate(1)));
    }

    [Fact]
    public void A_blow_with_a_hit_stop_does_not_cancel_the_slow_motion_of_another_effect()
    {
        PlayTrack<FXTimeTrack>("timeScale='0:0.3'");
        // This time track has an event but no timeScale curve, and must leave the 0.3 alone.
        Define("EC/blow", "<Node class='FX' length='1'><With class='FXTimeTrack' At='0'/></Node>");
        Play("blow");
        Frame(2);
        Assert.Equal(0.3f, Clock.Scale, 0.001f);
    }

    [Theory]
    [InlineData("totalShakes: 3", false)]
    [InlineData("useShakePrefab: true, shakePropertyEnum: 2", false)]
    [InlineData("useShakePrefab: true, shakePropertyEnum: 10", true)]
    public void A_shake_reaches_the_live_camera_unless_its_preset_is_missing(string keys, bool isMissing)
    {
        CameraShakeManager.Create();
        var camera = new SceneObject("camera") { Tag = "MainCamera" };
        camera.Add<Camera>();
        camera.Add<CameraBrain>();
        var shaker = new SceneObject("view").Add<VirtualCamera>().Object.Add<SarvikCameraShake>();
        Frame();
        PlayTrack<FXCameraShakeTrack>($"At='0' Keys='{keys}'");
        Frame();
        // One flag serves both checks: a missing preset leaves the shaker idle and logs an error,
        // a found one shakes without any.
        Assert.Equal((isMissing, isMissing), (shaker.CurrentState == SarvikCameraShake.ShakeState.IDLE, Errors.Any()));
    }

    [Fact]
    public void A_thrown_weapon_leaves_the_hand_and_is_back_after_the_effect()
    {
        var props = new SceneObject("props").Add<FXPropManager>();
        var axe = new SceneObject("axe", Target) { Tag = "prop" }.Add<Model>();
        Target.Add<FXPropController>().propList.Add(new() { propTransform = axe.Transform });
        // The copy is spawned before the axe in the hand is hidden, so it is visible itself. The
        // third event names index 1 although the list holds only index 0, and must not disturb the
        // others. The copy goes at 0.8 s, and restorePropsOnCleanup shows the axe again when the
        // effect ends.
        PlayTrack<FXPropTrack>("""
            restorePropsOnCleanup='true' eventJson='[
              {"eventId": "FXSpawnPropFromControllerEvent", "propId": "thrown"},
              {"eventId": "FXUpdatePropControllerEvent", "isEnabled": false},
              {"eventId": "FXUpdatePropControllerEvent", "propIndex": 1},
              {"eventId": "FXDestroyPropEvent", "propId": "thrown", "trigger": 0.8}]'
            """);
        Run(0.5f);
        Assert.Equal((false, true), (axe.Enabled, props.PropList["thrown"].Get<Model>()!.Enabled));
        Run(1);
        Assert.Equal((true, 0), (axe.Enabled, props.PropList.Count));
    }

    /// <param name="equip">Adds the components of the template that the track places.</param>
    private T PlayTrack<T>(string attributes, Action<SceneObject>? equip = null, int length = 1) where T : FXTrack
    {
        var template = Define("EC/kind", $"<Node class='FX' loop='false' length='{length}'><With class='{typeof(T).Name}' {attributes}/></Node>");
        // Set on the template before Play, so that the track has it to place. Without equip the
        // argument is not evaluated either, and srcPrefab stays as loaded.
        equip?.Invoke(template.Get<T>()!.srcPrefab = new("instance"));
        return Play("kind").Get<T>()!;
    }
}
