using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Dissolves a character once it has fallen, and keeps it hidden until it is revived or reused.</summary>
public sealed class CorpseDissolver : Component
{
    private const string DeathState = "an_chr_death";

    [Stored] private Model _Body = null!;
    [Stored] private Particles _Dissolve = null!;

    private StepHandle? dissolving;

    /// <summary>How long the body falls before the effect starts.</summary>
    public float FallSeconds = 0.2f;

    /// <summary>How long the effect takes to erode the whole body.</summary>
    public float ErodeSeconds = 0.9f;

    /// <summary>Dissolves a character that leaves the battle without falling.</summary>
    public void Vanish() => dissolving ??= Run(Dissolve());

    protected override void OnStart()
    {
        var animator = Get<CombatActorAnimator>();
        animator?.FrontEndInit();
        animator?.RegisterBehaviourForEvents(DeathState, OnDeathState);
    }

    protected override void OnDisable() => Restore();

    private void OnDeathState(CombatAnimatorStateBehaviour.StateEvent e)
    {
        if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.ENTER)
            Vanish();
        else if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.EXIT)
            Restore();
    }

    private IEnumerator<Wait> Dissolve()
    {
        yield return Wait.Seconds(FallSeconds);
        _Dissolve.Play();
        yield return Wait.Seconds(ErodeSeconds);

        // A scene that shows all actors again must not bring the corpse back.
        while (true)
        {
            _Body.Enabled = false;
            yield return Wait.Frame;
        }
    }

    private void Restore()
    {
        if (dissolving == null)
            return;
        dissolving.Stop();
        dissolving = null;
        _Dissolve.Clear();
        _Body.Enabled = true;
    }
}
