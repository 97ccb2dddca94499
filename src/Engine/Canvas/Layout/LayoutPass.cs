namespace Engine;

/// <summary>
/// Runs the dirty layout groups and fitters. Nested groups are handled together: widths are measured bottom-up and assigned
/// top-down, then heights likewise.
/// </summary>
internal static class LayoutPass
{
    // Circular dependencies between width and height converge in two or three iterations.
    private const int MAX_ITERATIONS = 4;

    private static bool unsettled;

    /// <summary>Changes made while it runs don't schedule another pass.</summary>
    public static bool IsRunning { get; private set; }

    /// <summary>Lays out everything dirty at and below the rectangle.</summary>
    public static void Update(UIRect rect)
    {
        if (rect.HasLayout && IsDirty(rect))
            for (int go = 0; go < MAX_ITERATIONS && !Run(rect); go++)
            {
            }
        var children = rect.Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { ActiveInTree: true, Rect: { } child })
                Update(child);
    }

    /// <summary>Measures the rectangle's components. A <see cref="LayoutItem"/> overrides the others.</summary>
    public static LayoutSize MeasureRect(UIRect rect, Axis axis)
    {
        var size = LayoutSize.None;
        var overrides = LayoutSize.None;
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not IMeasurable measured || !components[i].IsActive)
                continue;
            if (measured is LayoutItem)
                overrides = overrides.Max(measured.Measure(axis));
            else
                size = size.Max(measured.Measure(axis));
        }
        return size.Override(overrides).Sanitized();
    }

    private static bool IsDirty(UIRect rect) =>
        rect.IsLayoutDirty || rect.ArrangedSize != rect.Size || rect.Aspect?.NeedsResize(rect) == true;

    /// <summary>Returns false if a size that others depend on changed again.</summary>
    private static bool Run(UIRect rect)
    {
        bool outer = IsRunning;
        (IsRunning, unsettled) = (true, false);
        try
        {
            Gather(rect);
            Measure(rect, Axis.X);
            Arrange(rect, Axis.X);
            Measure(rect, Axis.Y);
            Arrange(rect, Axis.Y);
        }
        catch (Exception error)
        {
            // An exception in one group must not break the layout of the others.
            Log.Error($"{rect.Object.Path}: its layout failed", error);
            rect.ArrangedSize = rect.Size;
        }
        finally
        {
            IsRunning = outer;
        }
        return !unsettled;
    }

    private static void Gather(UIRect rect)
    {
        rect.IsLayoutDirty = false;
        if (rect.Group is not { } group)
            return;
        group.Gather();
        for (int i = 0; i < group.Items.Count; i++)
            if (group.Items[i].HasLayout)
                Gather(group.Items[i]);
    }

    private static void Measure(UIRect rect, Axis axis)
    {
        if (rect.Group is { } group)
        {
            for (int i = 0; i < group.Items.Count; i++)
                if (group.Items[i].HasLayout)
                    Measure(group.Items[i], axis);
            group.MeasureNow(axis);
        }
        rect.Fitter?.Fit(rect, axis);
        rect.Aspect?.FitBySide(rect, axis);
    }

    private static void Arrange(UIRect rect, Axis axis)
    {
        rect.Aspect?.FitByParent(rect);
        rect.ArrangedSize[(int)axis] = rect.Size[(int)axis];
        if (axis == Axis.Y && rect.Aspect?.NeedsResize(rect) == true)
            unsettled = true;
        if (rect.Group is not { } group)
            return;
        group.ArrangeNow(axis);
        for (int i = 0; i < group.Items.Count; i++)
            if (group.Items[i].HasLayout)
                Arrange(group.Items[i], axis);
    }
}
