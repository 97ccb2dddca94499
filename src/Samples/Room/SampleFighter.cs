using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>
/// Walks to a point, or to a foe to attack it. The animator decides when it moves, and clip events decide when a blow
/// lands.
/// </summary>
public sealed class SampleFighter : Component
{
    private const float METRES_A_SECOND = 4.4f;
    private const float ARRIVED = 0.2f;
    private const float TURN_SECONDS = 0.12f;
    private const float ARROW_SECONDS = 0.2f;
    private const float SECONDS_AWAY = 10;

    private static readonly int move = Animator.Hash("an_chr_move");
    private static readonly int lastBlow = Animator.Hash("an_chr_combo2");
    private static readonly int isMoving = Animator.Hash("is_moving");
    private static readonly int strike = Animator.Hash("an_chr_combo");

    private double nextBlow;
    private bool isThere;
    private int left;

    // Parts
    [Stored] private Animator _Animator = null!;
    [Stored] private Model _Body = null!;
    [Stored] private Particles _Swing = null!;
    [Stored] private Particles _Arrow = null!;
    [Stored] private Particles _Hit = null!;
    [Stored] private Particles _StrongHit = null!;
    [Stored] private Particles _Fall = null!;
    [Stored] private Particles _Return = null!;

    /// <summary>From how far it strikes.</summary>
    public float Reach = 1.7f;

    /// <summary>Seconds from blow to blow, at least.</summary>
    public float Rest = 0.4f;

    /// <summary>The average damage of a blow.</summary>
    public int Strength = 250;

    /// <summary>It dies at zero. If it starts at zero, it is invulnerable.</summary>
    public int Health;

    /// <summary>Somebody was struck.</summary>
    public readonly Signal<SampleBlow> Struck = new();

    /// <summary>Raised when a strong blow shakes the camera.</summary>
    public Signal<Shake> Shaken => _StrongHit.Shaken;

    /// <summary>Where it stands when nobody asks for anything else.</summary>
    public Vector3 Home { get; private set; }

    public Vector3 Goal { get; set; }

    /// <summary>Comes before the goal.</summary>
    public SampleFighter? Foe { get; set; }

    /// <summary>On which side of the foe it takes its stand, 1 or −1 along x: there neither hides the other.</summary>
    public int Flank { get; set; } = 1;

    public bool IsDown { get; private set; }

    public bool IsWalking => (_Animator.Next ?? _Animator.Current).Hash == move;

    public float HealthPart => Health > 0 ? (float)left / Health : 1;

    public Vector3 Place => Transform.WorldPosition;

    protected override void OnStart()
    {
        Home = Goal = Place;
        left = Health;
        float pace = _Animator.Controller!.Find("an_chr_move")!.GroundSpeed * _Body.Figure!.Scale;
        _Animator.SetFloat("an_chr_move_speed", METRES_A_SECOND / pace);
    }

    protected override void OnFrame()
    {
        if (IsDown)
            return;
        if (Foe is { IsDown: true })
            (Foe, Goal) = (null, Place);
        var aim = Foe?.Place ?? Goal;
        var stand = Foe is null ? Goal : aim + Vector3.UnitX * (Flank * Reach * 0.8f);
        // Once there, it strikes as long as the foe stays within reach.
        isThere = Vector3.Distance(Place, isThere ? aim : stand) < (isThere && Foe is not null ? Reach : ARRIVED);
        _Animator.SetBool(isMoving, !isThere);
        if (!isThere)
            Walk(stand);
        else if (Foe is not null)
            Fight(aim);
    }

    private void Walk(Vector3 to)
    {
        TurnTo(to);
        if (IsWalking)
            Transform.WorldPosition = Ease.MoveTowards(Place, to, METRES_A_SECOND * Clock.Delta);
    }

    private void Fight(Vector3 at)
    {
        TurnTo(at);
        if (Clock.Now < nextBlow)
            return;
        _Animator.SetTrigger(strike);
        nextBlow = Clock.Now + Rest;
    }

    private void TurnTo(Vector3 place)
    {
        if (Angles.LookAlong(place - Place) is { } turned)
            Transform.WorldRotation = Ease.Slerp(Transform.WorldRotation, turned, Clock.Delta / TURN_SECONDS);
    }

    /// <summary>The swing is at its fastest: the effect joins in so that both land together.</summary>
    [Handler]
    private void PlayMove(string what)
    {
        if (what == "swoosh" && _Swing.Source is { } swing)
            _Swing.Simulate(swing.Hit - 0.05f);
        else if (what == "shoot" && Foe is { } foe)
            Shoot(foe);
    }

    [Handler]
    private void OnAnimationHitEvent()
    {
        if (Foe is { IsDown: false } foe)
            foe.Take(this, isStrong: _Animator.Current.Hash == lastBlow || _Animator.Next?.Hash == lastBlow);
    }

    private void Shoot(SampleFighter foe)
    {
        var from = Place + Vector3.UnitY;
        _Arrow.Transform.WorldRotation = Transform.WorldRotation;
        _Arrow.Duration = ARROW_SECONDS;
        _Arrow.Play();
        Tween.Number(Object, 0, 1, ARROW_SECONDS, part => _Arrow.Transform.WorldPosition = Ease.Lerp(from, foe.Place + Vector3.UnitY, part))
            .Then(_ => OnAnimationHitEvent());
    }

    private void Take(SampleFighter from, bool isStrong)
    {
        int amount = (int)(from.Strength * Rand.Range(0.8f, 1.2f) * (isStrong ? 3 : 1));
        (isStrong ? _StrongHit : _Hit).Play();
        Struck.Raise(new(this, amount, isStrong));
        if (Health == 0)
            return;
        left = Math.Max(0, left - amount);
        if (left > 0)
            _Animator.CrossFade("an_chr_hit", 0.05f);
        else
            Run(Fall());
    }

    /// <summary>Lies down, crumbles, and is back after a while.</summary>
    private IEnumerator<Wait> Fall()
    {
        IsDown = true;
        _Animator.SetBool("is_dead", true);
        yield return Wait.Seconds(0.8f);
        _Fall.Play();
        yield return Wait.Seconds(1.1f);
        _Body.Enabled = false;
        yield return Wait.Seconds(SECONDS_AWAY);
        Transform.WorldPosition = Goal = Home;
        (left, Foe) = (Health, null);
        _Animator.SetBool("is_dead", false);
        _Animator.Play("an_chr_idle_default");
        _Body.Enabled = true;
        _Return.Play();
        IsDown = false;
    }
}
