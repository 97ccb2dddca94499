/*
 * Decides which health bar an actor has and keeps it current until it is released.
 * _activeHealthBars maps actors to floating bars from HealthBarPool or to the single
 * BossHealthBar, which goes to the first entry of bosses; party heroes use the bars in their
 * portraits instead. The assigning methods release what the actor had before they hand out a bar,
 * UpdateHealthBar feeds it and gives it up once health is below 1, and ReleaseHealthBar returns it
 * to the pool or passes the boss bar on.
 */
using System.Numerics;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Who gets which health bar.
public sealed partial class CombatHudController
{
    private const string TagWithoutHealthBar = "fte_dragon";

    public HealthBarBaseController BossHealthBar = null!;
    public CombatHudOverdriveWidget? BossOverdrive;
    public SceneObject HealthBarContainer = null!;
    public InstancePool HealthBarPool = null!;
    public SceneObject EnemyHealthBarTemplate = null!;
    public SceneObject ReinforcementHealthBarTemplate = null!;

    private readonly Dictionary<CombatActor, HealthBarBaseController> _activeHealthBars = [];

    /// <summary>The first has the boss bar; it passes to the next when that one is gone.</summary>
    private readonly List<CombatActor> bosses = [];
    /// <summary>
    /// Kept as well as applied, so that bars spawned later start with the same visibility. The boss
    /// markers and enemy arrows follow it too.
    /// </summary>
    private bool _healthBarsVisible = true;
    private bool hasMission;

    public HealthBarBaseController? GetHealthBar(CombatActor actor) =>
        _activeHealthBars.GetValueOrDefault(actor) ?? _portraits.GetValueOrDefault(actor)?.HealthBar;

    /// <summary>Lists the places that floating bars cover.</summary>
    public void GetFloatingBars(List<(Vector2 Middle, Vector2 Size)> areas)
    {
        // Adds to the list without clearing it, so old entries are the caller's to remove.
        foreach (var bar in _activeHealthBars.Values)
            if (bar != BossHealthBar && bar.Container.Active)
                areas.Add(bar.Area);
    }

    /// <summary>Party heroes get none: their portraits show their health.</summary>
    public void AssignHealthBar(CombatActor actor, int curHp, int maxHp, int team)
    {
        // An actor without registers does not match either pattern and therefore gets a bar.
        if (actor.MercReg is { AIType: AITypes.LEADER or AITypes.ALLY or AITypes.ALLY_SUPPORT } or { Tag: TagWithoutHealthBar })
            return;
        // Must come before the spawn, which overwrites the dictionary entry and would lose track
        // of the old bar. It also frees the actor's arrow, as AssignEnemyArrow skips actors that
        // have one.
        ReleaseHealthBar(actor);
        SpawnFloatingBar(actor, curHp, maxHp, team);
        AssignEnemyArrow(actor);
    }

    /// <summary>While another boss has the boss bar, this one gets a floating bar.</summary>
    public void AssignBossHealthBar(CombatActor actor, int curHp, int maxHp, int team)
    {
        ReleaseHealthBar(actor);
        bosses.Add(actor);
        if (bosses.Count == 1)
            ShowBossBar(actor, curHp, maxHp);
        else
            SpawnFloatingBar(actor, curHp, maxHp, team);
        AssignEnemyArrow(actor);
    }

    public void ReleaseHealthBar(CombatActor actor)
    {
        Release(EnemyArrows, actor, worldPool);
        // Has to happen before PassOnBossBar, which takes the first of the list as the successor.
        // With bosses A and B, releasing A leaves B in front, and B moves from its floating bar to
        // the boss bar.
        bosses.Remove(actor);
        if (!_activeHealthBars.Remove(actor, out var bar))
            return;
        if (bar == BossHealthBar)
            PassOnBossBar();
        else
            DespawnBar(bar);
    }

