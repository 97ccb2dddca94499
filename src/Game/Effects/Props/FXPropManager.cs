/*
 * Copies effect props into the world and tracks them in two collections: PropList holds each
 * non-empty id once, NoIdPropList holds the props whose id is empty. FXPropEventBase adds through
 * RegisterProp, while FXDestroyPropEvent and FXPropAnimation remove by id. When the manager is
 * destroyed, the props left in both collections go with it.
 */
using Brask.Pellam;
using Engine;

/// <summary>Owns the props that effects leave in the world, until the battle ends.</summary>
public sealed class FXPropManager : Component
{
    private static FXPropManager? _instance;

    public static FXPropManager? Instance => _instance.Live();

    public Dictionary<string, FXProp> PropList { get; } = [];

    public List<FXProp> NoIdPropList { get; } = [];

    /// <summary>Copies the object where it stands.</summary>
    /// <returns>Null when the id is taken.</returns>
    public SceneObject? RegisterProp(SceneObject template, string id)
    {
        // Empty ids never enter PropList, so this check lets through as many unnamed props as are
        // asked for.
        if (PropList.ContainsKey(id))
        {
            LogManager.LogError("prop with id " + id + " already exists!, not creating!");
            return null;
        }
        var copy = template.Copy(null, template.Transform.WorldPosition, template.Transform.WorldRotation);
        var prop = copy.GetOrAdd<FXProp>();
        prop.propId = id;
        if (id.Length == 0)
        {
            // An unnamed prop can destroy itself without telling the manager, as FXPropAnimation
            // does, so dead entries are dropped before a new one is added.
            NoIdPropList.RemoveAll(static gone => gone.Destroyed);
            NoIdPropList.Add(prop);
        }
        else
        {
            PropList[id] = prop;
            copy.Name = "prop_" + id;
        }
        return copy;
    }

    public void UnRegisterPropById(string id)
    {
        if (PropList.Remove(id, out var prop))
            DeleteProp(prop.Object);
        else
            LogManager.LogError("UnRegisterPropById: no prop found with id " + id);
    }

    public void DeleteProp(SceneObject prop) => prop.Destroy();

    public void ClearPool()
    {
        // DeleteProp changes neither collection, so both can be enumerated here and emptied
        // afterwards.
        foreach (var prop in PropList.Values.Concat(NoIdPropList))
            DeleteProp(prop.Object);
        PropList.Clear();
        NoIdPropList.Clear();
    }

    protected override void OnCreate() => _instance = this;

    protected override void OnDestroy() => ClearPool();
}
