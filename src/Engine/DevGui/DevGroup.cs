namespace Engine;

/// <summary>A container of widgets. Each frame reuses them in order and creates the missing ones.</summary>
internal abstract class DevGroup(SceneObject parent) : DevPart(parent)
{
    private readonly List<DevPart> parts = [];
    private int next;
    private RawImage? plate;

    /// <summary>The background.</summary>
    public Texture? Plate
    {
        set
        {
            if (plate == null && value == null)
                return;
            plate ??= Object.Add<RawImage>();
            (plate.Texture, plate.Enabled) = (value, value != null);
        }
    }

    /// <summary>The parent object of its widgets.</summary>
    protected virtual SceneObject Content => Object;

    public void Restart() => next = 0;

    /// <summary>Reuses the next widget if it has this type, or inserts a new one.</summary>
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

    /// <summary>Removes the widgets not used in this frame.</summary>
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

    /// <summary>Adds a layout that gives the widgets their preferred sizes.</summary>
    protected static T Arrange<T>(SceneObject content) where T : LinearLayout, new()
    {
        var line = content.Add<T>();
        line.ControlWidth = line.ControlHeight = true;
        line.Spacing = 4;
        return line;
    }
}
