/*
 * Keeps a portrait for each party hero, support hero and escort and turns battle events and taps
 * into HUD changes and simulation commands. OnActorSpawned fills _portraits, which the health bar
 * code reads as well, and later events look the actor up there. A tap on a portrait only sends a
 * request for the lead; the highlight moves in OnLeaderPromote. The support hero has two
 * portraits, a button and a hidden one in the row, which BringInSupport swaps once he is called.
 * Delayed work runs as steps under its method's name, so that it can be stopped before a new run
 * or when the support hero leaves.
 */
using System.Numerics;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// The party's portraits, the support button, and what happens to actors.
public sealed partial class CombatHudController
{
    private const string PortraitPath = Const.BATTLE_DIR + "CharacterPortraitHud";
    private const string LeaderPortraitTag = "FTE_LEADER_PORTRAIT";
    private const string TagWithoutPortrait = "fte_zuvov";
    private const float SupportEntrySeconds = 1, SupportGrowSeconds = 0.5f;

    /// <summary>
    /// Reaches full value after 36% of the time, then falls back to 75% and 94% before it settles.
    /// For a portrait growing from half size in 0.5 seconds, that is full size after 0.18 seconds
    /// and then a dip to a scale of 0.875.
    /// </summary>
    private static readonly Curve bounce = Curve.Rounded((0, 0), (0.36f, 1), (0.55f, 0.75f), (0.73f, 1), (0.86f, 0.94f), (1, 1));

    public SceneObject CharacterPortraitsContainer = null!;
    public SceneObject? SupportMercPortraitContainer;
    public CombatHudPortrait? SupportMercPortrait;
    public SkillInfoWidget? SupportMercSkillInfo;

    private readonly Dictionary<CombatActor, CombatHudPortrait> _portraits = [];

    /// <summary>The support hero's portrait in the party's row, as opposed to the button that calls the hero.</summary>
    private CombatHudPortrait? _supportMercPortrait;
    /// <summary>
    /// Set as soon as the hero is called. From then on the button is not offered again, further
    /// taps on it are dropped, and the leader's skills no longer lock the skill buttons.
    /// </summary>
    private bool _hasUsedSupport;

    public void OnActorSpawned(CombatActor actor)
    {
        // Without registers neither the kind of actor nor its health is known, so it gets no part
        // of the HUD here.
        if (actor.MercReg is not { } registers)
            return;
        SkillController.OnActorSpawned(actor);
        if (registers is { Tag: not TagWithoutPortrait, AIType: AITypes.LEADER or AITypes.ALLY or AITypes.ALLY_SUPPORT or AITypes.ESCORT })
            AddPortrait(actor, registers);
        AssignIndicators(actor, registers);
    }

    public void OnActorDied(CombatActor actor)
    {
        if (actor.MercReg?.AIType == AITypes.DEFENDER)
            EndBossCountdown();
        if (_portraits.TryGetValue(actor, out var portrait))
        {
            // The portrait stays in the dictionary, so that OnActorRevive can find it and wake it
            // up again.
            portrait.SetDisabled();
            if (portrait == _supportMercPortrait)
                OnSupportExit();
        }

        if (actor.Agent != null)
            SkillController.OnAgentDied(actor.Agent);
        // The health bar is not released here: UpdateHealthBar does that when health drops below
        // 1.
        ReleaseBossMarker(actor);
        ReleaseObjectiveMarker(actor);
    }

    public void OnActorRevive(CombatActor actor)
    {
        var portrait = _portraits.GetValueOrDefault(actor);
        if (actor.IsLeader)
            portrait?.PlayActive();
        else
            portrait?.PlayIdle();
        SkillController.PlayActiveOnAllSkills(actor);
    }

    public void OnActorFlee(CombatActor actor)
    {
        EndBossCountdown();
        Reactivate(DefenderFleeCallout);
        // Takes the enemy arrow away too. OnActorFleeReturn gives the actor a new bar and marker.
        ReleaseHealthBar(actor);
        ReleaseBossMarker(actor);
    }

    public void OnAllAlliesDead()
    {
        // Portraits of support heroes and escorts are kept.
        ClearPortraits(actor => actor.MercReg?.AIType is AITypes.LEADER or AITypes.ALLY);
        SkillController.OnAllAlliesDead();
    }

    public void OnPlayerReady() => SkillController.OnPlayerReady();

    public void OnQueueSkill(SimEvent e) => SkillController.OnQueueSkill(e);

    public void OnDequeueSkill(SimEvent e) => SkillController.OnDequeueSkill(e);

