/*
 * Checks the figures and moves in the repository's own content, together with the engine code that
 * plays them. Show builds a model with the shared fighter controller, and Find looks up which of
 * the figure's moves stands in for one of the controller's clips. The tests then compare clips
 * directly, or play them and measure the rotation and position of single joints. Changes to the
 * authored figures can therefore break these tests as well as changes to the code.
 */
using System.Numerics;

namespace Engine.Tests.Animation;

public sealed class FigureMovesTests : HeadlessTest
{
    private const float TOLERANCE = 0.0005f;

    public FigureMovesTests() => Engine.Assets.Install(RepositoryFiles.ContentFolder);

    [Fact]
    public void Every_figure_of_the_cast_has_the_joints_that_its_moves_move()
    {
        var cast = Engine.Assets.Load<MoveCast>("figures/moves/cast")!.Files.Keys;
        var figures = Engine.Assets.LoadAll<Figure>("figures/heroes")
            .Concat(Engine.Assets.LoadAll<Figure>("figures/foes"))
            .Concat(Engine.Assets.LoadAll<Figure>("figures/bosses"))
            .Concat(Engine.Assets.LoadAll<Figure>("figures/props"))
            .ToDictionary(figure => AssetId.Name(figure.Id));
        var faults =
            from name in cast
            from clip in figures[name].Moves.Values
            from track in clip.Joints
            where figures[name].Joints.All(joint => joint.Name != track.Joint)
            select $"{name} has no {track.Joint} for {clip.Name}";
        Assert.Empty(faults);
        // Without moves the search above would find no faults and prove nothing.
        Assert.All(cast, name => Assert.NotEmpty(figures[name].Moves));
    }

    [Fact]
    public void A_controller_plays_the_moves_of_its_figure()
    {
        var (runa, animator) = Show("heroes/runa");
        Assert.Same(runa.Figure!.Moves["an_chr_combo0"], Find(animator, "an_chr_combo0"));
        Assert.Equal(0.7f, Find(animator, "an_chr_combo0").Length);

        // A beast that knows one step repeats it rather than move like a man.
        var (spider, other) = Show("foes/spider");
        Assert.Same(spider.Figure!.Moves["an_chr_combo0"], Find(other, "an_chr_combo2"));
        var (gate, beaten) = Show("props/gate");
        Assert.Same(gate.Figure!.Moves["open"], Find(beaten, "an_chr_death"));
        // Two models of the same figure share one clip object.
        Assert.Same(Find(animator, "an_chr_move"), Find(Show("heroes/runa").Animator, "an_chr_move"));
    }

    [Fact]
    public void Authored_rotations_are_mirrored_into_the_engines_coordinates()
    {
        var (model, animator) = Show("heroes/eskil");
        animator.Play("an_chr_combo0");
        Host.Frame();
        // The stance of the sword turns the hips by 3, 26 and 0 degrees about x, then y, then z, and lowers them by 7 cm.
        var authored = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 26 / Angles.DEGREES) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, 3 / Angles.DEGREES);
        var hips = model.Object.FindDescendant("hips")!.Transform;
        // A quaternion and its negative are the same rotation, so only the size of the dot product
        // counts.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(RightHanded.Mirror(authored), hips.LocalRotation)), TOLERANCE);
        var neutral = model.Figure!.Joints.First(joint => joint.Name == "hips").Position;
        // The authored 7 cm are scaled with the figure and measured from the joint's neutral
        // position.
        Assert.Equal(-0.07f * model.Figure.Scale, hips.LocalPosition.Y - neutral.Y, TOLERANCE);
    }

    [Fact]
    public void A_mirrored_clip_swaps_left_and_right()
    {
        var moves = Engine.Assets.Load<Figure>("figures/heroes/eskil")!.Moves;
        var left = moves["an_chr_turn_left"].Joints.First(track => track.Joint == "thighL").Rotation!.At(0.1f);
        var right = moves["an_chr_turn_right"].Joints.First(track => track.Joint == "thighR").Rotation!.At(0.1f);
        // The left thigh of one turn has to match the mirrored right thigh of the other at the
        // same moment.
        Assert.Equal(left, RightHanded.Mirror(right.AsQuaternion()).AsVector4());
    }

    [Fact]
    public void A_clip_player_moves_figures_too()
    {
        var chest = new SceneObject("chest").Add<Model>();
        chest.Source = Engine.Assets.Load<Figure>("figures/props/chest");
        var player = chest.Object.Add<ClipPlayer>();
        player.Clips = [.. chest.Figure!.Moves.Values];
        var lid = chest.Object.FindDescendant("lid")!.Transform;
        player.Play("open");
        for (int i = 0; i < 10; i++)
            Host.Frame(0.1);
        // The x part is the sine of half the angle, so the open lid has turned by 100 degrees.
        Assert.Equal(-MathF.Sin(50 / Angles.DEGREES), lid.LocalRotation.X, TOLERANCE);
        player.Pose("close", 0.33f);
        // A w of 1 means no rotation: the lid is shut.
        Assert.Equal(1, lid.LocalRotation.W, TOLERANCE);
    }

    [Fact]
    public void A_figure_blinks_in_whatever_it_does_but_dead_eyes_stay_closed()
    {
        var (runa, animator) = Show("heroes/runa");
        var lids = runa.Object.FindDescendant("lids")!.Transform;
        animator.Play("an_chr_combo0");
        Host.Frame(0.1);
        Assert.Equal(0, Closed(), TOLERANCE);
        animator.SetTrigger("blink");
        Host.Frame(0.1);
        Host.Frame(0.08);
        Assert.Equal(90, Closed(), 0.1f);
        // The blink runs beside the current state and does not replace it.
        Assert.True(animator.Current.Is("an_chr_combo0"));
        Host.Frame(0.2);
        Assert.Equal(0, Closed(), TOLERANCE);

        animator.SetBool("is_dead", true);
        for (int i = 0; i < 10; i++)
            Host.Frame(0.1);
        animator.SetTrigger("blink");
        // Follows the lids for a quarter of a second, in which a living figure would have opened
        // them again.
        for (int i = 0; i < 5; i++)
        {
            Host.Frame(0.05);
            Assert.Equal(90, Closed(), 0.1f);
        }

        // The w part is the cosine of half the angle, so about 0.707 gives 90 degrees. The clamp
        // keeps a rounding error above 1 from making the result NaN.
        float Closed() => 2 * MathF.Acos(Math.Clamp(MathF.Abs(lids.LocalRotation.W), 0, 1)) * Angles.DEGREES;
    }

    private static Clip Find(Animator animator, string name) =>
        ((ControllerOverride)animator.Controller!).Replacements.First(pair => pair.Base.Name == name).Replacement!;

    private static (Model Model, Animator Animator) Show(string figure)
    {
        var model = new SceneObject(figure).Add<Model>();
        // The figure is set before the animator gets its controller, so its moves are known when
        // the clips are matched.
        model.Source = Engine.Assets.Load<Figure>("figures/" + figure);
        var animator = model.Object.Add<Animator>();
        animator.Controller = Engine.Assets.Load<Controller>("controllers/fighter");
        return (model, animator);
    }
}
