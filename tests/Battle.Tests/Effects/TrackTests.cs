/*
 * Checks how tracks place their instances and how they change clock, bloom and materials, above
 * all that these are given back when an effect ends or is cut short. Effects written with Define
 * are started with Play, and DestroyNow stands for the cut. Managers and render globals that a
 * test needs are added before Play.
 */
using System.Numerics;
using Engine;

namespace Brask.Tests.Battle;

public sealed class TrackTests : EffectTest
{
    [Theory]
    [InlineData("", 1, 7, 2)]
    [InlineData("transformInfo.lockYPosition='true'", 1, 2, 2)]
    [InlineData("transformInfo.worldYPosition='true'", 1, 2, 2)]
    [InlineData("transformInfo.attachmentBone='hand'", 2, 7, 2)]
    [InlineData("transformInfo.attachmentBone='tail'", 1, 7, 2)]
    public void An_instance_keeps_its_place_while_the_target_jumps(string placement, float x, float y, float z)
    {
        new SceneObject("hand", Target).Transform.LocalPosition = Vector3.UnitX;
        Define("EC/placed", $"<Node class='FX' length='2'><With class='FXParticleTrack' Effect='effects/burn' transformInfo.position='1 2 2' {placement}/></Node>");
        var instance = Play("placed").fxTrackList[0].PrefabInstance!;
        Frame();
        Target.Transform.WorldPosition = new(0, 5, 0);
        Frame();
        // The target rises by 5, which takes y from 2 to 7 unless the height is locked or given in
        // world space. The hand lies 1 along x and makes x 2; tail matches no child, so the target
        // itself is used and x stays 1.
        Assert.Equal(new(x, y, z), instance.Transform.WorldPosition);
    }

    [Theory]
    [InlineData(1, "0.25 0.5 0.75 1 1")]
    [InlineData(-1, "0 0 0 0 0")]
    public void The_placement_clock_stops_at_the_length_and_stands_still_without_one(float length, string expected)
    {
        var placement = Target.Add<FXTransform>();
        placement.Initialize(new());
        placement.transformInfo.timeLength = length;
        // Steps of 0.25 with length 1 reach 1 after four frames and stay there; with -1 the time
        // remains 0.
        var times = Enumerable.Range(0, 5).Select(_ =>
        {
            Frame(1, 0.25);
            return FormattableString.Invariant($"{placement.normalizedTime}");
        });
        Assert.Equal(expected, string.Join(' ', times));
    }

    [Fact]
    public void A_prop_stays_where_it_was_planted_and_goes_with_its_clip()
    {
        new SceneObject("props").Add<FXPropManager>();
        Play("ec_standard");
        Run(0.5f);
        // The prop was placed before this move and must not follow it.
        Target.Transform.WorldPosition = new(9, 0, 9);
        Run(0.5f);
        Assert.Equal(new(0, 0, 1.4f), Assert.Single(Scenes.All<Model>()).Transform.WorldPosition);
        Run(2);
        Assert.Empty(Scenes.All<FXProp>());
    }

    [Fact]
    public void A_prop_id_is_used_once()
    {
        var props = new SceneObject("props").Add<FXPropManager>();
        var first = props.RegisterProp(At(0, 0, 0), "axe")!;
        // A second use of an id gives null and one logged error, and leaves the first prop
        // registered.
        Assert.Null(props.RegisterProp(At(0, 0, 0), "axe"));
        props.UnRegisterPropById("axe");
        Frame();
        Assert.True(first.Destroyed);
        Assert.Contains("already exists", Assert.Single(Errors));
    }

    [Fact]
    public void A_hit_stop_ramps_down_holds_and_returns_in_real_time()
    {
        FXTimeScaleEventManager.Create();
        var hitStop = FXTimeScaleEventManager.Instance!;
        Define("EC/stop", """<Node class="FX" loop="false"><With class="FXTimeTrack" At="0" Keys="usePrefab: true, assetName: 'heavy'"/></Node>""");
        Play("stop");
        // With the clock at a standstill, the hit stop can only move on in real time: 0.08 while
        // held, partly back after 10 frames, and 1 after 20.
        Clock.Scale = 0;
        Frame(4);
        Assert.Equal(0.08f, hitStop.CurrentScale);
        Frame(6);
        Assert.InRange(hitStop.CurrentScale, 0.1f, 0.9f);
        Frame(10);
        Assert.Equal((1, FXTimeScaleEventManager.OnHitTimescaleState.INACTIVE), (hitStop.CurrentScale, hitStop.onHitTimescaleState));
    }

