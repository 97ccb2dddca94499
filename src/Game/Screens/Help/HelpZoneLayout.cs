/*
 * Turns the layout settings of a help zone into a layout component on the zone's object. Apply
 * chooses a column, row or grid by the zone type, lets one of the SetUp methods fill in what is
 * special to it, and then sets alignment and padding for all three. Names from the data become
 * engine values through their position in the arrays below.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives a zone of the help the layout that the data asks for.</summary>
internal static class HelpZoneLayout
{
    // The names that the data uses, in the order of the engine's values.
    private static readonly string[] alignments =
    [
        "UpperLeft", "UpperCenter", "UpperRight", "MiddleLeft", "MiddleCenter", "MiddleRight", "LowerLeft", "LowerCenter", "LowerRight",
    ];

    /// <summary>
    /// The position is cast to the engine's enum, so reordering a list changes its meaning:
    /// "LowerLeft" is 2 here but 6 among the alignments.
    /// </summary>
    private static readonly string[] corners = ["UpperLeft", "UpperRight", "LowerLeft", "LowerRight"];
    private static readonly string[] axes = ["Horizontal", "Vertical"];
    private static readonly string[] constraints = ["Flexible", "FixedColumnCount", "FixedRowCount"];

    public static void Apply(ZoneConfig config, SceneObject zone)
    {
        // Other types, such as FIXED, get no layout component, and the null makes the two
        // assignments below do nothing.
        LayoutGroup? layout = config.Type switch
        {
            ZoneType.VERTICAL => SetUp(zone.GetOrAdd<Column>(), config, config.SpacingY),
            ZoneType.HORIZONTAL => SetUp(zone.GetOrAdd<Row>(), config, config.SpacingX),
            ZoneType.GRID => SetUp(zone.GetOrAdd<Grid>(), config),
            _ => null,
        };
        // "MiddleCenter" is found at 4 and becomes (Align)4; a misspelt name becomes 0,
        // "UpperLeft".
        layout?.Align = (Align)Find(alignments, config.ChildAlignment);
        layout?.Padding = new(config.PaddingLeft, config.PaddingTop, config.PaddingRight, config.PaddingBottom);
    }

    private static LinearLayout SetUp(LinearLayout layout, ZoneConfig config, float spacing)
    {
        // A line of children has one gap size: the caller passes SpacingY for a column and
        // SpacingX for a row.
        layout.Spacing = spacing;
        (layout.ControlWidth, layout.ControlHeight) = (config.ChildControlsSizeWidth, config.ChildControlsSizeHeight);
        (layout.ExpandWidth, layout.ExpandHeight) = (config.ChildForceExpandWidth, config.ChildForceExpandHeight);
        return layout;
    }

    /// <summary>
    /// A grid sizes its cells itself, so the settings for child size and expansion aren't used
    /// here.
    /// </summary>
    private static Grid SetUp(Grid grid, ZoneConfig config)
    {
        (grid.CellSize, grid.Spacing) = (new(config.CellSizeX, config.CellSizeY), new(config.SpacingX, config.SpacingY));
        (grid.StartCorner, grid.StartAxis) = ((Corner)Find(corners, config.StartCorner), (Axis)Find(axes, config.StartAxis));
        (grid.Fit, grid.FitCount) = ((GridFit)Find(constraints, config.Constraint), config.ConstraintCount);
        return grid;
    }

    /// <summary>An unknown name counts as the first.</summary>
    private static int Find(string[] names, string name) => Math.Max(0, Array.IndexOf(names, name));
}
