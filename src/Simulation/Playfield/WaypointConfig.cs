/*
 * Stores a waypoint and its links as the numbers of other waypoints. AutoConnect writes one side
 * of a link, ConnectTo both, and CloneForBattle separates the links that a battle may change from
 * the loaded ones.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>A point of the graph that leaders and escorts walk along.</summary>
public sealed class WaypointConfig
{
    [JsonProperty("id")]
    public int Index { get; set; }

    [JsonProperty("x")]
    public int X { get; set; }

    [JsonProperty("y")]
    public int Y { get; set; }

    [JsonProperty("t")]
    public int Type { get; set; }

    [JsonProperty("ti")]
    public int TypeIndex { get; set; }

    [JsonProperty("a")]
    public bool Active { get; set; } = true;

    [JsonProperty("cd")]
    public int ConnectDist { get; set; } = 10;

    [JsonProperty("c")]
    public List<int> Connections { get; set; } = [];

    [JsonProperty("fc")]
    public List<int> ForceConnections { get; set; } = [];

    [JsonProperty("pid")]
    public int PathID { get; set; }

    public FIntVector2 ToSim() => new(X * 100, Y * 100);

    /// <summary>Connects to the neighbours in list order.</summary>
    public void AutoConnect(int numWaypoints)
    {
        // With four waypoints, number 0 gets 1, number 2 gets 1 and 3, and number 3 gets 2.
        // Nothing checks for duplicates, so a second call adds the same links again.
        if (Index != 0)
            Connections.Add(Index - 1);
        if (Index < numWaypoints - 1)
            Connections.Add(Index + 1);
    }

    /// <summary>
    /// Each side is checked separately, so a link that exists in one direction is completed and a
    /// repeated call changes nothing.
    /// </summary>
    public void ConnectTo(WaypointConfig waypoint)
    {
        if (!Connections.Contains(waypoint.Index))
            Connections.Add(waypoint.Index);
        if (!waypoint.Connections.Contains(Index))
            waypoint.Connections.Add(Index);
    }

    /// <summary>The copy shares both connection lists.</summary>
    public WaypointConfig Clone() => (WaypointConfig)MemberwiseClone();

    public WaypointConfig CloneForBattle()
    {
        var clone = Clone();
        // Without its own list, a link added in battle would also appear in the loaded playfield.
        // ForceConnections stays shared.
        clone.Connections = [.. Connections];
        return clone;
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"WaypointConfig - ID: {Index}; Pos: {X}, {Y};Type: {Type};\n");
}
