namespace Engine;

/// <summary>Lays out its children vertically.</summary>
public sealed class Column() : LinearLayout(Axis.Y);
