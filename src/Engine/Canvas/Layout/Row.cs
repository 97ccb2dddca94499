namespace Engine;

/// <summary>Lays out its children horizontally.</summary>
public sealed class Row() : LinearLayout(Axis.X);
