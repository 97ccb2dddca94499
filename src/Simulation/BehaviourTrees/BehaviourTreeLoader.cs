/*
 * Keeps parsed trees by id; LoadTree has to come before GetTree, which returns null for an unknown
 * id.
 */
namespace Brask.Simulation.BehaviourTrees;

/// <summary>Parses each description once and hands out clones.</summary>
public sealed class BehaviourTreeLoader(IBehaviourTreeParseable parser)
{
    private readonly Dictionary<string, BehaviourTree> loadedTreesMap = [];

    public IBehaviourTreeParseable Parser { get; } = parser;

    public bool IsTreeLoaded(string id) => loadedTreesMap.ContainsKey(id);

    public void LoadTree(string? data, string id)
    {
        // A null parse result stores nothing, so the same id can be loaded again later.
        if (IsTreeLoaded(id) || Parser.Parse(data) is not { } tree)
            return;
        tree.Name = id;
        loadedTreesMap.Add(id, tree);
    }

    public BehaviourTree? GetTree(string id, bool clone)
    {
        var tree = loadedTreesMap.GetValueOrDefault(id);
        // Without a clone, callers share the stored tree's blackboard and node positions.
        return clone ? tree?.Clone() : tree;
    }
}
