/*
 * Creates a new object with an FXPropController and fills its list from propBoneList, in that
 * order. The order matters because the prop events address a prop by its index in the controller's
 * list.
 */
using Brask.Pellam;
using Brask.Sarvik;
using Engine;

/// <summary>Gives a character a prop controller while it is assembled.</summary>
public sealed class FXPropPipelineFilter : CharacterPipelinePrefabFilter
{
    public List<FXPropPipelineInfo> propBoneList = [];

    public override SceneObject? OnProcessFilter(SceneObject targetObject, CharacterPipelineAsset pipelineInfo)
    {
        var controller = new SceneObject(nameof(FXPropController)).Add<FXPropController>();
        foreach (var entry in propBoneList)
        {
            // "ObjectRoot" stands for the character object itself; other names are searched below
            // it. A bone that isn't found adds no entry, so later ones move down: if the second of
            // three is missing, the third gets index 1.
            if ((entry.bone == "ObjectRoot" ? targetObject : targetObject.FindDescendant(entry.bone)) is { } bone)
                controller.propList.Add(new() { propTransform = bone.Transform, propEnable = entry.propEnable });
            else
                LogManager.LogError($"FXPropPipelineFilter: Unable to find bone {entry.bone} on {targetObject.Name}");
        }
        return controller.Object;
    }

    public sealed class FXPropPipelineInfo
    {
        public string bone = "";
        public bool propEnable;
    }
}
