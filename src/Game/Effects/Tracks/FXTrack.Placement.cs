/*
 * Finds the bone that a track's instance belongs to and places the instance there. SetupAsset
 * fills transformInfo and hands it to the instance's FXTransform, while UpdateFromTransformInfo
 * and the methods that call it write the placement straight to the instance's transform. Both
 * paths get the parent from FindBone and store it in transformInfo, even when the track has no
 * instance.
 */
using Brask;
using Brask.Pellam;
using Engine;

// Attaching the instance to the effect's target.
public partial class FXTrack
{
    private const string STAGE_BONE = "Arena_";

    /// <summary>
    /// A hook for subclasses. It runs after the parent is found, so an override may replace the
    /// parent, as FXParticleTrack does when it attaches to an animation rig.
    /// </summary>
    public virtual FXTransformInfo FinalizeTransformInfo(FXTransformInfo info) => info;

    public void SetupAsset(SceneObject? rootObject)
    {
        // A missing root is logged, but the setup goes on.
        if (rootObject == null)
            LogManager.LogError("Root object is null for: " + Object.Name);
        var parent = transformInfo.parentObject = FindBone(rootObject);
        if (PrefabInstance is not { } instance)
            return;
        if (this is FXPropTrack || parentContainer is { requiredAutoVisiblity: true })
            instance.GetOrAdd<FXAutoVisibilityTracker>().SetupRenderer(parent);
        transformInfo = FinalizeTransformInfo(transformInfo);
        // Set after the hook, so an override cannot change it; -1 stands for a track without a
        // container.
        transformInfo.timeLength = parentContainer?.fxLength ?? -1;
        // Comes last, because FXTransform should receive the finished values.
        instance.Get<FXTransform>()?.Initialize(transformInfo);
    }

    /// <summary>Parents the instance to its bone and applies the chosen parts of the placement once.</summary>
    public void UpdateFromTransformInfo(
        SceneObject? root, bool position = true, bool rotation = true, bool scale = true, bool positionOffset = true)
    {
        var info = transformInfo;
        info.parentObject = FindBone(root);
        if (PrefabInstance is not { Transform: var placed } instance)
            return;
        // Keeping the world placement means that the parts not chosen below stay where they were
        // seen before.
        instance.SetParent(info.parentObject, keepWorld: true);
        if (position)
            placed.LocalPosition = positionOffset ? info.position + info.position_offset : info.position;
        // isWorld affects the rotation alone; position and scale are local in either case.
        if (rotation && info.isWorld)
            placed.WorldEuler = info.rotation;
        else if (rotation)
            placed.LocalEuler = info.rotation;
        if (scale)
            placed.LocalScale = info.scale;
    }

    public void RefreshTransform(SceneObject? root, bool position, bool rotation, bool scale, bool positionOffset) =>
        UpdateFromTransformInfo(root, position, rotation, scale, positionOffset);

    public void RefreshBoneId(SceneObject? root, string boneId)
    {
        // The new bone is stored, so later refreshes use it too.
        transformInfo.attachmentBone = boneId;
        UpdateFromTransformInfo(root);
    }

    /// <summary>Restarts the instance's particles at their place, for a preview.</summary>
    public void AddAndEdit(SceneObject? root)
    {
        if (PrefabInstance?.Get<Particles>() is { } particles)
        {
            particles.Emits = true;
            particles.Play();
        }
        UpdateFromTransformInfo(root);
    }

    private SceneObject? FindBone(SceneObject? root)
    {
        string bone = transformInfo.attachmentBone;
        // An empty name and these three names mean the root itself, so no search is needed.
        if (bone is "" or "Object_Root" or "FX_Root" or "Object_Center")
            return root;
        // Before the app has launched, a bone such as "Arena_Left" is looked up as the stage
        // anchor "Left" and not in the rig.
        if (!BraskBootParams.HasAppLaunched && bone.Contains(STAGE_BONE))
            return FXGlobals.FindStageAnchor(bone.Replace(STAGE_BONE, ""));
        // Not every rig has every bone; the effect still belongs on the target, not at the world's origin.
        return Utils.FindSceneObject(bone, root, findInactive: false, useCache: true) ?? root;
    }
}
