namespace Brask.Simulation.Dungeon;

// Enemy records come in one kind for each affinity, told apart by the end of their identifier.
public sealed partial class SimDungeonRoom
{
    public static bool HasAffinityString(string id) => throw new NotImplementedException();

    public static string RemoveAffinityFromID(string id) => throw new NotImplementedException();

    public static string ReplaceAffinityWithNew(string id, int affinity) => throw new NotImplementedException();

    public static SimMercenaryData.AffinityTypes GetAffinityFromString(string text) => throw new NotImplementedException();
}
