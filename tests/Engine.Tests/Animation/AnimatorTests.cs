/*
 * Checks the Animator against a small set of clips and a controller written as XML in the test:
 * transitions, triggers, blending, overrides, deactivation and the reports of state changes. The
 * constructor writes and installs that content before it loads the controller, then subscribes
 * Report, which collects entries and exits in order. Tests set parameters or call Play and
 * CrossFade, step time with Host.Frame, and read the outcome from the figure's position, the
 * reports and the events that Listener hears.
 */
namespace Engine.Tests.Animation;

public sealed class AnimatorTests : ContentTest
{
    /// <summary>
    /// Each looping clip holds a fixed x (idle 0, run 10, sprint 20), so the position tells how
    /// strongly each one counts in a blend. Only "hit" moves y, from 0 to 4, which shows how far it
    /// has played.
    /// </summary>
    private const string CLIPS = """
        <Clips>
          <Clip name="idle" length="1" wrap="Loop"><Track field="LocalPosition.x" keys="0:0 1:0"/></Clip>
          <Clip name="run" length="0.5" wrap="Loop">
            <Track field="LocalPosition.x" keys="0:10 1:10"/>
            <Event at="0" call="Hear('left')"/><Event at="0.25" call="Hear('right')"/>
          </Clip>
          <Clip name="sprint" length="0.25" wrap="Loop"><Track field="LocalPosition.x" keys="0:20 1:20"/></Clip>
          <Clip name="hit" length="0.4"><Track field="LocalPosition.y" keys="0:0 0.4:4"/><Event at="0.2" call="strike"/></Clip>
        </Clips>
        """;

    /// <summary>
    /// Conditions in one "when" have to hold together: "dead steps&gt;1" needs both. "after" counts
    /// passes of the clip, and "strike" is a clip's event that the controller turns into a call.
    /// </summary>
    private const string CONTROLLER = """
        <Controller bools="moving dead" ints="steps" floats="haste pace=1" triggers="hit">
          <Event do="strike" call="Hear('blow')"/>
          <State name="idle"><To state="run" when="moving" over="0.2"/></State>
          <State name="run" clips="run=0 sprint=1" by="haste" speed="pace"><To state="idle" when="!moving" over="0.2"/></State>
          <State name="hit"><To state="idle" after="1"/></State>
          <State name="dead" clip="hit"/>
          <Any><To state="dead" when="dead steps>1"/><To state="hit" when="hit !dead"/></Any>
        </Controller>
        """;

    private readonly SceneObject figure = new("figure");
    private readonly Animator animator;
    private readonly Listener listener;
    private readonly List<string> reports = [];

    public AnimatorTests()
    {
        Write("clips/all.xml", CLIPS);
        Write("controllers/fighter.xml", CONTROLLER);
        Install();
        animator = figure.Add<Animator>();
        listener = figure.Add<Listener>();
        animator.Controller = Engine.Assets.Load<Controller>("controllers/fighter");
        animator.StateChanged.Add(Report);
    }

    [Fact]
    public void Two_states_overlap_in_a_transition_and_report_in_order()
    {
        Host.Frame(0.1);
        animator.SetBool("moving", true);
        // The transition starts in this frame with no progress yet, so both states are present.
        Host.Frame(0.1);
        Assert.True(animator.Current.Is("idle"));
        Assert.True(animator.Next!.Value.Is("run"));

        Host.Frame(0.1);
        // Half of the 0.2 s has passed, halfway between idle's 0 and run's 10.
        Assert.Equal(5, figure.Transform.LocalPosition.X, 4);
        Host.Frame(0.1);
        Assert.True(animator.Current.Is("run"));
        Assert.Null(animator.Next);
        Assert.Equal(10, figure.Transform.LocalPosition.X, 4);
        Assert.Equal(["Enter idle", "Enter run", "Exit idle"], reports);
        // Run has played for 0.2 s, so its event at 0.25 s is still to come.
        Assert.Equal(["left"], listener.Heard);
    }

    [Fact]
    public void An_interrupted_transition_does_not_make_the_object_jump()
    {
        Host.Frame(0.1);
        animator.SetBool("moving", true);
        Host.Frame(0.1);
        Host.Frame(0.1);
        float before = figure.Transform.LocalPosition.X;
        // Interrupts the way from idle to run at the halfway point. Run becomes the current state
        // early and idle is left at once, while the pose carries on from where it was.
        animator.CrossFade("hit", 0.2f);
        // A frame without time shows the first pose of the new transition and nothing else.
        Host.Frame(0);
        Assert.Equal(before, figure.Transform.LocalPosition.X, 4);
        Assert.True(animator.Current.Is("run"));
        Assert.True(animator.Next!.Value.Is("hit"));
        Assert.Equal(["Enter idle", "Enter run", "Exit idle", "Enter hit"], reports);
    }

    [Fact]
    public void Transitions_in_quick_succession_skip_no_state()
    {
        Host.Frame();
        reports.Clear();
        var seen = new List<string>();
        // One frame follows each call, so Current is always the state asked for just before. Even
        // a fade of 0 seconds needs a second frame to complete, which is why no state is skipped.
        foreach (var (state, seconds) in ((string, float)[])[("run", 0.2f), ("hit", 0), ("dead", 0.2f), ("run", 0.2f), ("idle", 0)])
        {
            animator.CrossFade(state, seconds);
            Host.Frame();
            seen.Add(NameOf(animator.Current));
        }
        Host.Frame();
        seen.Add(NameOf(animator.Current));
        Assert.Equal(["idle", "run", "hit", "dead", "run", "idle"], seen);
        // A new state is entered before the old one is left.
        Assert.Equal(["Enter run", "Exit idle", "Enter hit", "Exit run", "Enter dead", "Exit hit", "Enter run", "Exit dead", "Enter idle", "Exit run"], reports);
    }

