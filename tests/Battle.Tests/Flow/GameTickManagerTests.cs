/*
 * Checks the manager that cuts scaled frame time into fixed steps, here ten a second. Callbacks
 * note their calls while the tests let frames of chosen length pass.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Tests.Battle;

public sealed class GameTickManagerTests : HostTest
{
    private const GameTickManager.TickRates RATE = GameTickManager.TickRates.TICK10HZ;

    private readonly GameTickManager ticks = new SceneObject("ticks").Add<GameTickManager>();
    private readonly List<string> calls = [];

    /// <summary>
    /// This tiny frame takes up the step that comes at the start, before a test has registered a
    /// callback.
    /// </summary>
    public GameTickManagerTests() => Frame(1, 0.001);

    /// <summary>
    /// Two frames of 0.06 seconds add up to 0.12 and give one step. One of 0.21 gives two, and at
    /// scale 0 time stands still.
    /// </summary>
    [Theory]
    [InlineData(1, 0.06, 1, 0)]
    [InlineData(2, 0.06, 1, 1)]
    [InlineData(1, 0.21, 1, 2)]
    [InlineData(5, 0.21, 0, 0)]
    public void Steps_cover_the_scaled_time_and_carry_the_rest(int frames, double seconds, float scale, int steps)
    {
        List<float> lengths = [];
        ticks.RegisterTickUpdate(lengths.Add, RATE);
        Clock.Scale = scale;
        Frame(frames, seconds);
        Assert.Equal(Enumerable.Repeat(0.1f, steps), lengths);
    }

    [Fact]
    public void Unregistering_during_a_step_takes_effect_from_the_next()
    {
        void Second(float _) => calls.Add("second");
        void First(float _)
        {
            calls.Add("first");
            ticks.UnregisterTickUpdate(First, RATE);
            ticks.UnregisterTickUpdate(Second, RATE);
        }
        ticks.RegisterTickUpdate(First, RATE);
        ticks.RegisterTickUpdate(Second, RATE);
        ticks.RegisterTickUpdate(Second, RATE);

        Frame(1, 0.21);
        // The frame holds two steps. The first still calls First and both registrations of Second;
        // one of these was removed, so the second step calls Second once.
        Assert.Equal(["first", "second", "second", "second"], calls);
    }

    [Fact]
    public void A_restart_steps_at_once_and_forgets_the_rest()
    {
        ticks.RegisterTickUpdate(_ => calls.Add("step"), RATE);
        Frame(1, 0.08);
        ticks.StartTicking();
        Frame(1, 0.08);
        Assert.Single(calls);
    }
}
