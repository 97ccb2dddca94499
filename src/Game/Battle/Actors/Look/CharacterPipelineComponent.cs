/*
 * Holds the settings for one attachment and, after Fixup, the bone it belongs to in a particular
 * model. Fixup must succeed before GetBoneTransform returns anything.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik;

/// <summary>Something that is attached to a bone when a character is assembled.</summary>
public sealed record CharacterPipelineComponent
{
    private Transform? boneTransform;

    public string boneId = "";
    public SceneObject? componentPrefab;
    public CharacterPipelinePrefabFilter? componentFilter;
    public bool AddAsComponent;
    public string TagFilter = "";
    public Vector3 componentlocalPosition;
    public Vector3 componentlocalRotation;
    public Vector3 componentlocalScale = Vector3.One;

    /// <summary>Finds the bone in a model.</summary>
    public bool Fixup(SceneObject model)
    {
        // The root name stands for the model itself, so it is not searched for among the
        // descendants. A failed search also clears a bone found earlier.
        boneTransform = (boneId == CharacterPipelineAsset.RootBone ? model : model.FindDescendant(boneId, inactive: true))?.Transform;
        return boneTransform != null;
    }

    public Transform? GetBoneTransform() => boneTransform;

    /// <summary>
    /// Copies the settings only. The resolved bone stays as it was, so call Fixup again for the new
    /// boneId.
    /// </summary>
    public void Copy(CharacterPipelineComponent other)
    {
        boneId = other.boneId;
        componentPrefab = other.componentPrefab;
        componentFilter = other.componentFilter;
        (AddAsComponent, TagFilter) = (other.AddAsComponent, other.TagFilter);
        componentlocalPosition = other.componentlocalPosition;
        componentlocalRotation = other.componentlocalRotation;
        componentlocalScale = other.componentlocalScale;
    }
}
