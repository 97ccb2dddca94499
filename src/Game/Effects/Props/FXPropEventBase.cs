using Engine;

/// <summary>What the events that spawn and switch props share.</summary>
public abstract class FXPropEventBase : FXEvent
{
    protected FXPropController.FXPropState? FindCharacterProp(int index) =>
        Effect?.targetEntity?.Get<FXPropController>()?.propList.ElementAtOrDefault(index);

    /// <summary>Copies the object into the world, placed like the track's instance.</summary>
    protected SceneObject? SpawnProp(SceneObject? source, string id)
    {
        if (source == null || FXPropManager.Instance?.RegisterProp(source, id) is not { } copy)
            return null;
        if (Instance?.Get<FXTransform>() is { } original)
        {
            var placement = copy.GetOrAdd<FXTransform>();
            placement.Initialize(original.transformInfo);
            placement.CheckLock();
        }
        copy.Active = true;
        return copy;
    }
}
