namespace Engine;

/// <summary>The topmost canvas that holds the developer screens. It exists only while there are any.</summary>
internal sealed class DevRoot : Component
{
    private const int SORT_ORDER = 32000;

    private Canvas canvas = null!;

    /// <summary>The root container, which covers the window.</summary>
    public DevArea Parts { get; private set; } = null!;

    public DevLines Lines { get; private set; } = null!;

    public static DevRoot Make()
    {
        var owner = new SceneObject("Developer screens", rect: true);
        owner.Persist();
        var root = owner.Add<DevRoot>();
        root.canvas = owner.Add<Canvas>();
        root.canvas.SortOrder = SORT_ORDER;
        owner.Add<HitTester>();
        root.Parts = new(owner);
        // Lines are in the world, outside the canvas.
        root.Lines = new SceneObject("Developer lines").Add<DevLines>();
        root.Lines.Object.Persist();
        return root;
    }

    public void Restart()
    {
        // Make one unit equal one window pixel.
        canvas.ReferenceSize = Screen.Size;
        Parts.Place(default, Screen.Size);
        Parts.Restart();
        Lines.Clear();
    }

    protected override void OnLateFrame() => DevGui.RemoveUnused(this);

    protected override void OnDestroy() => Lines.Object.Destroy();
}