    public void OnLeaderPromote(SimEvent e)
    {
        // Goes through all living heroes, not just the new leader, so that the former one loses
        // the highlight. Portraits of the dead are left as they are.
        foreach (var (actor, portrait) in _portraits)
            if (actor.Alive)
                portrait.SetHighlight(actor.Agent == e.Agent, quick: false);
        SkillController.OnLeaderPromote(e);
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_NEW_LEADER);
    }

    public void OnUseSkill(SimEvent e)
    {
        // If the event carries no skill info or its agent has no actor, nothing happens, not even
        // in the SkillController.
        if (e.Arg is not SimEvent.SkillInfo info || battle.ActorManager.GetActor(e.Agent) is not { } actor)
            return;

        // An unknown skill only means that no portrait shows it; mana, the lock and the
        // SkillController are still updated.
        if (Sim.GameDataProvider.GetSkillData(info.skillID ?? "") is { } skill)
        {
            _portraits.GetValueOrDefault(actor)?.ShowSkill(skill);
            if (actor.MercReg?.AIType == AITypes.ALLY_SUPPORT)
                SupportMercPortrait?.ShowSkill(skill);
        }

        UpdateMana(actor);
        if (actor.MercReg?.AIType == AITypes.LEADER && !_hasUsedSupport)
        {
            // An earlier lock must be stopped, or it would free the skills too soon: one with 0.5
            // seconds left would cut a new one of 2 seconds short. The time comes in milliseconds,
            // so 1500 becomes 1.5 seconds.
            StopSteps(nameof(DisableSkillsFor));
            Run(DisableSkillsFor(info.disabledTime / 1000f), nameof(DisableSkillsFor));
        }

        SkillController.OnUseSkill(e, playAudio: actor.MercReg?.Team == SimAgentController.PLAYER_TEAM);
    }

    public void OnSupportExit()
    {
        // Otherwise an entry still in progress would show the portrait after the hero has left.
        StopSteps(nameof(BringInSupport));
        SupportMercPortraitContainer.SafeSetActive(false);
        _supportMercPortrait.SafeSetActive(false);
        SkillController.OnSupportMercExit();
    }

    public void UpdateMana(CombatActor actor)
    {
        _portraits.GetValueOrDefault(actor)?.UpdateMana();
        if (actor.Agent != null)
            SkillController.UpdateMana(actor.Agent.AgentID);
    }

    public void ClearPortrait(CombatActor actor)
    {
        if (_portraits.Remove(actor, out var portrait))
            portrait.Object.Destroy();
    }

    public void ClearEscortPortraits() => ClearPortraits(actor => actor.MercReg?.AIType == AITypes.ESCORT);

    public void SortPortraits()
    {
        // The order follows the agent ids, whatever order the heroes spawned in. An actor without
        // an agent has a null key, which sorts first.
        foreach (var (index, (_, portrait)) in _portraits.OrderBy(pair => pair.Key.Agent?.AgentID).Index())
            portrait.Object.SiblingIndex = index;
    }

    public void RefreshHUDPortraits()
    {
        CharacterPortraitsContainer.Active = true;
        foreach (var portrait in _portraits.Values)
        {
            portrait.Refresh();
            portrait.PlayDamageIdle();
        }
    }

    public void PlayCharacterPanelAnim(string clip)
    {
        foreach (var portrait in _portraits.Values)
            portrait.PlayAnim(clip);
    }

    /// <param name="index">The hero's index in the team.</param>
    public void OnPortraitClick(int index)
    {
        // Only the latest tap counts: it replaces a request that is still waiting for a cast to
        // end.
        StopSteps(nameof(GiveLead));
        Run(GiveLead(index), nameof(GiveLead));
    }

    public void OnSupportPortraitClick(int index)
    {
        if (_hasUsedSupport || !_skillsInteractive || battle.IsReplay || _supportMercPortrait.Live() is not { } portrait)
            return;
        battle.AddSimSystemCommand(new SimCommand_ActivateSupportMerc(Sim.TotalTicks, SimAgentController.PLAYER_TEAM));
        // Set with the command and not on arrival, so that a second tap during the entry can't
        // call the hero again.
        _hasUsedSupport = true;
        Run(BringInSupport(portrait, index), nameof(BringInSupport));
    }

    private void InitPortrait(CombatHudPortrait portrait, CombatActor actor, bool isSupportButton, Action<int> onSelected)
    {
        var registers = actor.MercReg!;
        // The support hero is not part of the party list and may be null, hence the null check
        // inside the search. An actor found in neither place, such as an escort, gets an empty
        // custom name.
        var hero = battle.Party.Append(battle.GameConfig.Player.SupportMerc).FirstOrDefault(hero => hero?.ID == registers.InstanceID);
        var config = new CombatHudPortrait.Config
        {
            MercenaryData = actor.MercenaryData,
            CustomName = hero?.CustomName ?? "",
            Level = registers.StatsData.Level,
            Rarity = registers.Rarity,
            Index = registers.TeamIndex,
            IsSelectable = registers.AIType != AITypes.ESCORT,
            Support = isSupportButton,
        };
        portrait.Init(actor, config, onSelected);
        portrait.HealthBar?.Init(actor, registers.Health, registers.HealthMax, staticPosition: true);
        portrait.HealthBar?.SetVisibility(true);
        portrait.SetHighlight(registers.AIType == AITypes.LEADER, quick: true);
    }

    private void AddPortrait(CombatActor actor, SimMercAgentRegisters registers)
    {
        // A revived hero comes back with a new actor.
        ClearPortraits(other => other.Agent == actor.Agent);
        // Without the prefab there is no portrait, and the support button isn't set up either.
        if (UIPrefabsManager.Load<CombatHudPortrait>(PortraitPath) is not { } portrait)
            return;

        portrait.Object.SetParent(CharacterPortraitsContainer);
        InitPortrait(portrait, actor, isSupportButton: false, OnPortraitClick);
        _portraits[actor] = portrait;
        // Has to follow the entry in _portraits, because the sorting goes through that dictionary.
        SortPortraits();
        if (actor.IsLeader)
            portrait.Object.Tag = LeaderPortraitTag;
        if (registers.AIType != AITypes.ALLY_SUPPORT)
            return;

        // Remembered so that the hero's death or exit can hide it. It stays inactive while the
        // button stands in for it, until BringInSupport shows it.
        _supportMercPortrait = portrait;
        portrait.Object.Active = false;
        ShowSupportButton(actor, registers);
    }

    private void ShowSupportButton(CombatActor actor, SimMercAgentRegisters registers)
    {
        if (SupportMercPortrait == null || _hasUsedSupport)
            return;
        SupportMercPortraitContainer.SafeSetActive(true);
        InitPortrait(SupportMercPortrait, actor, isSupportButton: true, OnSupportPortraitClick);
        // An index outside the skill list gives null as skill data instead of an exception.
        SupportMercSkillInfo?.Init(new() { SkillData = actor.SkillController?.SkillDatas.ElementAtOrDefault(registers.MercData.SupportSkillIndex) });
    }

    private void ClearPortraits(Func<CombatActor, bool> match)
    {
        foreach (var actor in _portraits.Keys.Where(match).ToList())
            ClearPortrait(actor);
    }

    private IEnumerator<Wait> DisableSkillsFor(float seconds)
    {
        SetSkillsInteractivity(false);
        SupportMercPortrait?.SetDisabled();
        yield return Wait.Seconds(seconds);
        // The HUD may have been hidden during the wait. Then the skills stay locked here instead
        // of becoming usable behind a hidden HUD.
        SetSkillsInteractivity(CombatHudManager.Instance?.HudVisible == true);
        SupportMercPortrait?.SetIdle();
    }

    /// <summary>The simulation ignores the change while one of the two heroes casts, so it is sent when they are done.</summary>
    private IEnumerator<Wait> GiveLead(int index)
    {
        const int Team = SimAgentController.PLAYER_TEAM;
        var agents = Sim.AgentController;
        // CanGiveLead is asked again every frame. Once it fails, for instance because the HUD is
        // hidden or a skill is dragged, the loop ends and the check below drops the request. A
        // hero without registers doesn't hold up the wait.
        while (CanGiveLead() && (agents.GetLeaderAgentRegForTeam(Team) is { UsingSpecialSkill: true }
            || agents.GetMercAgentRegFromID(SimAgent.GenerateId(Team, index)) is { UsingSpecialSkill: true }))
            yield return Wait.Frame;
        if (CanGiveLead())
            battle.AddSimSystemCommand(new SimCommand_ChangeLeader(Sim.TotalTicks, Team, index));
    }

    // In a battle that waits for the leader's skill, another hero might never get the mana for his.
    private bool CanGiveLead() =>
        CombatHudManager.Instance is { HudVisible: true, IsReplay: false } && _portraitsInteractive && !SkillController.IsDragging && !Sim.IsSoftPaused;

    private IEnumerator<Wait> BringInSupport(CombatHudPortrait portrait, int index)
    {
        SupportMercPortrait?.SetDisabled();
        yield return Wait.Seconds(SupportEntrySeconds);
        // The swap waits for a visible HUD, so the growing portrait isn't missed.
        while (CombatHudManager.Instance?.HudVisible != true)
            yield return Wait.Frame;

        SupportMercPortraitContainer.SafeSetActive(false);
        portrait.Object.Active = true;
        portrait.Transform.LocalScale = Vector3.One / 2;
        Tween.Scale(portrait.Object, Vector3.One, SupportGrowSeconds, bounce);
        SkillController.OnSupportMercReady();
        // Asks for the lead as a tap on his new portrait would. It therefore replaces a waiting
        // request, and is dropped if CanGiveLead fails.
        OnPortraitClick(index);
    }
}
