/*
 * Shows a boss's name over its intro and closes itself through an animation event. OnCreate finds
 * the animator, OnStart sets the name and registers for events, and OnDestroy ends that
 * registration.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The banner with the name of the boss whose intro plays. It closes when its animation ends.</summary>
public sealed class CombatBossIntroController : WindowController, IAnimationEventListener
{
    public const string PATH = Const.BATTLE_DIR + "BossIntro";

    public Label bossText = null!;

    private Animator? animator;

    public void OnStateStarted(AnimationEventReceiver.AnimationEventArgs args)
    {
    }

    public void OnStateFinished(AnimationEventReceiver.AnimationEventArgs args)
    {
        // The event is matched against this window's own animator, so that another animation's end
        // doesn't close the banner.
        if (AnimationEventReceiver.IsEventReceiver(animator, args))
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = Get<Animator>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Without an actor manager or a stored name, an empty key is used.
        bossText.Text = LocalizeText(CombatActorManager.Instance?.LastBossIntroLocName ?? "");
        AnimationEventReceiver.Register(this);
    }

    protected override void OnDestroy() => AnimationEventReceiver.Unregister(this);
}
