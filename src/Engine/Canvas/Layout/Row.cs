namespace Engine;

/// <summary>Children side by side.</summary>
public sealed class Row() : LinearLayout(Axis.X);