    public void UpdateHealthBar(CombatActor actor, int damage, int health, int healthMax)
    {
        if (_activeHealthBars.TryGetValue(actor, out var bar))
        {
            bar.OnHpUpdate(health, healthMax, damage, force: false);
            if (bar == BossHealthBar)
                BossOverdrive?.OnHpUpdate();
            if (health < 1)
                ReleaseHealthBar(actor);
        }

        // An escort can have a floating bar and a portrait at once, so this runs whether or not a
        // bar was found above. Negative damage is a hit, positive a heal, and 0 only refreshes the
        // bar.
        if (!_portraits.TryGetValue(actor, out var portrait))
            return;
        portrait.HealthBar?.OnHpUpdate(health, healthMax, damage, force: false);
        if (damage < 0)
            portrait.PlayDamage();
        else if (damage > 0)
            portrait.PlayHeal();
    }

    public void OnActorFleeReturn(CombatActor actor)
    {
        if (actor.MercReg is not { } registers)
            return;
        // The bar starts full, and the next call brings it to the real health; its damage of 0
        // keeps a portrait from playing a hit or a heal.
        AssignHealthBar(actor, registers.HealthMax, registers.HealthMax, registers.Team);
        UpdateHealthBar(actor, 0, registers.Health, registers.HealthMax);
        AssignBossMarker(actor);
    }

    /// <summary>Releases the bars of actors that have left while the HUD was hidden.</summary>
    public void RefreshHealthBars()
    {
        // Collected into a list first, because a release can pass on the boss bar, which adds to
        // the dictionary and would break a running enumeration.
        foreach (var actor in _activeHealthBars.Keys.Where(HasLeft).ToList())
            ReleaseHealthBar(actor);

        // An agent that is still spawning is inactive too, so only its health or its absence tells.
        bool HasLeft(CombatActor actor) => actor.Live()?.Agent is not { Registers.Health: > 0 } agent || battle.ActorManager.GetActor(agent) != actor;
    }

    public void SetHealthBarsVisibility(bool enable)
    {
        _healthBarsVisible = enable;
        foreach (var bar in _activeHealthBars.Values)
            bar.SetVisibility(enable);
        UpdateEnemyArrows();
    }

    public void SetHealthBarVisibility(bool isVisible, CombatActor actor) => GetHealthBar(actor)?.SetVisibility(isVisible);

    private void SpawnFloatingBar(CombatActor actor, int curHp, int maxHp, int team)
    {
        var template = team == SimAgentController.PLAYER_TEAM ? ReinforcementHealthBarTemplate : EnemyHealthBarTemplate;
        var bar = SpawnInto(HealthBarContainer, template).Get<HealthBarBaseController>()!;
        _activeHealthBars[actor] = bar;
        bar.Init(actor, curHp, maxHp, staticPosition: false);
        bar.SetVisibility(_healthBarsVisible);
    }

    /// <summary>
    /// For pooled bars only: the boss bar is switched off in PassOnBossBar and stays with the HUD.
    /// </summary>
    private void DespawnBar(HealthBarBaseController bar)
    {
        bar.DisableContainer();
        HealthBarPool.Despawn(bar.Object);
    }

    private void ShowBossBar(CombatActor boss, int curHp, int maxHp)
    {
        BossHealthBar.Object.Active = true;
        _activeHealthBars[boss] = BossHealthBar;
        BossHealthBar.InitForBoss(boss, curHp, maxHp);
        BossHealthBar.SetVisibility(_healthBarsVisible);
        BossOverdrive?.Init(boss);
        UpdateMissionPanel();
    }

    private void PassOnBossBar()
    {
        BossHealthBar.DisableContainer();
        BossHealthBar.Object.Active = false;
        // The floating bar is taken out of the dictionary first, since ShowBossBar writes to the
        // same key. It is despawned last, because its health and statuses are still read for the
        // boss bar.
        if (bosses is [var next, ..] && _activeHealthBars.Remove(next, out var floatingBar))
        {
            ShowBossBar(next, (int)floatingBar.CurrentHP, next.MercReg!.HealthMax);
            BossHealthBar.CopyStatusesFrom(floatingBar);
            DespawnBar(floatingBar);
        }

        UpdateMissionPanel();
    }
}
