using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a template exposes to the files that use it.</summary>
internal sealed class TemplateInfo
{
    private static readonly ConditionalWeakTable<SceneObject, TemplateInfo> cache = [];

    /// <summary>The index path of the slot that receives a user's children; empty for the root.</summary>
    public int[] Slot { get; set; } = [];

    /// <summary>Attributes of inner objects that can be set on a use.</summary>
    public List<OpenAttribute> Open { get; } = [];

    /// <summary>The nested templates, whose exposed attributes are reached through their nodes.</summary>
    public List<(int[] Way, TemplateInfo Info)> Nested { get; } = [];

    public static TemplateInfo Of(SceneObject prototype) => cache.GetOrCreateValue(prototype);

    /// <summary>The path to an object as child indices, which is valid in every clone.</summary>
    public static int[] IndexPathTo(SceneObject target, SceneObject root)
    {
        var indexPath = new Stack<int>();
        for (var at = target; at != root; at = at.Parent!)
            indexPath.Push(at.SiblingIndex);
        return [.. indexPath];
    }

    public static SceneObject Follow(SceneObject root, int[] indexPath)
    {
        foreach (int index in indexPath)
            root = root.Child(index);
        return root;
    }
}
