/*
 * Defines the castle edits as commands that can be executed and reverted on the castle they are
 * bound to. Execute notes what it replaces and Revert puts that back, so Execute has to come
 * first, and commands have to be reverted in the opposite order. When the copy is rebuilt,
 * UpdateCastle binds each command to the new castle and Execute runs again to note that castle's
 * values. Most commands write single entries through Exchange, while UnequipAllCommand swaps whole
 * dictionaries.
 */
using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

// The edits. Each is executed again whenever the local copy is rebuilt on a new castle from the server.
public sealed partial class CastleManager
{
    /// <summary>
    /// Must not be null, because Exchange would then remove the slot's entry instead of emptying
    /// it.
    /// </summary>
    private static string EmptyTalentId => GameConstants.GetString("empty_talent_slot_id") ?? "";

    private abstract class EditCastleCommand(Castle castle)
    {
        protected Castle _castle = castle;

        public abstract void Execute();

        public abstract void Revert();

        /// <summary>
        /// Only changes the target. What the command noted still comes from the earlier castle
        /// until Execute runs again, so don't revert in between.
        /// </summary>
        public void UpdateCastle(Castle castle) => _castle = castle;

        /// <param name="value">Null removes the entry.</param>
        /// <returns>The value from before.</returns>
        protected static TValue? Exchange<TKey, TValue>(Dictionary<TKey, TValue> map, TKey key, TValue? value)
            where TKey : notnull
            where TValue : class
        {
            // Null stands for a missing entry in both directions, which makes an exchange
            // reversible. If slot 3 has no entry, placing h1 returns null, and passing that null
            // back removes slot 3 again.
            var previous = map.GetValueOrDefault(key);
            if (value == null)
                map.Remove(key);
            else
                map[key] = value;
            return previous;
        }
    }

    private class EquipTalentCommand(Castle castle, int _slotId, string _talentId) : EditCastleCommand(castle)
    {
        private string? _previousTalentId;

        public override void Execute() => _previousTalentId = Exchange(_castle.Talents.Equipped, _slotId, _talentId);

        public override void Revert() => Exchange(_castle.Talents.Equipped, _slotId, _previousTalentId);
    }

    /// <summary>
    /// An emptied talent slot keeps its key and gets the empty id, whereas an emptied hero slot
    /// loses its entry.
    /// </summary>
    private sealed class UnequipTalentCommand(Castle castle, int slotId) : EquipTalentCommand(castle, slotId, EmptyTalentId);

    private class EquipMercenaryCommand(Castle castle, int _slotId, string? _mercenaryId) : EditCastleCommand(castle)
    {
        private string? _previousMercenaryId;

        public override void Execute() => _previousMercenaryId = Exchange(_castle.MercenaryIds, _slotId, _mercenaryId);

        public override void Revert() => Exchange(_castle.MercenaryIds, _slotId, _previousMercenaryId);
    }

    private sealed class UnequipMercenaryCommand(Castle castle, int slotId) : EquipMercenaryCommand(castle, slotId, null);

    /// <summary>Either slot may be empty. The heroes are read once, so that a castle that has the swap already doesn't swap back.</summary>
    private sealed class SwapMercenaryCommand : EditCastleCommand
    {
        private readonly int _aSlot, _bSlot;
        private readonly string? _aID, _bID;

        public SwapMercenaryCommand(Castle castle, int aSlot, int bSlot)
            : base(castle)
        {
            (_aSlot, _aID) = (aSlot, castle.MercenaryIds.GetValueOrDefault(aSlot));
            (_bSlot, _bID) = (bSlot, castle.MercenaryIds.GetValueOrDefault(bSlot));
        }

        /// <summary>
        /// With h1 in slot A and h2 in slot B, this writes h2 to A and h1 to B, and a second run
        /// writes the same again. If A was empty, h2 moves there and B loses its entry.
        /// </summary>
        public override void Execute() => Place(_bID, _aID);

        public override void Revert() => Place(_aID, _bID);

        private void Place(string? inSlotA, string? inSlotB)
        {
            Exchange(_castle.MercenaryIds, _aSlot, inSlotA);
            Exchange(_castle.MercenaryIds, _bSlot, inSlotB);
        }
    }

    private sealed class ChangeRoomAffinityCommand(Castle castle, string _roomId, string _affinityId) : EditCastleCommand(castle)
    {
        private string? _previousAffinityId;

        /// <summary>
        /// Puts a new record in place of the room's old one and remembers only the old affinity, or
        /// null if the room had no record.
        /// </summary>
        public override void Execute() => _previousAffinityId = Exchange(_castle.SectionStats, _roomId, new(_affinityId))?.AffinityOverride;

        /// <summary>
        /// A room that had no override before loses its entry, rather than keeping a record with an
        /// empty affinity.
        /// </summary>
        public override void Revert() =>
            Exchange(_castle.SectionStats, _roomId, string.IsNullOrEmpty(_previousAffinityId) ? null : new(_previousAffinityId));
    }

    /// <summary>Takes its snapshots at each execution, so that an undo keeps a slot that was bought in between.</summary>
    private sealed class UnequipAllCommand(Castle castle) : EditCastleCommand(castle)
    {
        private Dictionary<int, string> _previousMercenaryIds = [];
        private Dictionary<int, string> _previousTalentIds = [];

        public override void Execute()
        {
            (_previousMercenaryIds, _previousTalentIds) = (_castle.MercenaryIds, _castle.Talents.Equipped);
            // Assigns a new dictionary instead of clearing the old one, because the snapshot is
            // the old dictionary itself and would be emptied with it.
            _castle.MercenaryIds = [];
            // Every slot stays as a key: slots 1 and 2 with talents a and b become 1 and 2 with
            // the empty id.
            _castle.Talents.Equipped = _previousTalentIds.Keys.ToDictionary(slot => slot, _ => EmptyTalentId);
        }

        public override void Revert() => (_castle.MercenaryIds, _castle.Talents.Equipped) = (_previousMercenaryIds, _previousTalentIds);
    }
}
