using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Lists the bones of a rig that must stay reachable as objects, and finds them without a search. The engine keeps every
/// joint as an object, so optimising only changes the flag.
/// </summary>
public sealed class AnimatorOptimizer : Component
{
    private readonly Dictionary<string, Transform?> boneList = [];

    [Stored] private bool useOptimizations = false;

    public List<BoneInfo> unoptimizedBones = [];

    public bool UseOptimizations => useOptimizations;

    public static SceneObject? FindCachedBone(string bone, SceneObject g) =>
        g.Get<AnimatorOptimizer>()?.boneList.TryGetValue(bone, out var transform) == true ? transform?.Object.Live() : g.FindDescendant(bone);

    public string[] GetBoneList() => [.. unoptimizedBones.Select(bone => bone.boneName)];

    public void EnableOptimizations(bool enable) => useOptimizations = enable;

    public void Optimize() => EnableOptimizations(true);

    public void Deoptimize() => EnableOptimizations(false);

    protected override void OnCreate()
    {
        foreach (var bone in unoptimizedBones)
            boneList[bone.boneName] = bone.boneTransform;
    }

    public sealed record BoneInfo
    {
        public string boneName = "";
        public Transform? boneTransform;
    }
}
