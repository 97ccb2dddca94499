using System.Globalization;
using Brask.Client.Gamedata;

namespace Brask.Sarvik.UI;

/// <summary>
/// The rooms that a besieger has chosen: one in each phase of the castle, from the first on, each connected to the one
/// before.
/// </summary>
public sealed class SiegePathSelection
{
    private readonly List<CastleSectionData> rooms = [];

    public SiegePathSelection(IEnumerable<CastleSectionData> castleRooms)
    {
        foreach (var room in castleRooms.OrderBy(room => room.Phase, Comparer<string>.Create(ComparePhases)).ThenBy(room => room.Order))
        {
            if (!Phases.Exists(phase => ComparePhases(phase, room.Phase) == 0))
                Phases.Add(room.Phase);
        }
    }

    public List<string> Phases { get; } = [];

    public IReadOnlyList<CastleSectionData> Rooms => rooms;

    public bool IsFull => rooms.Count > 0 && rooms.Count == Phases.Count;

    public static int ComparePhases(string one, string other) =>
        string.Compare(one, other, CultureInfo.InvariantCulture, CompareOptions.IgnoreCase);

    public bool Contains(CastleSectionData room) => rooms.Exists(chosen => chosen.ID == room.ID);

    /// <summary>A room of a phase that has one already may also be chosen: the path then turns off there.</summary>
    public bool CanChoose(CastleSectionData room)
    {
        int phase = IndexOf(room);
        return phase == 0 || (phase > 0 && phase <= rooms.Count && IsConnected(rooms[phase - 1], room));
    }

    /// <summary>The path may lead on to the room.</summary>
    public bool IsNext(CastleSectionData room) => IndexOf(room) == rooms.Count && CanChoose(room);

    /// <summary>Cuts the path off before the room's phase, and leads it through the room.</summary>
    public void Choose(CastleSectionData room)
    {
        CutFrom(room.Phase);
        rooms.Add(room);
    }

    public void CutFrom(string phase) => rooms.RemoveAll(room => ComparePhases(room.Phase, phase) >= 0);

    public void Clear() => rooms.Clear();

    // A room without connections leads to all rooms of the next phase.
    private static bool IsConnected(CastleSectionData previous, CastleSectionData room) =>
        previous.Connections.Count == 0 || previous.Connections.Contains(room.ID);

    private int IndexOf(CastleSectionData room) => Phases.FindIndex(phase => ComparePhases(phase, room.Phase) == 0);
}
