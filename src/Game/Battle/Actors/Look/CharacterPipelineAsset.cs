using Engine;

namespace Brask.Sarvik;

/// <summary>Describes, for authoring tools, how a character template is assembled from a model and attachments.</summary>
public sealed class CharacterPipelineAsset : Component
{
    public const string RootBone = "ObjectRoot";

    public SceneObject? Model;
    public int skinnedMeshRenderQuality;
    public bool updateMeshWhenOffScreen;
    public string RigType = "";
    public string WeaponType = "";
    public Figure? avatar;
    public Controller? overrideController;
    public bool fixupAffinityIfAvailable = true;
    public List<CharacterPipelineComponent> componentList = [];
    public List<string> boneArrayList = [];

    /// <summary>Lists the names of all objects of the model, in hierarchy order.</summary>
    public void PrepareBoneList()
    {
        if (Model != null)
            boneArrayList = [RootBone, .. NamesBelow(Model)];
    }

    public string[] GetBoneArray() => [.. boneArrayList];

    public int GetIndexFromBone(string boneId) => boneArrayList.IndexOf(boneId);

    public string GetBoneFromIndex(int index) => boneArrayList.ElementAtOrDefault(index) ?? "";

    /// <summary>Removes the first entry on the same bone, if it attaches the same template.</summary>
    public void RemoveComponent(CharacterPipelineComponent component)
    {
        int index = componentList.FindIndex(entry => entry.boneId == component.boneId);
        if (index >= 0 && componentList[index].componentPrefab?.Name == component.componentPrefab?.Name)
            componentList.RemoveAt(index);
    }

    private static IEnumerable<string> NamesBelow(SceneObject parent) => parent.Children.SelectMany(child => NamesBelow(child).Prepend(child.Name));
}
