/*
 * Gathers the widgets that belong to one hero in the skill bar and passes calls on to them. Init
 * must come first, as it gives the mana bar and the dodge button their actor; the other methods
 * only forward to a child or switch it on and off. Children that are not assigned are skipped.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One hero's part of the skill bar: skill slots, dodge button and mana.</summary>
public sealed class CombatHudCharacterWidget : UIComponentBase
{
    /// <summary>
    /// Init leaves these slots as they are and uses its skill list only for the mana bar.
    /// </summary>
    public List<CombatHudSkillSlot> SkillSlots = [];
    public CombatHudSkillSwap? SkillSwap;
    public SceneObject? DeadState;
    public OpacityGroup? VisibilityGroup;
    public SceneObject? DodgeButtonContainer;
    public CombatHudDodgeButton? DodgeButton;

    [Stored] private CharacterInfoWidget? _CharacterWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private CombatHudManaWidget? _ManaWidget = null;

    public CombatActor? Actor { get; private set; }
    public int AgentID { get; private set; }

    /// <summary>
    /// The actor must already have its agent, because the ID is read from it at once.
    /// </summary>
    public void Init(CombatActor actor, MercenaryData? mercenaryData, int level, int rarity, List<SimSkillData> skills)
    {
        (Actor, AgentID) = (actor, actor.Agent!.AgentID);
        _CharacterWidget?.Init(new() { MercenaryData = mercenaryData, Level = level, Rarity = rarity });
        // Without mercenary data the affinity falls back to the enum's default value.
        _AffinityWidget?.Init(new() { Affinity = mercenaryData?.Affinity ?? default });
        _ManaWidget?.Init(actor, skills);
        DodgeButton?.Init(actor);
    }

    public void UpdateMana() => _ManaWidget?.UpdateManaAvailable();

    public void SetDeadState(bool state) => DeadState.SafeSetActive(state);

    public void ShowDodgeButton(bool enabled) => DodgeButtonContainer.SafeSetActive(enabled);

    public void ToggleSkillsVisibility(bool enabled) => VisibilityGroup?.SetShown(enabled);

    public void ToggleManaBarVisibility(bool enabled) => _ManaWidget?.ToggleManaBarVisibility(enabled);
}