    [Fact]
    public void Slow_motion_ends_with_an_effect_that_is_cut_short()
    {
        Define("EC/slow", """<Node class="FX" length="2"><With class="FXTimeTrack" timeScale="0:0.2 0.9:0.2 1:1"/></Node>""");
        var fx = Play("slow");
        Frame(2);
        Assert.Equal(0.2f, Clock.Scale, 0.001f);
        fx.Object.DestroyNow();
        // Read without a frame in between, so the last value of the curve, 1, must be written
        // during the destruction.
        Assert.Equal(1, Clock.Scale);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 5)]
    public void Bloom_writes_the_set_that_fits_and_ends_on_its_last_values(bool inMenu, float expected)
    {
        var globals = new SceneObject("globals").Add<RenderGlobals>();
        Define("EC/bloom", """
            <Node class="FX" length="9"><With class="FXBloomTrack" FEActive="true" multiplierOverride="2" multiplierOverrideFE="5"
                contribution="0:1 0.5:1 1:0" contributionFE="0:1 0.5:1 1:0"/></Node>
            """);
        var fx = Play("bloom");
        fx.useFEBase = inMenu;
        Frame();
        // Both sets are active with a contribution of 1, and useFEBase picks between 2 and 5. The
        // close mixer keeps its base of 1.
        Assert.Equal((expected, 1), (globals.BloomMixer.Evaluate(1), globals.BloomCloseMixer.Evaluate(1)));
        fx.Object.DestroyNow();
        Assert.Equal(1, globals.BloomMixer.Evaluate(1));
    }

    [Fact]
    public void The_newest_material_override_shows_and_the_last_one_fades_without_touching_shared_materials()
    {
        var model = Target.Add<Model>();
        model.Source = Engine.Assets.Load<Figure>("figures/heroes/runa");
        var block = model.Overrides();
        // This value and the team index set below precede the effects, and both must stand again
        // at the end.
        block.Set("tint", Vector4.Zero);
        MaterialOverrideMixer.SetTeam(model, 1);
        Define("EC/red", """
            <Node class="FX" length="9"><With class="FXMaterialTrack" overrideMix="0:1" fadeOutTime="1" propertyList._Tint="#FF0000" propertyList.b_Tint="true"/></Node>
            """);
        Define("EC/crumble", """
            <Node class="FX" length="9"><With class="FXMaterialTrack" overrideMix="0:0.5" fadeOutTime="1"
                propertyList.EROSION_ON="true" propertyList._ErosionValue="1" propertyList.b_ErosionValue="true"/></Node>
            """);
        var (red, crumble) = (Play("red"), Play("crumble"));
        Frame();
        // The newest override, crumble, shows alone: its mix of 0.5 gives erode 0.5, and the tint
        // is the earlier zero, not red.
        Assert.Equal((0.5f, 1, 0), (block.Find("erode")?.X, block.Find("EROSION_ON")?.X, block.Find("tint")?.W));
        Assert.Null(Material.Figure.Find("EROSION_ON"));

        crumble.Object.DestroyNow();
        Frame();
        // With red still active, crumble leaves without a fade, and red shows in full after one
        // frame.
        Assert.Equal((null, new Vector4(1, 0, 0, 1)), (block.Find("erode"), block.Find("tint")));

        red.Object.DestroyNow();
        Run(0.5f);
        // Red was the last one, so it fades over its fadeOutTime of 1 s: alpha is 0.5 halfway, and
        // the former tint is back after 1.1 s.
        Assert.Equal(0.5f, block.Find("tint")!.Value.W, 0.01f);
        Run(0.6f);
        Assert.Equal((Vector4.Zero, null, 1), (block.Find("tint"), block.Find("_Tint"), block.Find("_TeamIndex")?.X));
    }
}
