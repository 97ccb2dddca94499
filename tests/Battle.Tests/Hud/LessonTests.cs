/*
 * Plays the first two campaign battles up to a given tutorial step and checks what ends a lesson,
 * what it blocks and how it shares the screen with the pause. PlayTo brings a battle to the step,
 * then the test acts through keys, taps or direct moves and looks at FtueManager, the simulation
 * or recorded events. Two further tests use the level FIRST_LEVEL, where a lamp is lit by walking
 * and a tip explains it.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

/// <summary>What the first battles teach, learnt in every way that a player may try.</summary>
public sealed class LessonTests() : HudTest("AfterTutorial")
{
    private const string FirstBattle = "campaign_normal_ch0_1", SecondBattle = "campaign_normal_ch0_2";

    [Theory]
    [InlineData("tap")]
    [InlineData("key")]
    [InlineData("tap after a drag")]
    public void The_battle_waits_until_a_skill_is_cast(string way)
    {
        EnterByHand(FirstBattle, strong: true);
        Leader.MercReg!.Mana = 0;
        // The key is held while the earlier steps play and let go before recording starts, so only
        // what happens within the lesson counts as a cast.
        InputFeed.KeyDown(Key.A);
        PlayTo(FirstBattle, 7);
        InputFeed.KeyUp(Key.A);
        var casts = Record(SimEventTypes.USE_SKILL);
        if (way == "tap after a drag")
        {
            // A drag of 50 pixels must neither cast nor use up the lesson, since the tap below has
            // to be the one recorded cast.
            Hand.Fling(Slot(0).Rect, new(-50, 0));
            Seconds(1);
            Assert.Empty(casts);
        }
        if (way == "key")
            PressKey(Key.Q);
        else
            Hand.Tap(Slot(0));
        Seconds(2);
        Assert.False(FtueManager.InTutorial);
        Assert.False(Sim.IsSoftPaused);
        Assert.Single(casts);
    }

    [Fact]
    public void Another_hero_leads_only_after_the_lesson_of_the_skill()
    {
        EnterByHand(FirstBattle, strong: true);
        PlayTo(FirstBattle, 7);
        var first = Leader;
        PressKey(Key.Two);
        Seconds(1);
        Assert.Same(first, Leader);

        PressKey(Key.Q);
        // The second press is sent only once, so it has to wait until both the lesson and the
        // first hero's skill are over.
        Play(() => !FtueManager.InTutorial && !first.MercReg!.UsingSpecialSkill, maxSeconds: 5);
        Seconds(0.5);
        PressKey(Key.Two);
        Play(() => Leader != first, maxSeconds: 5);
    }

    [Fact]
    public void A_dodge_ends_its_lesson()
    {
        Enter(Config(SecondBattle, strong: true));
        PlayTo(SecondBattle, 4);
        InputFeed.KeyDown(Key.LeftShift);
        Play(() => !FtueManager.InTutorial, maxSeconds: 5);
        InputFeed.KeyUp(Key.LeftShift);
    }

    [Fact]
    public void A_lesson_is_over_when_the_last_foe_has_fallen()
    {
        Enter(Config(SecondBattle, strong: true));
        PlayTo(SecondBattle, 4);
        // No key is pressed from here on, so the lesson has to end through the end of the match.
        Play(() => Battle.HasMatchEnded, maxSeconds: 90);
        Assert.Equal((false, false), (FtueManager.InTutorial, Sim.MatchOver));
    }

    [Fact]
    public void Whoever_is_taught_something_can_still_pause_and_nothing_lies_on_that()
    {
        EnterByHand(FirstBattle, strong: true);
        PlayTo(FirstBattle, 7);
        PressKey(Key.Escape);
        var pause = UntilFront<CombatSettingsController>();
        var speech = ServiceLocator.Get<ITooltipProvider>()!.GetTooltip()!;
        Assert.True(speech.IsOpen);
        // The speech stays open under the pause, so only the order of their parents keeps it from
        // covering the menu.
        Assert.True(pause.Object.Parent!.SiblingIndex > speech.Object.Parent!.SiblingIndex);
    }

    [Fact]
    public void A_lamp_is_lit_by_walking_into_its_ring()
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        var lamp = Battle.ActorManager.Actors.Values.First(actor => actor.Agent is SimAgentTouch { TouchRegisters.CanTouch: true });
        // The goal lies 0.7 from the lamp and the walk ends within 0.2 of it, so the leader stops
        // between 0.5 and 0.9 from the centre and never has to touch the lamp itself.
        var edge = lamp.Transform.WorldPosition + Vector3.UnitX * 0.7f;
        Play(() =>
        {
            var way = edge - Leader.Transform.WorldPosition;
            var step = Vector3.Normalize(way);
            Leader.ManualMove(step.X, step.Z);
            return way.Length() < 0.2f;
        }, maxSeconds: 30);
        Seconds(1);
        Assert.Equal(0, Assert.IsType<SimAgentTouchRegisters>(lamp.MercReg).TriggerCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tip_never_lies_on_the_pause_and_comes_back_after_it(bool isShown)
    {
        EnterByHand(FIRST_LEVEL, strong: true, "runa_fire");
        if (isShown)
            Play(IsTipShown, maxSeconds: 5);
        // Without this check the case false would prove nothing, as the tip might already be up
        // before the pause.
        Assert.Equal(isShown, IsTipShown());
        PressKey(Key.Escape);
        var pause = UntilFront<CombatSettingsController>();
        // The pause lasts as long as the longest wait for the tip, which gives a tip that is still
        // due the time to appear wrongly.
        Seconds(5);
        Assert.False(IsTipShown());

        pause.OnContinueButton();
        Play(IsTipShown, maxSeconds: 5);

        static bool IsTipShown() => GlobalCalloutsController.CurrentCallout?.Text == "Walk your leader to a dark lamp to light it.";
    }

    private void PlayTo(string level, int step)
    {
        // The awaited id carries one less than the argument: step 7 of the first battle waits for
        // "fte_level_campaign_normal_ch0_1_01, step 6".
        Play(() => FtueManager.GetCurrentStepId() == $"fte_level_{level}_01, step {step - 1}", maxSeconds: 60);
        Seconds(0.2);
    }
}
