namespace Engine;

/// <summary>Holds other parts. Each frame goes through them in their order, and makes what is new.</summary>
internal abstract class DevGroup(SceneObject parent) : DevPart(parent)
{
    private readonly List<DevPart> parts = [];
    private int next;

    /// <summary>Where its parts stand.</summary>
    protected virtual SceneObject Content => Object;

    public void Restart() => next = 0;

    /// <summary>The next part, if it is still of the same kind, or a new one before it.</summary>
    public T Next<T>(Func<SceneObject, T> make) where T : DevPart
    {
        if (next == parts.Count || parts[next] is not T part)
        {
            part = make(Content);
            part.Object.SiblingIndex = next;
            parts.Insert(next, part);
        }
        next++;
        (part as DevGroup)?.Restart();
        return part;
    }

    /// <summary>Takes away what this frame didn't come to.</summary>
    public void Trim()
    {
        for (int i = parts.Count - 1; i >= next; i--)
        {
            parts[i].Object.Destroy();
            parts.RemoveAt(i);
        }
        foreach (var part in parts)
            (part as DevGroup)?.Trim();
    }

    /// <summary>Lets its parts be as large as they want.</summary>
    protected static T Arrange<T>(SceneObject content) where T : LinearLayout, new()
    {
        var line = content.Add<T>();
        line.ControlWidth = line.ControlHeight = true;
        line.Spacing = 4;
        return line;
    }
}
