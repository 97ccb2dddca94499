/*
 * Builds the slot objects of a castle inside one container and keeps them by slot number. Init
 * empties the container and creates talent slots from the game data's templates and positions,
 * then hero slots from a constant with positions. UpdateSlots later refills the objects that exist
 * without creating or removing any. Both ways end in the Fill methods, which hand each slot its
 * config, the view mode and the listener given to Init.
 */
using System.Numerics;
using Brask.Client.Model;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.UI;

/// <summary>Lays the slots for talents and heroes over the picture of the castle.</summary>
public sealed class CastleSlotsController : UIComponentBase
{
    /// <summary>Where the heroes stand, by the numbers of their slots.</summary>
    public sealed class MercPositions(List<float[]> positions)
    {
        /// <summary>
        /// One position per slot number, counted from 0, used if the constant is missing or empty.
        /// Slot 2 stands at (107, 100, 0), while slot 4 has no entry and gets (0, 0, 0).
        /// </summary>
        private const string DEFAULT = "[[-308,-199,0],[-96,-39,0],[107,100,0],[298,226,0]]";

        public static MercPositions Parse(string? json) =>
            new(JsonConvert.DeserializeObject<List<float[]>>(string.IsNullOrEmpty(json) ? DEFAULT : json)!);

        /// <returns>The middle for a slot without a position.</returns>
        public Vector3 GetPositionForSlot(int index) => ToVector(positions.ElementAtOrDefault(index));
    }

    private const string MERCENARY_SLOT = Const.CASTLE_MANAGEMENT_OLD_DIR + "pf_mercenary_slot";

    [Stored] private SceneObject _Container = null!;

    /// <summary>
    /// Holds only slots whose object was really created, so UpdateSlots passes over those that were
    /// skipped.
    /// </summary>
    private readonly Dictionary<int, CastleTalentSlotController> _talentsBySlotId = [];
    private readonly Dictionary<int, CastleMercenarySlotController> _mercenaryBySlotId = [];
    private CastleConfig _castle = null!;
    private CastleViewMode.ViewMode _viewMode;
    private ICastleTalentSlotControllerListener? _slotsListener;
    private ICastleMercenarySlotControllerListener? _mercSlotListener;

    public void Init(
        CastleConfig castle, CastleViewMode.ViewMode viewMode,
        ICastleTalentSlotControllerListener slotsListener, ICastleMercenarySlotControllerListener mercSlotListener)
    {
        _castle = castle;
        _viewMode = viewMode;
        _slotsListener = slotsListener;
        _mercSlotListener = mercSlotListener;
        // Removes the objects of an earlier Init, so that another castle can be shown in the same
        // container. The Add methods clear the matching dictionaries.
        UIUtility.ClearChildren(_Container.Transform);
        AddTalentSlots();
        AddMercenarySlots();
    }

    /// <summary>Fills the slots that are there; their number stays.</summary>
    public void UpdateSlots(CastleConfig castle)
    {
        // Has to come before the refill, because Fill looks up the talents in _castle.
        _castle = castle;
        foreach (var (id, slot) in _talentsBySlotId)
        {
            // A slot that the new castle doesn't know keeps its present look.
            if (castle.SlotsById.TryGetValue(id, out var config))
                Fill(slot, config);
        }
        // A number missing from the castle gives null and is shown as a free place.
        foreach (var (number, slot) in _mercenaryBySlotId)
            Fill(slot, number, castle.EquippedMercenariesBySlotId.GetValueOrDefault(number));
    }

    /// <summary>
    /// Takes exactly three numbers; null or a list of any other length becomes (0, 0, 0).
    /// </summary>
    private static Vector3 ToVector(IReadOnlyList<float>? position) => position is [var x, var y, var z] ? new(x, y, z) : Vector3.Zero;

    // Besiegers see only what is taken.
    private void AddTalentSlots()
    {
        _talentsBySlotId.Clear();
        foreach (var (id, config) in _castle.SlotsById)
        {
            // A slot without a row in the game data has neither template nor position, so it can't
            // be placed in either mode.
            if (config.GetGamedata() is not { } row || (_viewMode == CastleViewMode.ViewMode.Siege && config.State != TalentSlotConfig.SlotState.Equipped))
                continue;
            if (Add<CastleTalentSlotController>(row.GetSlotTemplatePath(), $"slot_{id}", ToVector(row.UIPosition)) is not { } slot)
                continue;
            Fill(slot, config);
            // Stored only after the object was created and filled; a slot whose template is
            // missing never gets here.
            _talentsBySlotId[id] = slot;
        }
    }

    private void AddMercenarySlots()
    {
        _mercenaryBySlotId.Clear();
        var positions = MercPositions.Parse(Gamedata.Constants.GetStringConstant("castle_mercenary_slots_positions", null));
        foreach (var (number, hero) in _castle.EquippedMercenariesBySlotId)
        {
            if (_viewMode == CastleViewMode.ViewMode.Siege && hero == null)
                continue;
            if (Add<CastleMercenarySlotController>(MERCENARY_SLOT, $"pf_mercenary_slot_{number}", positions.GetPositionForSlot(number)) is not { } slot)
                continue;
            Fill(slot, number, hero);
            _mercenaryBySlotId[number] = slot;
        }
    }

    private T? Add<T>(string template, string name, Vector3 position) where T : Component
    {
        // Heroes' slots are in the table too, but have no template for talents.
        if (!UIPrefabsManager.UIPrefabExists(template) || UIPrefabsManager.Load<T>(template) is not { } slot)
            return null;
        slot.Object.Name = name;
        // The parent is set before the position, since the position is meant relative to the
        // container.
        slot.Object.SetParent(_Container);
        slot.Transform.LocalPosition = position;
        return slot;
    }

    private void Fill(CastleTalentSlotController slot, TalentSlotConfig config)
    {
        slot.Init(new() { ViewMode = _viewMode, TalentSlot = config, Listener = _slotsListener });
        // Null clears the talent of a slot that isn't equipped. An equipped talent that the castle
        // hasn't unlocked is missing from TalentsById and also gives null.
        slot.SetTalent(config.State == TalentSlotConfig.SlotState.Equipped ? _castle.TalentsById.GetValueOrDefault(config.EquippedTalentId) : null);
    }

    private void Fill(CastleMercenarySlotController slot, int number, UserMercenary? hero) =>
        slot.Init(new() { ViewMode = _viewMode, Slot = number, Mercenary = hero, Listener = _mercSlotListener });
}