    [Fact]
    public void A_trigger_starts_one_transition_and_a_condition_that_stays_true_restarts_nothing()
    {
        Host.Frame();
        animator.SetTrigger("hit");
        Host.Frame(0.1);
        Host.Frame(0.1);
        Assert.True(animator.Current.Is("hit"));
        // The transition uses up the trigger; left set, it would start "hit" again.
        Assert.False(animator.GetBool("hit"));
        for (int i = 0; i < 5; i++)
            Host.Frame(0.1);
        Assert.True(animator.Current.Is("idle"));
        Assert.Equal(["blow"], listener.Heard);

        animator.SetBool("dead", true);
        Host.Frame(0.1);
        // "dead" alone is not enough, as "steps" is still 0.
        Assert.True(animator.Current.Is("idle"));
        animator.SetInt("steps", 2);
        for (int i = 0; i < 6; i++)
            Host.Frame(0.1);
        // The condition from any state remains true for six frames, yet the state is entered once.
        Assert.Equal(1, reports.Count(text => text == "Enter dead"));
        // Time counts passes, so it exceeds 1 when 0.4 s of clip have run out. The clip does not
        // loop and stays at its last pose, y 4.
        Assert.True(animator.Current.Time > 1);
        Assert.Equal(4, figure.Transform.LocalPosition.Y);
    }

    [Fact]
    public void Blended_clips_stay_in_phase_and_a_float_sets_their_speed()
    {
        animator.Play("run", 0.5f);
        animator.SetFloat("haste", 0.5f);
        animator.SetFloat("pace", 2);
        Host.Frame();
        Assert.Equal(15, figure.Transform.LocalPosition.X, 4);
        // Halfway between the lengths 0.5 and 0.25. At pace 2 one pass takes 0.1875 s, so half of
        // that moves the time from 0.5 to 1.
        Assert.Equal(0.375f, animator.Current.Length, 4);
        Host.Frame(0.1875 / 2);
        Assert.Equal(1, animator.Current.Time, 4);
    }

    [Fact]
    public void An_override_plays_other_clips_in_the_same_states_and_keeps_the_others()
    {
        var clips = animator.Controller!;
        var sprint = ClipLibrary.Find("sprint")!;
        // Replace returns a new override and leaves the controller it is called on as it was;
        // chained calls still share the same base.
        var changed = clips.Replace("idle", sprint).Replace("hit", sprint);
        Assert.Equal([("idle", "sprint"), ("run", null), ("sprint", null), ("hit", "sprint")], changed.Replacements.Select(pair => (pair.Base.Name, pair.Replacement?.Name)));
        Assert.Same(clips, changed.Base);
        // Replacing with null gives the state its own clip back.
        Assert.Null(changed.Replace("idle", null).Replacements[0].Replacement);

        Host.Frame(0.1);
        Host.Frame(0.2);
        // Swapping the controller in the middle of a state keeps state and time, and reports no
        // new entry.
        animator.Controller = changed;
        Assert.Equal(0.3f, animator.Current.Time, 4);
        Host.Frame();
        Assert.Equal(20, figure.Transform.LocalPosition.X, 4);
        Assert.Equal(["Enter idle"], reports);
    }

    [Fact]
    public void A_disabled_animator_freezes_and_a_reactivated_object_starts_in_the_first_state()
    {
        animator.SetBool("moving", true);
        animator.Play("run");
        Host.Frame(0.1);
        Host.Frame(0.1);
        animator.Enabled = false;
        var frozen = animator.Current;
        Host.Frame(0.1);
        animator.Enabled = true;
        Assert.Equal(frozen, animator.Current);

        // Still pending when the object is switched off. The reports below show that it is
        // forgotten and "hit" is not entered.
        animator.SetTrigger("hit");
        figure.Active = false;
        Host.Frame();
        figure.Active = true;
        // Already true before the next frame runs; the entry is reported only with that frame.
        Assert.True(animator.Current.Is("idle"));
        Host.Frame();
        Assert.Equal(["Enter run", "Exit run", "Enter idle"], reports);
        Assert.Equal(0, figure.Transform.LocalPosition.X);
    }

    [Fact]
    public void Listeners_may_play_another_state_and_destroy_the_object()
    {
        animator.StateChangesOf("run").Add(report =>
        {
            if (report.Change == StateChange.Enter)
                animator.Play("hit");
            if (report.Change == StateChange.Exit)
                figure.DestroyNow();
        });
        animator.Play("run");
        Host.Frame();
        Host.Frame();
        Host.Frame();
        Assert.True(figure.Destroyed);
        Assert.Equal(["Enter run", "Enter hit", "Exit run", "Exit hit"], reports);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        // The listener collects text and would allocate on its own account.
        listener.DestroyNow();
        animator.SetBool("moving", true);
        // Runs past the transition and past anything that is set up on first use before the
        // measurement starts.
        for (int i = 0; i < 200; i++)
            Host.Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++)
            Host.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Report(StateReport report)
    {
        // Updates are dropped before a text is built, which also keeps steady frames free of
        // allocations.
        if (report.Change != StateChange.Update)
            reports.Add($"{report.Change} {NameOf(report.State)}");
    }

    /// <summary>
    /// A StateInfo is asked by name, so the known states are tried in turn. First throws for a
    /// state that is not in the list.
    /// </summary>
    private static string NameOf(StateInfo state) => ((string[])["idle", "run", "hit", "dead"]).First(state.Is);

    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        [Handler]
        private void Hear(string what) => Heard.Add(what);
    }
}
