using System.Globalization;
using System.Text;

namespace Brask.Simulation;

/// <summary>
/// The ground of a room: the walkable polygon, movable collision objects, waypoints and the party's entrance.
/// Coordinates are playfield units, a hundredth of the simulation's space.
/// </summary>
public sealed class PlayfieldConfig
{
    [JsonProperty("w")]
    public List<WaypointConfig> Waypoints { get; set; } = [];

    /// <summary>The walkable polygon in order. Its winding decides from which side the walls stop agents.</summary>
    [JsonProperty("f")]
    public List<FieldVertexConfig> FieldVerticies { get; set; } = [];

    /// <summary>Numbers of the polygon's edges that the presentation shows.</summary>
    [JsonProperty("c")]
    public List<int> VisibleCollisionPlanes { get; set; } = [];

    [JsonProperty("l")]
    public string LayoutAsset { get; set; } = "";

    [JsonProperty("t")]
    public bool VisualTriggersDisabled { get; set; }

    [JsonProperty("q")]
    public SimQuadtree? collisionTree { get; set; }

    [JsonProperty("s")]
    public PlayerSpawnConfig spawnConfig { get; set; } = new();

    /// <summary>Numbered from 1 in list order; number 0 means no object.</summary>
    [JsonProperty("lf")]
    public List<PlayfieldCollisionObject> CollisionObjects { get; set; } = [];

    [JsonIgnore]
    public List<CollisionLine> collisionLines { get; } = new(64);

    /// <summary>Builds the collision lines of the polygon and of every collision object.</summary>
    public void InitRuntimeData()
    {
        CreateRuntimeLines(FieldVerticies);
        for (int i = CollisionObjects.Count - 1; i >= 0; i--)
            CreateRuntimeLines(CollisionObjects[i].Vertices);
    }

    /// <summary>
    /// A battle switches collision objects and connects waypoints, so it has its own; the polygons are shared.
    /// </summary>
    public PlayfieldConfig CloneForBattle() => new()
    {
        Waypoints = Waypoints.ConvertAll(waypoint => waypoint.CloneForBattle()),
        FieldVerticies = FieldVerticies,
        VisibleCollisionPlanes = VisibleCollisionPlanes,
        LayoutAsset = LayoutAsset,
        VisualTriggersDisabled = VisualTriggersDisabled,
        collisionTree = collisionTree,
        spawnConfig = spawnConfig,
        CollisionObjects = CollisionObjects.ConvertAll(
            wall => new PlayfieldCollisionObject { Active = wall.Active, Vertices = wall.Vertices }),
    };

    /// <summary>The returned list is refilled by the next call.</summary>
    public List<CollisionLine> GetCollisionForBounds(SimRectInt bounds)
    {
        collisionLines.Clear();
        collisionTree?.GetCollisionForBounds(bounds, collisionLines);
        return collisionLines;
    }

    public static List<int> DefaultVisibleCollisionPlanes(int style) => style switch
    {
        1 => [1, 3],
        2 => [0, 2],
        _ => [0, 1, 2, 3, 4, 5, 6, 7],
    };

    public override string ToString()
    {
        var text = new StringBuilder("PlayfieldConfig\n");
        foreach (var vertex in FieldVerticies)
            text.Append(vertex);
        foreach (int plane in VisibleCollisionPlanes)
            text.Append(CultureInfo.InvariantCulture, $"{plane}");
        text.Append(CultureInfo.InvariantCulture, $"{LayoutAsset}; Num collision objects: {CollisionObjects.Count}");
        return text.Append(spawnConfig).ToString();
    }

    private static void CreateRuntimeLines(List<FieldVertexConfig> vertices)
    {
        int last = vertices.Count - 1;
        if (last < 1)
            return;

        vertices[last].CreateRuntimeCollisionLine(vertices[0], last);
        for (int i = last - 1; i >= 0; i--)
            vertices[i].CreateRuntimeCollisionLine(vertices[i + 1], i);
    }
}
