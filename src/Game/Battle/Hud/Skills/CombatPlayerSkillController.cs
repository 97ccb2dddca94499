/*
 * Builds the siege skill slots from the player's talents and sends their casts to the simulation.
 * Init creates the slots; UpdateLocationAllowance must follow, because until then no skill is
 * allowed and ExecuteSkill only shows the callout. A click, a hold and the start of a drag all
 * cast at once. The owner has to forward each tick through OnSimTick.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

/// <summary>The buttons of the attack talents that the player brings to a siege.</summary>
public sealed class CombatPlayerSkillController : UIComponentBase, CombatHudSkillSlot.ICombatHudAbilitySlotListener
{
    private const string SlotPath = Const.UI_DIR + "Skill/SiegeSkillSlot";

    /// <summary>
    /// Given out by position among the active slots; a fourth active slot gets no key.
    /// </summary>
    private static readonly Key[][] slotKeys = [[Key.X, Key.Pad7], [Key.C], [Key.V]];

    /// <summary>A slot's position is the skill index that the simulation gets.</summary>
    private readonly List<CombatHudSkillSlot> _skillSlots = [];
    /// <summary>
    /// From skill id to talent id. If two talents share a skill, the later one decides where it is
    /// allowed.
    /// </summary>
    private readonly Dictionary<string, string> _skillTalentMap = [];
    private readonly HashSet<string> _locationAllowedSet = [];

    public void Init(List<SimInputCreator.TalentInput> playerTalents)
    {
        foreach (var input in playerTalents)
        {
            if (Gamedata.SimCastleTalents.FindByPK(input.ID) is not { TalentParseType: SimCastleTalentData.TALENT_SKILL } talent)
                continue;
            // With 2 templates and 6 ids, indices 0 and 1 count as they are, then 3 and 5.
            foreach (string skillId in GetSkillIds(talent))
            {
                _skillTalentMap[skillId] = talent.ID;
                AddSlot(skillId);
            }
        }
    }

    /// <param name="location">Of the castle section that the party has entered.</param>
    public void UpdateLocationAllowance(string location)
    {
        _locationAllowedSet.Clear();
        foreach (var (skillId, talentId) in _skillTalentMap)
            if (Gamedata.CastleTalents.FindByPK(talentId)?.UseLocation.Contains(location) == true)
                _locationAllowedSet.Add(skillId);
    }

    public bool IsSkillAllowedInLocation(string skillId) => _locationAllowedSet.Contains(skillId);

    public void ExecuteSkill(CombatHudSkillSlot slot)
    {
        var skill = slot.SkillData;
        // Checked first, so a refused skill neither starts its recharge nor reaches the
        // simulation.
        if (!IsSkillAllowedInLocation(skill.ID))
        {
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_SIEGE_SKILL_WRONG_ROOM"), closePrevious: true, allowMultiple: true);
            return;
        }

        // Without a leader the cast starts from the zero position.
        var origin = CombatActorManager.Instance?.LeaderActor?.AgentPosition ?? FIntVector2.zero;
        // The slot reacts right away and doesn't wait for the simulation's answer.
        slot.OnSkillUsed(skill.RechargeTime, skill.Duration);
        CurrentBattle.Send(new SimCommand_UseSiegeSkill(
            CurrentBattle.Tick, SimAgentController.PLAYER_TEAM, origin, slot.AgentID, skill.ID, Math.Max(0, _skillSlots.IndexOf(slot))));
    }

    public void OnSimTick()
    {
        foreach (var slot in _skillSlots)
            slot.OnSimTick();
    }

    public void OnSlotClicked(CombatHudSkillSlot slot, PointerEvent? e)
    {
        ExecuteSkill(slot);
        GameEventsManager.Instance.BroadcastMessage(ON_SIEGE_ATTACK_TALENT_USED);
    }

    /// <summary>
    /// The release that follows calls OnSlotEndHold, which is left empty here, so the skill isn't
    /// cast twice.
    /// </summary>
    public void OnSlotBeginHold(CombatHudSkillSlot slot, PointerEvent? e) => OnSlotClicked(slot, e);

    public void OnSlotBeginDrag(CombatHudSkillSlot slot, PointerEvent e) => OnSlotClicked(slot, e);

    /// <summary>Beyond the talent's templates only every second id counts.</summary>
    private static IEnumerable<string> GetSkillIds(SimCastleTalentData talent) =>
        talent.DataIDs.Where((_, index) => index < talent.Templates.Count || (index - talent.Templates.Count) % 2 == 1);

    private void AddSlot(string skillId)
    {
        // An unknown skill or a missing prefab adds no slot and takes no index, so later skills
        // move up.
        if (Gamedata.Skills.FindByPK(skillId) is not { } skill || UIPrefabsManager.Load<CombatHudSkillSlot>(SlotPath) is not { } slot)
            return;
        slot.Object.SetParent(Object);
        slot.Init(skill, this);
        // Counted before this slot joins the list. Inactive slots use up no key: if the first is
        // inactive, the second has index 1 but the first key set.
        slot.GetInChildren<HudKey>()?.Bind(slotKeys.ElementAtOrDefault(_skillSlots.Count(other => other.Object.Active)) ?? []);

        // A talent that is not cast still takes its index.
        slot.Object.Active = skill.Activation == SimSkillData.ActivationTypes.USE;
        _skillSlots.Add(slot);
    }
}
