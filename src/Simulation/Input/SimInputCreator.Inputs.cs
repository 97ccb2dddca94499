/*
 * Describes who takes part in a battle: the player's party, a coliseum opponent or a castle with
 * rooms and talents. Each type folds the hashes of its contents together by XOR, and SimInput
 * combines the results. The hash covers the values as they stand at the call, so changes such as
 * CorrectRoomAffinities have to come first.
 */
namespace Brask.Simulation;

public static partial class SimInputCreator
{
    /// <summary>The player's party; the first hero leads.</summary>
    public sealed class PlayerInput : ISimHashProvider
    {
        public List<SimMercenaryModle> Mercenaries = [];
        public List<List<SimTalismanModel>> Talismans = [];
        public SimMercenaryModle? SupportMerc;
        public List<SimTalismanModel>? SupportMercTalismans;

        /// <summary>
        /// The support hero and its talismans are checked separately: a missing list counts as
        /// empty, and talismans count even when SupportMerc is null.
        /// </summary>
        public long GetSimHash()
        {
            long hash = GetMercenariesSimHash(Mercenaries!) ^ GetTalismansSimHash(Talismans!);
            if (SupportMerc is not null)
                hash ^= SupportMerc.GetSimHash();
            foreach (var talisman in SupportMercTalismans ?? [])
                hash ^= talisman.GetSimHash();
            return hash;
        }
    }

    /// <summary>Whom the player fights in a mode of its own.</summary>
    public abstract class BattleInput;

    public sealed class ColiseumInput : BattleInput, ISimHashProvider
    {
        public List<SimMercenaryModle> Mercenaries = [];
        public List<List<SimTalismanModel>> Talismans = [];

        public long GetSimHash() => GetMercenariesSimHash(Mercenaries!) ^ GetTalismansSimHash(Talismans!);
    }

    /// <summary>The defended castle, its rooms in the order of the path.</summary>
    public sealed class SiegeV3Input : BattleInput, ISimHashProvider
    {
        public List<SiegeRoomInput> Rooms = [];
        public List<TalentInput> PlayerTalents = [];
        public bool IsTest;

        /// <summary>Before the input is hashed, so that the stored input fits its hash.</summary>
        public void CorrectRoomAffinities()
        {
            // Changes the rooms in place: an affinity of 0 or 6 becomes 1, while 1 to 5 stay.
            // Since the affinity is part of the room's hash, running this later would change the
            // hash of the siege.
            foreach (var room in Rooms)
            {
                if (room.RoomAffinity is < 1 or > 5)
                    room.RoomAffinity = 1;
            }
        }

        /// <summary>
        /// Compares the whole name, case included, and gives the first match in path order, or null
        /// when no room has it.
        /// </summary>
        public SiegeRoomInput? GetRoomBySectionName(string name)
        {
            foreach (var room in Rooms)
            {
                if (room.RoomID == name)
                    return room;
            }
            return null;
        }

        public long GetSimHash()
        {
            // The test flag sets the lowest bit of the starting value, so the same castle gets a
            // different hash as a test.
            long hash = IsTest ? 1 : 0;
            foreach (var room in Rooms)
                hash ^= room.GetSimHash();
            foreach (var talent in PlayerTalents)
                hash ^= talent.GetSimHash();
            return hash;
        }
    }

    public sealed class SiegeRoomInput : ISimHashProvider
    {
        /// <summary>
        /// Serialized as roomId; GetRoomBySectionName searches by this value.
        /// </summary>
        [JsonProperty("roomId")] public string RoomID = "";
        public int RoomAffinity = 1;
        public bool Espionaged;
        public List<SimMercenaryModle> Mercenaries = [];
        public List<List<SimTalismanModel>> Talismans = [];
        public List<TalentInput> Talents = [];

        public long GetSimHash()
        {
            // The id goes through GetStableHashCode because .NET's own string hash differs from
            // one process to the next, and equal inputs would then give unequal hashes. Affinity
            // and flag are mixed in as small numbers: affinity 3 in an espionaged room contributes
            // 3 ^ 1 = 2.
            long hash = RoomAffinity ^ (long)SimUtils.GetStableHashCode(RoomID) ^ (Espionaged ? 1 : 0)
                ^ GetMercenariesSimHash(Mercenaries!) ^ GetTalismansSimHash(Talismans!);
            foreach (var talent in Talents)
                hash ^= talent.GetSimHash();
            return hash;
        }
    }

    public sealed class TalentInput : ISimHashProvider
    {
        [JsonProperty("id")] public string ID = "";
        public int Level = 1;
        public int Slot;

        /// <summary>
        /// Level and slot enter as plain numbers, so level 4 in slot 1 changes the id's hash by 4 ^
        /// 1 = 5.
        /// </summary>
        public long GetSimHash() => (long)SimUtils.GetStableHashCode(ID) ^ Level ^ Slot;
    }
}
