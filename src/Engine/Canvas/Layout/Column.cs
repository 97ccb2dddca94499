namespace Engine;

/// <summary>Children one below the other.</summary>
public sealed class Column() : LinearLayout(Axis.Y);
