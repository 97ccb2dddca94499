using Brask.Pellam;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>A registry of scene objects by name.</summary>
public sealed class UnitObjectRefManager : Component
{
    private static UnitObjectRefManager? instance;
    private readonly Dictionary<string, SceneObject> refDictionary = [];

    public static UnitObjectRefManager? Instance => instance.Live();

    public int Count => refDictionary.Count;

    public IReadOnlyDictionary<string, SceneObject> References => refDictionary;

    /// <summary>The first object of a name stays.</summary>
    public void RegisterGameObject(SceneObject g)
    {
        if (refDictionary.TryAdd(g.Name, g))
            LogManager.LogError("Ref Registered..." + g.Name);
    }

    public void ClearAll() => refDictionary.Clear();

    /// <summary>Does nothing: registrations take effect at once.</summary>
    public void CommitChanges() { }

    public void Initialize<TCard>(List<TCard> playerCards, List<TCard> opponentCards) => ClearAll();

    protected override void OnCreate() => instance = this;
}
