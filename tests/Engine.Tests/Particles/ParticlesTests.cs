/*
 * Plays the repository's real effects without drawing and checks their life, events, sparks, tints
 * and memory use. Make builds an effect, Play also starts it, and Run advances the host by a
 * number of seconds at 60 frames each. Random numbers are seeded where two runs are compared.
 */
using System.Numerics;

namespace Engine.Tests.Particles;

public sealed class ParticlesTests : HeadlessTest
{
    public ParticlesTests() => Engine.Assets.Install(RepositoryFiles.ContentFolder);

    /// <summary>
    /// Takes the effects from the folder, so a new file is tested without being listed here.
    /// "shapes" and "tones" are left out because they hold shared definitions rather than effects.
    /// </summary>
    public static TheoryData<string> AllEffects =>
        [.. Directory.GetFiles(Path.Combine(RepositoryFiles.ContentFolder, "effects"), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file)!).Except(["shapes", "tones"]).Order()];

    [Theory, MemberData(nameof(AllEffects))]
    public void Every_effect_ends_even_if_it_is_never_drawn(string name)
    {
        var file = Engine.Assets.Load<EffectFile>($"effects/{name}")!;
        foreach (string place in file.Places)
        {
            var effect = Play(name, place);
            Assert.True(effect.IsAlive());
            // A looping effect must outlast three rounds and ends only after Stop; others run out
            // by themselves. Either way 1.5 seconds beyond the length are granted for what is
            // still fading.
            if (file.Loops)
            {
                Run(file.Length * 3);
                Assert.True(effect.IsAlive());
                effect.Stop();
            }
            Run(file.Length + 1.5f);
            Assert.False(effect.IsAlive(), place);
        }
    }

    [Fact]
    public void Sounds_and_shakes_are_raised_at_their_time_once_per_loop()
    {
        var events = new List<string>();
        var effect = Make("flood-freeze");
        // The invariant format keeps the decimal point on machines whose culture would write
        // "0,4".
        effect.Sounded.Add(sound => events.Add(FormattableString.Invariant($"{Clock.Now:F1} {sound}")));
        effect.Shaken.Add(shake => events.Add(FormattableString.Invariant($"{Clock.Now:F1} {shake.Metres} for {shake.Seconds}")));
        effect.Play();
        Run(5);
        Assert.Equal(["0.0 battle_cast_water", "0.4 0.16 for 0.24", "0.4 battle_hit_water"], events);

        effect.Loops = true;
        effect.Play();
        // Two and a half rounds hold three hits, one in each round begun. Skip(3) drops the events
        // of the first, single play.
        Run(effect.Duration * 2.5f);
        Assert.Equal(3, events.Skip(3).Count(one => one.Contains("battle_hit")));
    }

    [Fact]
    public void A_looping_effect_resumes_when_it_may_emit_again()
    {
        var effect = Play("burn");
        // Without new emission the looping effect dies out but is not stopped: allowing it to emit
        // again revives it without another Play.
        effect.Emits = false;
        Run(effect.Duration * 3);
        Assert.False(effect.IsAlive());
        effect.Emits = true;
        Run(effect.Duration);
        Assert.True(effect.IsAlive());
        effect.Stop();
        Run(effect.Duration + 1.5f);
        Assert.False(effect.IsAlive());
    }

    [Fact]
    public void Sparks_fly_as_far_in_one_long_step_as_in_many_short_ones()
    {
        Rand.Seed(1);
        var slow = Play("ui-level-up");
        Run(0.3f);
        // The same seed gives both effects the same random sparks, so they differ in step size
        // alone: 18 frames against one step of 0.3 seconds.
        Rand.Seed(1);
        var jump = Make("ui-level-up");
        jump.Simulate(0.3f);
        Assert.Equal(slow.Sparks.Length, jump.Sparks.Length);
        // Without any sparks the loop below would check nothing and the test would pass.
        Assert.NotEqual(0, jump.Sparks.Length);
        for (int i = 0; i < jump.Sparks.Length; i++)
            Assert.True(Vector3.Distance(slow.Sparks[i].Position, jump.Sparks[i].Position) < 0.02f);
    }

    [Fact]
    public void Tints_of_several_effects_add_up_and_end_with_them()
    {
        var model = new SceneObject("figure").Add<Model>();
        model.Source = Engine.Assets.Load<Figure>("figures/heroes/runa");
        // A missing override counts as a zero vector, so "no tint" can be compared like a value.
        Vector4 Coat() => model.Overrides().Find("coat") ?? default;

        var poison = Play("poison", parent: model.Object);
        Host.Frame();
        var green = Coat();
        Assert.True(green.Y > green.X && green.W > 0);
        Play("hit-flash", parent: model.Object);
        Host.Frame();
        // The flash adds to the poison's tint instead of replacing it; when it is over, the
        // poison's share must be back.
        Assert.True(Coat().W > green.W);
        Run(1);
        Assert.Equal(green.X, Coat().X, 0.01f);

        // Switching the object off ends the effect, and its tint has to leave the model with it.
        poison.Object.Active = false;
        Assert.False(poison.IsAlive());
        Host.Frame();
        Host.Frame();
        Assert.Equal(0, Coat().W);
    }

    [Fact]
    public void The_shadow_vanishes_while_an_effect_hides_the_figure()
    {
        var model = new SceneObject("figure").Add<Model>();
        model.Source = Engine.Assets.Load<Figure>("figures/heroes/runa");
        float before = model.ShadowRadius;
        Play("spawn", parent: model.Object);
        Host.Frame();
        Assert.Equal(0, model.ShadowRadius);
        Run(2);
        Assert.Equal(before, model.ShadowRadius);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        new SceneObject("eye").Add<Camera>().Transform.WorldPosition = new(0, 1, -6);
        Play("burn");
        Play("overdrive");
        Play("poison");
        // The first seconds may allocate, for instance while buffers grow. Measuring starts after
        // them and counts this thread alone.
        Run(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
            Host.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Engine.Particles is written out because plain Particles would mean this namespace,
    /// Engine.Tests.Particles.
    /// </summary>
    private static Engine.Particles Make(string name, string? on = null, SceneObject? parent = null)
    {
        var effect = new SceneObject("effect", parent).Add<Engine.Particles>();
        (effect.Source, effect.On) = (Engine.Assets.Load<EffectFile>($"effects/{name}"), on);
        return effect;
    }

    private static Engine.Particles Play(string name, string? on = null, SceneObject? parent = null)
    {
        var effect = Make(name, on, parent);
        effect.Play();
        return effect;
    }

    private void Run(float seconds)
    {
        // A fraction of a frame counts as a whole one: 0.41 seconds make 24.6 frames, so 25 are
        // run.
        for (int i = 0; i < seconds * 60; i++)
            Host.Frame();
    }
}
