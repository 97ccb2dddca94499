/*
 * Tests the executor and several of its handlers: activation, transforms, effects, moves and
 * timelines. A handler is either registered with an Executor, which picks it by the type of the
 * data, or called directly with data and a target. Time is driven by hand through Frame, Run and
 * Clock.Scale, where a scale of 0 separates what follows the game time from what runs in real
 * time.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Tests.Battle;

public sealed class ExecutorTests : EffectTest
{
    private readonly Executor executor = Executor.Create();

    [Fact]
    public void Dispatch_is_by_exact_type_and_replaced_handlers_go_after_their_clean_up()
    {
        var (old, current) = (new CountingHandler(), new CountingHandler());
        executor.AddExecutable(old, typeof(ExecutableData));
        executor.AddExecutable(current, typeof(ExecutableData));
        executor.Execute(null, new ExecutableData());
        // No handler is registered for this derived type, so it must neither reach the handler of
        // its base type nor raise ExecuteCount.
        executor.Execute(null, new ECExecutorData());
        executor.CleanUp();
        executor.CleanUp();

        // Over two clean-ups the replaced handler is cleaned once and then forgotten, while the
        // current one is cleaned both times.
        Assert.Equal((0, 1, 1, 2), (old.Executions, old.CleanUps, current.Executions, current.CleanUps));
        Assert.Equal(1, executor.ExecuteCount);
    }

    [Fact]
    public void A_trigger_in_a_copied_template_switches_the_copy()
    {
        executor.AddExecutable(new ActivationExecutor(), typeof(ActivationExecutorData));
        var room = Define("EC/room", """
            <Node>
              <Node name="lamp"/>
              <With class="ActivationExecutorBehaviour" disableByDefault="true"><data target="lamp" modification="Invert"/></With>
              <With class="LifecycleEventTrigger" Event="Started"/>
            </Node>
            """).Copy();
        // The behaviour switches its target off at first; the Started trigger then inverts that
        // within two frames. Both must find the lamp of the copy.
        Assert.False(room.Child("lamp")!.Active);
        Frame(2);
        Assert.True(room.Child("lamp")!.Active);
    }

    [Fact]
    public void A_transform_runs_in_real_time_and_removes_itself()
    {
        Clock.Scale = 0;
        new TransformExecutor().Execute(new() { target = Target }, new TransformExecutorData { time = 1, useTranslate = true, translateY = Curve.Linear });
        Frame(3, 0.25);
        // Three frames of 0.25 seconds give 0.5 and not 0.75, so the first frame only starts the
        // movement. Two more complete the second, after which the component is gone.
        Assert.Equal(0.5f, Target.Transform.LocalPosition.Y, 0.001f);
        Frame(2, 0.25);
        Assert.Null(Target.Get<TargetTransformer>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_looping_effect_replaces_its_predecessor_and_stops_by_id_on_one_target(int poolCount)
    {
        var (effects, other) = (new ECExecutor(), At(1, 0, 0));
        var burn = new ECExecutorData { ecName = "ec_burn", loop = true, executionId = "fire", poolCount = poolCount };
        effects.Prepare(burn);
        // The second run on Target replaces the first under the same id, so three runs leave two
        // playing effects.
        foreach (var target in (SceneObject[])[Target, Target, other])
        {
            effects.Execute(new() { target = target }, burn);
            Run(2);
        }
        Assert.Equal(2, Scenes.All<Particles>().Count(particles => particles.IsPlaying));

        // Stopping needs only the id and the target; the effect with the same id on the other
        // object must go on.
        effects.Execute(new() { target = Target }, new ECExecutorData { stopExecutionId = "fire" });
        Run(2);

        Assert.Same(other, Assert.Single(Scenes.All<FX>()).targetEntity);
    }

    [Fact]
    public void Moves_advance_with_the_game_time_and_are_destroyed_at_their_end()
    {
        executor.AddExecutable(new MoveExecutor(), typeof(MoveExecutorData));
        executor.Execute(new() { target = Target }, new MoveExecutorData { moveName = "mov_sword_0" });
        // With the game time at rest the move must not advance, however many frames pass.
        Clock.Scale = 0;
        Run(3);
        Assert.Single(Scenes.All<Move>());
        Clock.Scale = 1;
        Run(3);
        Assert.Empty(Scenes.All<Move>());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(false, -0.2f)]
    public void A_timeline_finishes_once_for_each_play_and_not_because_time_stands_still(bool holdAtEnd, float offset)
    {
        var callbacks = Target.Add<ExecutorPlayableDirector>();
        var director = callbacks.Director;
        director.Sequence = DefineAsset<Sequence>("scene", """<Sequence><CameraTrack name="picture"><CameraShot at="0" for="1"/></CameraTrack></Sequence>""");
        (director.HoldAtEnd, callbacks.onFinishCallbackOffset) = (holdAtEnd, offset);
        int finishes = 0;
        callbacks.OnFinish = () => finishes++;

        // In each round 0.3 seconds play, time stands still, and 1 more second passes the end of
        // the one-second sequence. The count must rise by one each round, even if the director
        // holds at the end or the callback comes 0.2 seconds early.
        for (int play = 0; play < 2; play++)
        {
            director.Play();
            Run(0.3f);
            Clock.Scale = 0;
            Run(0.3f);
            Assert.Equal(play, finishes);
            Clock.Scale = 1;
            Run(1);
            Assert.Equal(play + 1, finishes);
            director.Stop();
            Frame();
        }
    }

    private sealed class CountingHandler : IExecutable
    {
        public int Executions { get; private set; }

        public int CleanUps { get; private set; }

        /// <summary>
        /// Accepts all data, so that the choice by exact type can only come from the executor.
        /// </summary>
        public bool CanRunData(ExecutableData data) => true;

        public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData) => Executions++;

        public void CleanUp() => CleanUps++;
    }
}
