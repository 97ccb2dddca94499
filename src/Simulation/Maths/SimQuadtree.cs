/*
 * Stores collision lines in a tree of rectangles and collects those near a given area. A query
 * descends into the children whose bounds touch the area and appends to the caller's list. The
 * result holds candidates only, as single lines are not tested against the area.
 */
namespace Brask.Simulation;

/// <summary>The collision lines of a playfield, sorted by area.</summary>
public sealed class SimQuadtree
{
    public const int kNumChildren = 4;

    /// <summary>
    /// The short names are the keys in the JSON data and must stay in step with it.
    /// </summary>
    [JsonProperty("lvl")] public int Level;
    /// <summary>
    /// Null marks a leaf, and single entries may be null as well.
    /// </summary>
    [JsonProperty("cld")] public SimQuadtree?[]? ChildNodes;
    [JsonProperty("bds")] public SimRectInt Bounds;
    [JsonProperty("lns")] public List<CollisionLine> CollisionLines = [];

    [JsonIgnore] public readonly int maxLevels;
    [JsonIgnore] public readonly int maxCollisionLines;

    /// <summary>
    /// The two limits are not part of the JSON, so a node made this way gets 5 and 8.
    /// </summary>
    public SimQuadtree() : this(0, default, 5, 8)
    {
    }

    public SimQuadtree(int level, SimRectInt bounds, int maxLevels, int maxCollisionLines)
    {
        Level = level;
        Bounds = bounds;
        this.maxLevels = maxLevels;
        this.maxCollisionLines = maxCollisionLines;
    }

    public bool HasChildren() => ChildNodes is not null;

    /// <summary>Adds the lines of every node that the bounds touch, the children's before the node's own.</summary>
    public void GetCollisionForBounds(SimRectInt bounds, List<CollisionLine> lines)
    {
        // The root's own bounds are not tested, and the list is not cleared first.
        if (ChildNodes is not null)
        {
            foreach (var child in ChildNodes)
            {
                // Overlaps includes edges, so an area on a shared border reaches the children on
                // both sides.
                if (child is not null && child.Bounds.Overlaps(bounds))
                    child.GetCollisionForBounds(bounds, lines);
            }
        }
        foreach (var line in CollisionLines)
            lines.Add(line);
    }
}
